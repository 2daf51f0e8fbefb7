namespace Dunetrekka.Game;

public static class SocialProfiles
{
    /// <summary>
    /// Tells the online services who the player is at the game services. When another profile is known by that name, the player is asked
    /// which one to go on with.
    /// </summary>
    public static void SendSocialData(this UserProgress _, string nickname, string socialID)
    {
        if (nickname == "" || socialID == "") return;
        UserProgress.Answer(Backend.ProfileSendSocialData(nickname, socialID), answer =>
        {
            var other = answer.Profile;
            if (other.can_linking != (int)GameLinkingStates.OLD_PROFILE) return;
            UIManager.Instance.OpenWindow(UiWindows.RestoreProfileWindow, new RestoreProfileWindowConfig
            {
                ID = other.user?.social_nickname ?? "",
                ttl_stars = other.ttl_stars,
                ttl_mission_count = other.company_missions?.Count ?? 0,
                ttl_rover_parts_count = other.rover_parts?.Count ?? 0,
                wallet = other.wallet ?? [],
            });
        });
    }
}
