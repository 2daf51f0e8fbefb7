namespace Dunetrekka.Game;

/// <summary>What the player can switch off.</summary>
public enum VolumeTypes
{
    Music = 0,
    Effects = 1,
}
