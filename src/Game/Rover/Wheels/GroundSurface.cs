namespace Dunetrekka.Game;

/// <summary>What a wheel rolls on.</summary>
public enum GroundSurface
{
    Normal = 0,
    Swamp = 1,
    Fender = 2,
    Dirt = 3,
    Grass = 4,
    Dust = 5,
}
