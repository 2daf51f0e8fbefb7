namespace Dunetrekka.Contract;

public static class BiomeLoot
{
    /// <summary>Whether all that is picked up there counts as bells.</summary>
    public static bool PaysInBells(this BiomeType biome) => biome == BiomeType.Xmas;
}
