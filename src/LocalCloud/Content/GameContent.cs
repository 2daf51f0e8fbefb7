namespace Dunetrekka.LocalCloud;

/// <summary>What the services know of the game: the configuration that they hand out, and what only they need.</summary>
sealed class GameContent
{
    public GameContent(ContentFolder files, string configuration)
    {
        Config = SubGameConfig.Parse(configuration);
        Levels = new(Config);
        Starter = files.Read<Starter>("server/starter.json");
        Packs = files.Read<OrderedDictionary<string, PackContent>>("catalogue/packs.json");
        AdChests = files.Read<OrderedDictionary<string, AdChest>>("server/ad_chests.json");
        Deals = files.Read<OrderedDictionary<string, List<DealOffer>>>("server/deals.json");
        ShopChests = files.Read<OrderedDictionary<string, string>>("server/shop.json");
        Prices = files.Read<OrderedDictionary<string, string>>("server/prices.json");
        Rivals = files.Read<Rivals>("server/rivals.json");
        StarterRover = Design($"designs/{Starter.Rover}");
        RivalRovers = Rivals.Fields.Values.SelectMany(field => field.Rovers.Keys).Distinct()
            .ToDictionary(rover => rover, rover => Design($"server/rovers/{rover}"));

        List<SubclassRoverModelElement> Design(string file) => files.Read<List<SubclassRoverModelElement>>($"{file}.json");
    }

    public SubGameConfig Config { get; }
    public PartLevels Levels { get; }
    public Starter Starter { get; }
    public IReadOnlyList<SubclassRoverModelElement> StarterRover { get; }
    public OrderedDictionary<string, PackContent> Packs { get; }

    /// <summary>The ladder of ads, from its first chest to its head.</summary>
    public OrderedDictionary<string, AdChest> AdChests { get; }

    /// <summary>The daily deals by slot; one of each slot is drawn a day.</summary>
    public OrderedDictionary<string, List<DealOffer>> Deals { get; }

    /// <summary>The shop's crystal packs, and the chest that each is shown as.</summary>
    public OrderedDictionary<string, string> ShopChests { get; }

    public OrderedDictionary<string, string> Prices { get; }
    public Rivals Rivals { get; }
    public IReadOnlyDictionary<string, List<SubclassRoverModelElement>> RivalRovers { get; }

    public bool IsPackage(string part) => Config.PartsConfig.GetValueOrDefault(part)?.Category == RoverPartCategories.Package;

    public BiomeType Biome(string mission) => Config.Locations[MissionId.Planet(mission)].Biome;

    public HashSet<BiomeType> OpenBiomes(Player player) => [.. player.Missions.Keys.Where(Config.Missions.ContainsKey).Select(Biome)];
}
