namespace Dunetrekka.Game;

/// <summary>The layers of the engine's sound: low and high, under load and rolling.</summary>
public enum EngineClipType
{
    AccelerationLow = 0,
    AccelerationHigh = 1,
    DecelerationLow = 2,
    DecelerationHigh = 3,
}
