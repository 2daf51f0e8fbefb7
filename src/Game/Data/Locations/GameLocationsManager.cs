using Newtonsoft.Json;

namespace Dunetrekka.Game;

/// <summary>All planets.</summary>
public sealed class GameLocationsManager : ItemManager<GameLocationDataItem>
{
    static readonly PerRun<GameLocationsManager> instance = new(() => new());

    public static GameLocationsManager Instance => instance.Value;

    public IReadOnlyDictionary<string, GameLocationDataItem> AllGameLocations => GameDataItems;

    /// <summary>All planets in the order in which they are travelled to.</summary>
    public List<GameLocationDataItem> GetAllSortedLocations() => [.. GameDataItems.Values.Order()];

    /// <summary>The planet of a mission, null for an unknown one.</summary>
    public GameLocationDataItem? GetLocationByMissionID(string itemID) =>
        GameMissionsManager.Instance.TryGetGameItemByID(itemID, out _) ? GameDataItems.GetValueOrDefault(MissionId.Planet(itemID)) : null;

    /// <summary>
    /// The campaign mission after this one, on the next planet if need be; the mission itself while the player can't go on.
    /// </summary>
    public GameMissionDataItem GetNextMission(string missionId)
    {
        var mission = GameMissionsManager.Instance.GetGameItemByID(missionId);
        var location = mission.GetLocationConfig();
        var next = FollowerOf(mission, location.CompanyMissions)
            ?? FollowerOf(location, GetAllSortedLocations())?.CompanyMissions.FirstOrDefault();
        return next != null && CoreData.BasicUserProgress!.IsMissionUnlocked(next) ? next : mission;
    }

    /// <summary>The number of a campaign mission on its planet, from 1; 0 for other missions.</summary>
    public int GetPositionInLocation(string missionID) =>
        (GetLocationByMissionID(missionID)?.CompanyMissions.FindIndex(mission => mission.ID == missionID) ?? -1) + 1;

    public override void ApplyGameConfig(SubGameConfig gameConfig) => Configure(gameConfig.Locations, (location, values) =>
    {
        location.Biome = values.Biome;
        location.InVersion = values.GameVer;
        location.Gravity = values.Gravity;
        location.StarsForOpen = values.StarsForOpen;
        location.MissionsCount = values.MissionsCount;
        location.OpenFarmingStars = values.OpenFarmingStars;
        location.FarmingRewards = [];
        foreach (var (place, reward) in JsonConvert.DeserializeObject<OrderedDictionary<string, string>>(values.FarmingRewards) ?? [])
            if (int.TryParse(place, out var lastPlace)) location.FarmingRewards.Add(lastPlace, CompositeResource.Parse(reward));
    });

    static T? FollowerOf<T>(T item, List<T> items) where T : class => items.ElementAtOrDefault(items.IndexOf(item) + 1);
}
