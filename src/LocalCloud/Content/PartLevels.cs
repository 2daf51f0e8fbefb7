namespace Dunetrekka.LocalCloud;

/// <summary>What the levels of parts cost and bring.</summary>
sealed class PartLevels(SubGameConfig config)
{
    readonly List<Goods> common = Read(config, price => price.CostCommon);
    readonly List<Goods> rare = Read(config, price => price.CostRare);
    readonly List<Goods> epic = Read(config, price => price.CostEpic);

    public int Top => common.Count - 1;

    public Goods Price(string part, int level) => Prices(part)[level];

    /// <summary>The cards that a part takes on its way to a level.</summary>
    public int CardsTo(string part, int level) => Prices(part).Take(level + 1).Sum(price => price.Cards);

    /// <summary>How many more copies may be placed after the next level.</summary>
    public int CopiesOfNext(SubclassPartInfo part)
    {
        var amounts = config.PartsProgressionAmount.GetValueOrDefault(part.ID) ?? [];
        var grows = Enumerable.Range(part.level + 1, Math.Max(0, amounts.Count - part.level - 1)).Any(level => At(level) > 0);
        return grows ? At(part.level + 1) : part.count <= 0 ? 1 : 0;

        int At(int level) => amounts.GetValueOrDefault($"lvl_{level}");
    }

    public int FullHealth(string part) => config.PartsProgressionHealth.GetValueOrDefault(part)?.GetValueOrDefault("lvl_0") ?? 0;

    static List<Goods> Read(SubGameConfig config, Func<SubProgressionPriceConfig, string> column)
    {
        try { return [.. config.PartsProgressionPrice.Values.Select(price => Goods.Parse(column(price)))]; }
        catch (FormatException error) { throw new InvalidDataException($"config/parts_progression_price.json: {error.Message}"); }
    }

    List<Goods> Prices(string part) => config.PartsConfig[part].Rarity switch
    {
        RarityType.Common => common,
        RarityType.Rare => rare,
        _ => epic,
    };
}
