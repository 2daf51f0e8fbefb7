namespace Dunetrekka.LocalCloud;

public sealed partial class ContentCheck
{
    const string Parts = "config/parts_config";
    const string Properties = "config/parts_properties";

    void CheckParts()
    {
        NeedsSame(Parts, config.PartsConfig.Keys, "parts/*", files.Names("parts"));
        NeedsSame(Parts, config.PartsConfig.Keys, Properties, config.PartsProperties.Keys);
        CheckPrices();
        CheckLevels("health", RoverPartProperties.Health, config.PartsProgressionHealth);
        CheckLevels("amount", RoverPartProperties.Amount, config.PartsProgressionAmount);
        CheckLevels("maxspeed", RoverPartProperties.MaxSpeed, config.PartsProgressionMaxSpeed);
        CheckLevels("power", RoverPartProperties.Power, config.PartsProgressionPower);
        CheckLevels("capacity", RoverPartProperties.Capacity, config.PartsProgressionCapacity);

        foreach (var (part, values) in config.PartsConfig)
        {
            var at = At(Parts, part);
            at.Needs(part.StartsWith("part_"), "its id must begin with \"part_\"");
            at.Needs(config.PartRarities.ContainsKey(values.Rarity.ToString()), "part_rarities lacks its rarity");
            if (content.IsPackage(part)) at.Needs(content.Levels.FullHealth(part) > 0, "a package needs health");
            else at.Needs(values.Amount > 0, "it needs an amount");
            if (config.PartsProgressionAmount.TryGetValue(part, out var amounts))
                at.Needs(amounts.GetValueOrDefault("lvl_0") == values.Amount - 1, "parts_progression_amount must begin with one less");
        }
        foreach (var (part, extra) in config.ExtraPartsConfig) NeedsCurrency(extra.Cost, At("config/parts_config_extra", part), "the cost");
        NeedsParts(config.ExtraPartsConfig.Keys, At("config/parts_config_extra", "parts"));
        NeedsParts(config.PartsModifiersConfig.Keys, At("config/parts_config_modifiers", "parts"));
    }

    void CheckPrices()
    {
        const string Prices = "config/parts_progression_price";
        At(Prices, "levels").Needs(config.PartsProgressionPrice.Keys.SequenceEqual(Levels), "they must run from lvl_0 without a gap");
        foreach (var (level, price) in config.PartsProgressionPrice)
            foreach (var text in new[] { price.CostCommon, price.CostRare, price.CostEpic })
                At(Prices, level).Needs(Read(text, At(Prices, level)).Cards > 0, "every rarity needs a price in cards");
    }

    /// <summary>Parts have a table of values by level exactly for their own properties.</summary>
    void CheckLevels(string name, RoverPartProperties property, OrderedDictionary<string, OrderedDictionary<string, int>> table)
    {
        var file = $"config/parts_progression_{name}";
        var having = config.PartsProperties.Where(part => part.Value.Any(own => own.Value == 1 && Names(own.Key, property)));
        NeedsSame(file, table.Keys, $"{Properties} ({property})", having.Select(part => part.Key));
        foreach (var (part, values) in table)
            At(file, part).Needs(values.Keys.ToHashSet().SetEquals(Levels), "it needs a value for each level that has a price");
    }

    IEnumerable<string> Levels => Enumerable.Range(0, Math.Max(1, config.PartsProgressionPrice.Count)).Select(level => $"lvl_{level}");

    static bool Names(string name, RoverPartProperties property) => name.Equals(property.ToString(), StringComparison.OrdinalIgnoreCase);
}
