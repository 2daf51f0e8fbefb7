using Newtonsoft.Json;

namespace Dunetrekka.Game;

/// <summary>How a chest or part pack is shown.</summary>
public sealed class GameChestDateItem : GameAssetDataItem
{
    static readonly PerRun<Dictionary<string, PackContent>> packs =
        new(() => JsonConvert.DeserializeObject<Dictionary<string, PackContent>>(App.Assets.Text("catalogue/packs.json"))!);

    [JsonProperty("type", Required = Required.Always)]
    public ChestType Type { get; private set; }

    /// <summary>The key of a few words about it.</summary>
    [JsonProperty("info", Required = Required.Always)]
    public string InfoLocalization { get; private set; } = "";

    public Sprite ChestSprite => App.Assets.Sprite(ChestSpriteName);

    public Sprite ChestBackgroundSprite => App.Assets.Sprite(BackgroundName);

    /// <summary>What it may hold from each planet; nothing for a chest that only wraps a reward.</summary>
    public CardsDropPerLocation[] CardsDrop => !packs.Value.TryGetValue(ID, out var pack) ? [] :
    [
        .. GameLocationsManager.Instance.GetAllSortedLocations()
            .Where(planet => pack.Biomes.Count == 0 || pack.Biomes.Contains(planet.Biome))
            .Select(planet => DropOn(planet, pack)).Where(drop => drop.Drops.Length > 0),
    ];

    [JsonProperty("picture", Required = Required.Always)]
    string ChestSpriteName { get; set; } = "";

    [JsonProperty("background", Required = Required.Always)]
    string BackgroundName { get; set; } = "";

    static CardsDropPerLocation DropOn(GameLocationDataItem location, PackContent pack)
    {
        var parts = RoverPartsManager.Instance.GetAllPartsByBiome(location.Biome)
            .Where(part => part.Visibility == RoverPartVisibility.Visible && !RoverPartsManager.IsPackage(part)).ToLookup(part => part.Rarity);
        var drops = pack.Cards.Where(cards => parts.Contains(cards.Key))
            .Select(cards => new RarityDrop(cards.Key, cards.Value) { PossiblePartsID = [.. parts[cards.Key]] });
        return new(location.ID, [.. drops], (pack.Coins[0], pack.Coins[1]));
    }
}
