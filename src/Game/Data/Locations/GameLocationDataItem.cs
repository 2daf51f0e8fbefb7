using Newtonsoft.Json;

namespace Dunetrekka.Game;

/// <summary>A planet.</summary>
public sealed class GameLocationDataItem() : GameAssetDataItem("LOCATION")
{
    public BiomeType Biome { get; set; }

    public Sprite BiomeSprite => App.Assets.Sprite($"ui/icons/planet_{Background}");

    /// <summary>Its tint in menus.</summary>
    [JsonProperty("color", Required = Required.Always)]
    public Color PlanetColor { get; private set; }

    /// <summary>The picture that stands for its missions.</summary>
    public Sprite MissionSprite => App.Assets.Sprite(MissionSpriteName);

    /// <summary>What the rovers of its tournament are shown before.</summary>
    public Sprite EndlessRoverConstructionBackground => App.Assets.Sprite(EndlessBackgroundName);

    [JsonProperty("checkpoint", Required = Required.Always)]
    public CheckpointViewData CheckpointView { get; private set; } = null!;

    public CurrencyItem CampaignCoinsReward => new(CampaignCoins, CurrencyTypes.COINS);

    /// <summary>In metres a second squared; what falls has less than 0.</summary>
    public float Gravity { get; set; }

    /// <summary>The name of its pictures.</summary>
    public string Background => Biome.ToString().ToLowerInvariant();

    /// <summary>The share of the view's way sideways that each layer of the background moves, the sky first.</summary>
    [JsonProperty("layers")]
    public float[] LayersSpeedCoeff { get; private set; } = [];

    /// <summary>The share of the view's way up and down that each layer of the background moves, the sky first.</summary>
    public float[] LayersAltitudeCoeff => [.. LayersSpeedCoeff.Select(speed => speed / 3)];

    /// <summary>What lies on the tracks of its campaign.</summary>
    public CurrencyTypes LootCurrency => Biome.PaysInBells() ? CurrencyTypes.XMAS_BELL : CurrencyTypes.COINS;

    public int StarsForOpen { get; set; }

    public int MissionsCount { get; set; }

    /// <summary>Stars that open the endless mission.</summary>
    public int OpenFarmingStars { get; set; }

    /// <summary>The last place of a tier, and the tier's reward in the week's tournament.</summary>
    public OrderedDictionary<int, CompositeResource> FarmingRewards { get; set; } = [];

    /// <summary>The planet's campaign missions in their order.</summary>
    public List<GameMissionDataItem> CompanyMissions => Missions(MissionId.Campaign);

    public List<GameMissionDataItem> DeliveryMissions => Missions(MissionId.Deliveries);

    /// <summary>The endless mission.</summary>
    public GameMissionDataItem FarmingMission => GameMissionsManager.Instance.GetGameItemByID(MissionId.Endless(ID));

    [JsonProperty("coins")]
    int CampaignCoins { get; set; }

    [JsonProperty("missionSprite", Required = Required.Always)]
    string MissionSpriteName { get; set; } = "";

    [JsonProperty("endlessBackground", Required = Required.Always)]
    string EndlessBackgroundName { get; set; } = "";

    /// <summary>The planet that is travelled to before it; none for the first.</summary>
    public GameLocationDataItem? GetPrevLocation() =>
        GameLocationsManager.Instance.GetAllSortedLocations().TakeWhile(location => location != this).LastOrDefault();

    List<GameMissionDataItem> Missions(Func<IEnumerable<string>, string, IEnumerable<string>> choose) =>
        [.. choose(GameMissionsManager.Instance.GetAllItemsID(), ID).Select(GameMissionsManager.Instance.GetGameItemByID)];
}
