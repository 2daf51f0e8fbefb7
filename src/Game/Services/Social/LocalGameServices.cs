namespace Dunetrekka.Game;

/// <summary>Knows the player by the device and by the name in the profile.</summary>
sealed class LocalGameServices : IGameServices
{
    public bool IsAuthenticated { get; private set; }

    public string UserID => IsAuthenticated ? App.Device.Id : "";

    public string Username => IsAuthenticated ? App.Preferences.GetText(PrefsPresets.ProfileName, UserProgress.DefaultName) : "";

    public void Authenticate(Action<bool, string> answered)
    {
        IsAuthenticated = true;
        answered(true, "");
    }
}
