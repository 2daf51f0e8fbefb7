namespace Dunetrekka.LocalCloud.Tests;

public sealed partial class ContentCheck
{
    const string Parts = "config/parts_config";

    /// <summary>What a part can't work without: the game reads 0 for anything it lacks.</summary>
    static readonly IReadOnlyDictionary<RoverPartCategories, string[]> neededValues = new Dictionary<RoverPartCategories, string[]>
    {
        [RoverPartCategories.Wheel] = ["maxspeed", "power", "friction", "consumption"],
        [RoverPartCategories.Battery] = ["capacity"],
        [RoverPartCategories.Turbine] = ["power"],
        [RoverPartCategories.Gyroscope] = ["power"],
        [RoverPartCategories.Exhaust] = ["power"],
    };

    void CheckParts()
    {
        NeedsSame(Parts, config.PartsConfig.Keys, "parts/*", files.Names("parts"));
        CheckPrices();
        foreach (var (part, values) in config.PartsConfig)
        {
            var at = At(Parts, part);
            at.Needs(part.StartsWith("part_"), "its id must begin with \"part_\"");
            at.Needs(config.PartRarities.ContainsKey(values.Rarity.ToString()), "part_rarities lacks its rarity");
            at.Needs(values.Visibility != 0, "it needs a visibility");
            at.Needs(content.IsPackage(part) || values.Amount > 0, "it needs an amount");
            foreach (var value in neededValues.GetValueOrDefault(values.Category, []).Prepend("health").Prepend("mass"))
                at.Needs(config.PartsProperties[part].GetValueOrDefault(value) == 1, $"it needs {value}");
        }
        foreach (var (part, extra) in config.ExtraPartsConfig) NeedsCurrency(extra.Cost, At("config/parts_config_extra", part), "the cost");
        NeedsParts(config.ExtraPartsConfig.Keys, At("config/parts_config_extra", "parts"));
        NeedsParts(config.PartsModifiersConfig.Keys, At("config/parts_config_modifiers", "parts"));
    }

    void CheckPrices()
    {
        const string Prices = "config/parts_progression_price";
        var levels = Enumerable.Range(0, Math.Max(1, config.PartsProgressionPrice.Count)).Select(PartRules.LevelKey);
        At(Prices, "levels").Needs(config.PartsProgressionPrice.Keys.SequenceEqual(levels), "they must run from lvl_0 without a gap");
        foreach (var (level, price) in config.PartsProgressionPrice)
            foreach (var text in new[] { price.CostCommon, price.CostRare, price.CostEpic })
            {
                var cost = Read(text, At(Prices, level));
                At(Prices, level).Needs(cost.Cards > 0, "every rarity needs a price in cards");
                At(Prices, level).Needs(cost.Currencies.Keys.All(currency => currency == CurrencyTypes.COINS), "the only currency is coins");
            }
    }
}
