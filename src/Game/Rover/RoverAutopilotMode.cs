namespace Dunetrekka.Game;

public enum RoverAutopilotMode
{
    /// <summary>The player drives.</summary>
    None = 0,

    OnFinishBraking = 1,
}
