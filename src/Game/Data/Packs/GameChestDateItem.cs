using Newtonsoft.Json;

namespace Dunetrekka.Game;

/// <summary>How a chest or part pack is shown.</summary>
public sealed class GameChestDateItem : GameAssetDataItem
{
    [JsonProperty("type", Required = Required.Always)]
    public ChestType Type { get; private set; }

    /// <summary>The key of a few words about it.</summary>
    [JsonProperty("info", Required = Required.Always)]
    public string InfoLocalization { get; private set; } = "";

    public Sprite ChestSprite => App.Assets.Sprite(ChestSpriteName);

    public Sprite ChestBackgroundSprite => App.Assets.Sprite(BackgroundName);

    /// <summary>What it may hold from each planet; nothing for a chest that only wraps a reward.</summary>
    public CardsDropPerLocation[] CardsDrop => [.. DropLocations.Select(GameLocationsManager.Instance.GetGameItemByID).Select(DropOn)];

    [JsonProperty("picture", Required = Required.Always)]
    string ChestSpriteName { get; set; } = "";

    [JsonProperty("background", Required = Required.Always)]
    string BackgroundName { get; set; } = "";

    [JsonProperty("planets")]
    string[] DropLocations { get; set; } = [];

    [JsonProperty("cards")]
    Dictionary<RarityType, int> Cards { get; set; } = [];

    [JsonProperty("coins")]
    int[] Coins { get; set; } = [0, 0];

    CardsDropPerLocation DropOn(GameLocationDataItem location)
    {
        var parts = RoverPartsManager.Instance.GetAllPartsByBiome(location.Biome)
            .Where(part => part.Visibility == RoverPartVisibility.Visible && !RoverPartsManager.IsPackage(part)).ToLookup(part => part.Rarity);
        var drops = Cards.Where(cards => parts.Contains(cards.Key))
            .Select(cards => new RarityDrop(cards.Key, cards.Value) { PossiblePartsID = [.. parts[cards.Key]] });
        return new(location.ID, [.. drops], (Coins[0], Coins[1]));
    }
}
