namespace Dunetrekka.LocalCloud;

/// <summary>What the levels of parts cost and bring.</summary>
sealed class PartLevels(SubGameConfig config)
{
    readonly Dictionary<RarityType, List<Goods>> prices = Enum.GetValues<RarityType>().ToDictionary(rarity => rarity, rarity => Read(config, rarity));

    public int Top => config.PartsProgressionPrice.Count - 1;

    public Goods Price(string part, int level) => Prices(part)[level];

    /// <summary>The cards that a part takes on its way to a level.</summary>
    public int CardsTo(string part, int level) => Prices(part).Take(level + 1).Sum(price => price.Cards);

    /// <summary>How many more copies may be placed after the next level.</summary>
    public int CopiesOfNext(SubclassPartInfo part) =>
        PartRules.CopiesOfNext(config.PartsProgressionAmount.GetValueOrDefault(part.ID) ?? [], part.level, part.count);

    public int FullHealth(string part) => config.PartsProgressionHealth.GetValueOrDefault(part)?.GetValueOrDefault(PartRules.LevelKey(0)) ?? 0;

    static List<Goods> Read(SubGameConfig config, RarityType rarity)
    {
        try { return [.. config.PartsProgressionPrice.Values.Select(level => Goods.Parse(PartRules.Price(level, rarity)))]; }
        catch (FormatException error) { throw new InvalidDataException($"config/parts_progression_price.json: {error.Message}"); }
    }

    List<Goods> Prices(string part) => prices[config.PartsConfig[part].Rarity];
}
