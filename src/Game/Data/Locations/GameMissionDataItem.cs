using Newtonsoft.Json;

namespace Dunetrekka.Game;

public sealed class GameMissionDataItem() : GameAssetDataItem("MISSION")
{
    /// <summary>From the start to the finish in metres; 0 for endless missions.</summary>
    [JsonProperty("length")]
    public float Length { get; private set; }

    /// <summary>Seconds that its bomb waits, in place of the part's own.</summary>
    [JsonProperty("bombTimer")]
    public int? BombTimer { get; private set; }

    /// <summary>The name of its track.</summary>
    public string PrefabName => ID;

    /// <summary>The pictures behind its track: those of its planet, unless it names others.</summary>
    [JsonProperty("background")]
    public string BackgroundPrefabName { get => field ?? GetLocationConfig().Background; private set; }

    /// <summary>The place of that background where it begins, in metres along it.</summary>
    [JsonProperty("vista")]
    public float Vista { get; private set; }

    /// <summary>The mission's picture on the map; endless missions have none.</summary>
    public Sprite TileSprite => App.Assets.Sprite($"ui/map/missions/{ID}");

    /// <summary>0 for endless missions.</summary>
    public int MaxStars { get; set; }

    public Difficulty Difficulty { get; set; }

    /// <summary>The packages to carry; one may stand there more than once.</summary>
    public string[] PartPackagesIDs { get; set; } = [];

    /// <summary>The rewards for the first finish, and for three stars.</summary>
    public RewardInfo[] OneTimeRewards { get; set; } = [];

    public string YouTubeURL { get; set; } = "";

    public string DiscordURL { get; set; } = "";

    static IEnumerable<GameLocationDataItem> Planets => GameLocationsManager.Instance.AllGameLocations.Values;

    /// <summary>Its planet.</summary>
    public GameLocationDataItem GetLocationConfig() => GameLocationsManager.Instance.GetGameItemByID(MissionId.Planet(ID));

    public bool IsCampaignMission() => Planets.Any(planet => planet.CompanyMissions.Contains(this));

    public bool IsDeliveryMission() => Planets.Any(planet => planet.DeliveryMissions.Contains(this));

    public bool IsFarmingMission() => Planets.Any(planet => planet.FarmingMission == this);

    /// <summary>The health of undamaged packages.</summary>
    public int GetMissionPackagesTotalHP() =>
        PartPackagesIDs.Sum(part => (int)RoverPartsManager.Instance.GetCurrentPropertyValue(part, RoverPartProperties.Health));

    /// <summary>The cargo's damage in percent.</summary>
    public int GetPackagesDamage(int healthLeft) => RaceRules.Damage(healthLeft, GetMissionPackagesTotalHP());
}

/// <summary>What a mission gives once.</summary>
/// <param name="ExtraAd">The extra for watching an ad.</param>
/// <param name="Title">What it is for.</param>
public sealed record RewardInfo(CompositeResource Guaranteed, CompositeResource ExtraAd, ExtraAdRewardType AdType, InGameText Title);
