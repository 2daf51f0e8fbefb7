using Newtonsoft.Json;

namespace Dunetrekka.Game;

public sealed class GameMissionDataItem() : GameAssetDataItem("MISSION")
{
    /// <summary>From the start to the finish in metres; 0 for endless missions.</summary>
    [JsonProperty("length")]
    public float Length { get; private set; }

    public Difficulty Difficulty { get; set; }

    /// <summary>The packages to carry; one may stand there more than once.</summary>
    public string[] PartPackagesIDs { get; set; } = [];

    /// <summary>For the first finish, and for three stars.</summary>
    public RewardInfo[] OneTimeRewards { get; set; } = [];

    public string YouTubeURL { get; set; } = "";

    public string DiscordURL { get; set; } = "";

    /// <summary>Its planet.</summary>
    public GameLocationDataItem GetLocationConfig() => GameLocationsManager.Instance.GetGameItemByID(MissionId.Planet(ID));

    /// <summary>The health of undamaged packages.</summary>
    public int GetMissionPackagesTotalHP() =>
        PartPackagesIDs.Sum(part => (int)RoverPartsManager.Instance.GetCurrentPropertyValue(part, RoverPartProperties.Health));
}
