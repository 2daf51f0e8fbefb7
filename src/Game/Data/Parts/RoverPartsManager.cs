namespace Dunetrekka.Game;

/// <summary>All parts, what they can do and what they cost.</summary>
public sealed partial class RoverPartsManager : ItemManager<RoverPartDataItem>
{
    static readonly PerRun<RoverPartsManager> instance = new(() => new());

    public static RoverPartsManager Instance => instance.Value;

    public IReadOnlyDictionary<string, RoverPartDataItem> AllRoverParts => GameDataItems;

    /// <summary>None for an unknown id.</summary>
    public RoverPartDataItem? GetPartByID(string id) => GameDataItems.GetValueOrDefault(id);

    public static bool IsCockpit(RoverPartDataItem part) => part.PartCategory == RoverPartCategories.Cockpit;

    public static bool IsPackage(RoverPartDataItem part) => part.PartCategory == RoverPartCategories.Package;

    /// <param name="excludeNonAvailable">Leaves out cargo, and the parts of Christmas and Halloween.</param>
    public List<RoverPartDataItem> GetAllParts(bool excludeNonAvailable) =>
        [.. GameDataItems.Values.Where(part => !excludeNonAvailable || !(part.Biome is BiomeType.Xmas or BiomeType.Halloween || IsCargo(part)))];

    public List<RoverPartDataItem> GetAllPartsByBiome(BiomeType biome) => [.. GameDataItems.Values.Where(part => part.Biome == biome)];

    public IEnumerable<RoverPartDataItem> GetAllPartsByCategories(params RoverPartCategories[] categories) =>
        GameDataItems.Values.Where(part => categories.Contains(part.PartCategory));

    /// <summary>How many parts there are to collect.</summary>
    public int GetAllPartsCount() => GameDataItems.Values.Count(part => part.Biome != BiomeType.InDevelop && !IsCargo(part));

    /// <summary>The part that a key of a reward text names, such as "c_nitro".</summary>
    public string PickupCardToPart(string cardId)
    {
        var id = RewardEntry.PartOf(cardId);
        return GameDataItems.ContainsKey(id)
            ? id
            : throw new KeyNotFoundException($"Failed to convert pickup card id to RoverPart id: cardId {cardId}, RoverPartId {id}");
    }

    public override void ApplyGameConfig(SubGameConfig gameConfig)
    {
        Configure(gameConfig.PartsConfig, (part, values) => SetValues(part, values, gameConfig));
        SetPrices(gameConfig);
        SetProperties(gameConfig);
    }

    static bool IsCargo(RoverPartDataItem part) => part.PartCategory is RoverPartCategories.CargoBox or RoverPartCategories.Package;

    static void SetValues(RoverPartDataItem part, SubPartsConfig values, SubGameConfig gameConfig)
    {
        part.PartCategory = values.Category;
        part.Biome = values.Biome;
        part.InVersion = values.GameVer;
        part.Rarity = values.Rarity;
        part.Visibility = values.Visibility;
        part.FirstLevel = values.FirstLevel;
        part.FirstAmount = values.Amount ?? 0;
        part.Mass = values.Mass;
        part.Consumption = values.Consumption ?? 0;
        part.Friction = values.Friction ?? 0;
        part.Timer = values.Timer ?? 0;
        if (values.ToolbarComponent != "")
            part.NeededMEToolbarComponent = values.ToolbarComponent.Split(';', StringSplitOptions.RemoveEmptyEntries)
                .Aggregate(ModelElementToolbarComponents.None, (tools, name) => tools | Enum.Parse<ModelElementToolbarComponents>(name));
        part.Health = gameConfig.PartsProgressionHealth.GetValueOrDefault(part.ID) ?? part.Health;
        part.Power = gameConfig.PartsProgressionPower.GetValueOrDefault(part.ID) ?? part.Power;
        part.Maxspeed = gameConfig.PartsProgressionMaxSpeed.GetValueOrDefault(part.ID) ?? part.Maxspeed;
        part.Capacity = gameConfig.PartsProgressionCapacity.GetValueOrDefault(part.ID) ?? part.Capacity;
        part.Amount = gameConfig.PartsProgressionAmount.GetValueOrDefault(part.ID) ?? part.Amount;
    }
}
