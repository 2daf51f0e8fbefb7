namespace Dunetrekka.Game;

/// <summary>What of a rover hits something.</summary>
public enum SpecialAudioFX
{
    WheelGroundHit = 0,
    PartGroundHit = 1,
}
