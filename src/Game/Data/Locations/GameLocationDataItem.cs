using Newtonsoft.Json;

namespace Dunetrekka.Game;

/// <summary>A planet.</summary>
public sealed class GameLocationDataItem() : GameAssetDataItem("LOCATION")
{
    public BiomeType Biome { get; set; }

    public Sprite BiomeSprite => App.Assets.Sprite($"ui/icons/planet_{Background}");

    /// <summary>In metres a second squared; what falls has less than 0.</summary>
    public float Gravity { get; set; }

    /// <summary>The name of its pictures.</summary>
    public string Background => Biome.ToString().ToLowerInvariant();

    /// <summary>The share of the view's way sideways that each layer of the background moves, the sky first.</summary>
    [JsonProperty("layers")]
    public float[] LayersSpeedCoeff { get; private set; } = [];

    /// <summary>The same up and down.</summary>
    public float[] LayersAltitudeCoeff => [.. LayersSpeedCoeff.Select(speed => speed / 3)];

    /// <summary>What lies on the tracks of its campaign.</summary>
    public CurrencyTypes LootCurrency => Biome == BiomeType.Xmas ? CurrencyTypes.XMAS_BELL : CurrencyTypes.COINS;

    public int StarsForOpen { get; set; }

    public int MissionsCount { get; set; }

    /// <summary>Stars that open the endless mission.</summary>
    public int OpenFarmingStars { get; set; }

    /// <summary>The last place of a tier, and the tier's reward in the week's tournament.</summary>
    public OrderedDictionary<int, CompositeResource> FarmingRewards { get; set; } = [];

    /// <summary>The campaign in its order.</summary>
    public List<GameMissionDataItem> CompanyMissions =>
        [.. MissionId.Campaign(GameMissionsManager.Instance.GetAllItemsID(), ID).Select(GameMissionsManager.Instance.GetGameItemByID)];

    /// <summary>The endless mission.</summary>
    public GameMissionDataItem FarmingMission => GameMissionsManager.Instance.GetGameItemByID(MissionId.Endless(ID));
}
