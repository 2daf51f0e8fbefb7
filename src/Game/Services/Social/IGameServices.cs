namespace Dunetrekka.Game;

/// <summary>The platform's own sign-in, by which a player is known beyond this game.</summary>
public interface IGameServices
{
    bool IsAuthenticated { get; }

    /// <summary>Stays the same for as long as the player keeps the device; empty before the sign-in.</summary>
    string UserID { get; }

    string Username { get; }

    /// <param name="answered">Hears whether it worked, and if not, why.</param>
    void Authenticate(Action<bool, string> answered);
}
