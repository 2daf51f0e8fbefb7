namespace Dunetrekka.Game;

public enum ClaimOutcome
{
    /// <summary>The player has the rewards, and has paid for them.</summary>
    Granted,

    /// <summary>The services said no, and the player keeps the money. It is up to the caller to tell the player.</summary>
    Refused,

    /// <summary>There is no answer, and the game starts over or ends. The caller lets go of what it holds, and shows nothing.</summary>
    Failed,
}
