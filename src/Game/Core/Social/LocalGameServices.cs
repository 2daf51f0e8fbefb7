namespace Dunetrekka.Game;

/// <summary>Knows the player by the device and by the name that the computer knows.</summary>
sealed class LocalGameServices : IGameServices
{
    public bool IsAuthenticated { get; private set; }

    public string UserID => IsAuthenticated ? App.Device.Id : "";

    public string Username => !IsAuthenticated ? "" : Environment.UserName is { Length: > 0 } name ? name : "Player";

    public void Authenticate(Action<bool, string> answered)
    {
        IsAuthenticated = true;
        answered(true, "");
    }
}
