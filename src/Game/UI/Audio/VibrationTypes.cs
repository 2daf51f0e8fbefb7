namespace Dunetrekka.Game;

/// <summary>What a vibration tells.</summary>
public enum VibrationTypes
{
    Success = 0,
    Warning = 1,
    Error = 2,
    LightImpact = 3,
    MediumImpact = 4,
    HeavyImpact = 5,
    Selection = 6,
}
