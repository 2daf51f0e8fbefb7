namespace Dunetrekka.LocalCloud;

/// <summary>How the services found the players when they started.</summary>
public enum ProfilesState
{
    Sound,

    /// <summary>The players were damaged, and are as of the last login again.</summary>
    Restored,

    /// <summary>The players were damaged, and there is no sound copy.</summary>
    Lost,

    /// <summary>A later version of the game wrote the players. They stay as they are, and nothing is kept.</summary>
    TooNew,
}
