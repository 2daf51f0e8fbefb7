namespace Dunetrekka.Game;

public enum ElementStates
{
    Enabled = 0,

    /// <summary>Cut off from the cockpit, but whole.</summary>
    Disabled = 1,

    Broken = 2,
}
