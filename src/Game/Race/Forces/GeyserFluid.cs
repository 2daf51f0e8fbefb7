namespace Dunetrekka.Game;

/// <summary>What a geyser throws. They differ only in their looks.</summary>
public enum GeyserFluid
{
    Water,
    Steam,
    Acid,
}
