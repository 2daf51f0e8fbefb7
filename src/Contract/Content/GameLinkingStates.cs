namespace Dunetrekka.Contract;

/// <summary>Whose a social id is. Told back, it says which profile the player wants to go on with.</summary>
public enum GameLinkingStates
{
    NEW_PROFILE = 0,
    THIS_PROFILE = 1,

    /// <summary>Another profile's, which can be had back.</summary>
    OLD_PROFILE = 2,
}
