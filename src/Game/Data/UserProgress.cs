namespace Dunetrekka.Game;

/// <summary>What the player has reached and owns.</summary>
public sealed class UserProgress
{
    /// <summary>Tells the online services who the player is elsewhere, so that an older profile can be found again.</summary>
    public void SendSocialData(string nickname, string socialID) { }
}
