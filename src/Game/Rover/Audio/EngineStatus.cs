namespace Dunetrekka.Game;

/// <summary>Whether the engine is heard.</summary>
public enum EngineStatus
{
    TurnOn = 0,

    /// <summary>It runs down.</summary>
    FadeTurnOff = 1,
    TurnOff = 2,
}
