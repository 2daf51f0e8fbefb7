namespace Dunetrekka.Contract;

/// <summary>What parts cost and bring.</summary>
public static class PartRules
{
    /// <summary>The name of a level in the tables of the configuration.</summary>
    public static string LevelKey(int level) => $"lvl_{level}";

    /// <summary>The price text of a level. Legendary parts cost as much as epic ones.</summary>
    public static string Price(SubProgressionPriceConfig level, RarityType rarity) => rarity switch
    {
        RarityType.Common => level.CostCommon,
        RarityType.Rare => level.CostRare,
        _ => level.CostEpic,
    };

    /// <summary>The next level that brings copies, -1 when none does.</summary>
    /// <param name="copies">By level.</param>
    public static int NextLevelWithCopies(IReadOnlyDictionary<string, int> copies, int level)
    {
        for (var next = level + 1; next < copies.Count; next++)
            if (copies.GetValueOrDefault(LevelKey(next)) > 0) return next;
        return -1;
    }

    /// <summary>How many copies the next level brings. Whoever has none gets one.</summary>
    /// <param name="copies">By level.</param>
    /// <param name="owned">How many the player has.</param>
    public static int CopiesOfNext(IReadOnlyDictionary<string, int> copies, int level, int owned) =>
        NextLevelWithCopies(copies, level) >= 0 ? copies.GetValueOrDefault(LevelKey(level + 1)) : owned <= 0 ? 1 : 0;

    /// <summary>Coins for the first look at a new part.</summary>
    public static int PayForFirstLook(RarityType rarity) => rarity switch
    {
        RarityType.Common => 10,
        RarityType.Rare => 50,
        _ => 100,
    };
}
