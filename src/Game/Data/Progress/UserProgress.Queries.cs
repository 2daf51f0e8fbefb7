namespace Dunetrekka.Game;

public sealed partial class UserProgress
{
    public const string FirstMission = "l1_m1";

    /// <summary>What the player races for now.</summary>
    public BaseUserMission CurrentMission => Activity switch
    {
        UserActivityGameState.Farming => FarmingMissions.Value[ActiveFarmingMissionID.Value],
        UserActivityGameState.Campaign => CompanyMissions.Value[ActiveCompanyMissionID.Value],
        _ => throw NoMissions(),
    };

    /// <summary>The rover for the current mission.</summary>
    public List<SubclassRoverModelElement> ActiveRoverConstruction => Activity switch
    {
        UserActivityGameState.Farming => Garage_2,
        UserActivityGameState.Campaign => Garage_1,
        _ => throw NoMissions(),
    };

    /// <summary>Whether the player is so new that there is nothing but the first race.</summary>
    public bool HasFirstMissionOnly => !CompanyMissions.Value.ContainsKey("l1_m2");

    static UserActivityGameState Activity => GameModeManager.Instance.CurrentUserActivityState;

    public bool IsMissionUnlocked(GameMissionDataItem mission) => CompanyMissions.Value.ContainsKey(mission.ID);

    public bool IsLocationUnlocked(GameLocationDataItem location) => MissionsOn(location).Any();

    public int GetLocationEarnedStars(GameLocationDataItem location) => MissionsOn(location).Sum(mission => mission.Stars);

    /// <summary>Whether all open missions of a planet are completed.</summary>
    public bool IsAllLocationMissionsComplete(GameLocationDataItem location) => MissionsOn(location).All(mission => mission.IsCompleted);

    public string GetNextMission()
    {
        var next = GameLocationsManager.Instance.GetNextMission(ActiveCompanyMissionID.Value).ID;
        return CompanyMissions.Value.ContainsKey(next)
            ? next
            : throw new InvalidOperationException($"UserProgress.GetNextMission: Incorrect next mission after {next}");
    }

    /// <summary>False while no further mission is open: then the current one counts as the next.</summary>
    public bool IsNextMissionOnUnlockedLocation() => GetNextMission() != ActiveCompanyMissionID.Value;

    public bool IsRoverPartBought(string id) => RoverParts.Value.ContainsKey(id);

    public UserPart? GetRoverPartProgressByID(string id) => RoverParts.Value.GetValueOrDefault(id);

    public bool IsPartUpgradable(string partID) =>
        GetRoverPartProgressByID(partID) is { } part && part.Level.Value != RoverPartsManager.Instance.PartMaxLevel(partID);

    public bool IsUpgradeByCardsAvailable(string partID) =>
        IsPartUpgradable(partID) && CardsManager.GetNeededCardsCount(partID, NextLevelPrice(partID).Cards) == 0;

    public bool IsUpgradeByCurrenciesAvailable(string partID) => IsPartUpgradable(partID)
        && NextLevelPrice(partID).CurrencyItems.All(price => CurrencyManager.NeedMoreMoney(price.Value, price.Key) == 0);

    /// <summary>Whether the rewards of a stage of the star road were collected.</summary>
    public bool IsStarResourceGiven(int stars, bool isPremRoad) =>
        (isPremRoad ? OpenedStarsPremRewards : OpenedStarsRewards).Value.Contains(stars);

    IEnumerable<CompanyUserMission> MissionsOn(GameLocationDataItem location) =>
        CompanyMissions.Value.Values.Where(mission => mission.Location == location);

    CompositeResource NextLevelPrice(string partID) =>
        RoverPartsManager.Instance.GetLevelPrice(partID, RoverParts.Value[partID].Level.Value + 1);

    static InvalidOperationException NoMissions() => new($"There are no missions for {Activity}.");
}
