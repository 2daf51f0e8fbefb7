namespace Dunetrekka.Contract;

public enum BiomeType
{
    Terra = 1,
    Sand = 2,
    Ice = 3,
    Cave = 4,
    Acid = 5,
    Aqua = 6,
    Xmas = 998,
    Halloween = 999,
    InDevelop = 1000,
}

public static class BiomeLoot
{
    /// <summary>Whether all that is picked up there counts as bells.</summary>
    public static bool PaysInBells(this BiomeType biome) => biome == BiomeType.Xmas;
}
