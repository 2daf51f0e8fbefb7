using R3;

namespace Dunetrekka.Game;

public sealed partial class UserProgress
{
    public void AddTutorialStep(int step)
    {
        if (TutorialSteps.Value.Contains(step)) return;
        TutorialSteps.Value.Add(step);
        _ = Backend.ProfileAddTutorialStep(step);
    }

    /// <summary>Makes a hint available.</summary>
    public void OpenHint(string hintId)
    {
        if (AddHint(OpenedHints, hintId)) _ = Backend.ProfileOpenHint(hintId);
    }

    /// <summary>Notes that the player has seen a hint.</summary>
    public void ViewHint(string hintId)
    {
        if (AddHint(ViewedHints, hintId)) _ = Backend.ProfileViewHint(hintId);
    }

    public void MarkOfferAsShowed(string offerId)
    {
        var now = TimeManager.Instance.RealUtcTime;
        if (ShownOffers.Value.TryAdd(offerId, now)) _ = Backend.ProfileAddWatchedTime(offerId, now);
    }

    public void ChangeProfileName(string newName)
    {
        PlayerName.Value = newName;
        KeepName(newName);
    }

    public Observable<ProfileRequest> SendDeviceInfo() =>
        Answer(Backend.ProfileSendDeviceInfo(CoreData.BasicUserProfile!.SystemLanguage), _ => { });

    /// <summary>Goes on with the other profile, which loads the game anew, or stays with this one.</summary>
    /// <param name="otherName">What the player is called in the other profile.</param>
    public void MakeLinkingProfile(string socialId, GameLinkingStates linking, string otherName = "")
    {
        if (socialId == "") return;
        Answer(Backend.MakeLinkingProfile(socialId, linking), answer =>
        {
            if (answer.Profile.can_linking != (int)GameLinkingStates.OLD_PROFILE) return;
            if (otherName != "") KeepName(otherName);
            // A mission that is being loaded arrives first.
            var game = GameModeManager.Instance;
            if (game.ActiveMode == GameModeId.MAIN_MENU) game.WhenInMenu(LoadAnew);
            else LoadAnew();
        });

        static void LoadAnew() => GameModeManager.Instance.SetGameState(GameModeState.TO_MAIN_MENU_WITH_PROGRESS_RESET);
    }

    static void KeepName(string name)
    {
        App.Preferences.Set(PrefsPresets.ProfileName, name);
        App.Preferences.Save();
    }

    static bool AddHint(ReactiveProperty<List<string>> hints, string hintId)
    {
        if (hints.Value.Contains(hintId)) return false;
        hints.Value.Add(hintId);
        hints.ForceNotify();
        return true;
    }
}
