using System.ComponentModel.DataAnnotations;

namespace Dunetrekka.Game;

partial class DebugOptions
{
    List<string>? allMissions;
    int? currentMissionIndex;

    [Display(GroupName = Gameplay, Order = 101)]
    public string CurrentMission => CurrentMissionIndex is >= 0 and var index ? AllMissions[index] : "None";

    [Display(GroupName = Gameplay, Order = 100, Name = "<")]
    public void PreviousMission() => Step(-1);

    [Display(GroupName = Gameplay, Order = 102, Name = ">")]
    public void NextMission() => Step(1);

    [Display(GroupName = Gameplay, Order = 103, Name = "Set")]
    public void SetCurrentMission()
    {
        if (GameMissionsManager.Instance.TryGetGameItemByID(CurrentMission, out var mission))
            Progress?.DEVChangeCompanyMission(mission.ID, [.. mission.PartPackagesIDs]);
    }

    List<string> AllMissions => allMissions ??=
    [
        .. GameLocationsManager.Instance.GetAllSortedLocations()
            .SelectMany(location => location.CompanyMissions.Select(mission => mission.ID).Append(MissionId.Endless(location.ID)))
            .Where(id => GameMissionsManager.Instance.TryGetGameItemByID(id, out _)),
    ];

    /// <summary>Begins at the player's own mission; null before there is one.</summary>
    int? CurrentMissionIndex => currentMissionIndex ??= PlayersMission == "" ? null : AllMissions.IndexOf(PlayersMission);

    static string PlayersMission => GameModeManager.Instance.CurrentUserActivityState == UserActivityGameState.Farming
        ? Progress?.ActiveFarmingMissionID.Value ?? ""
        : Progress?.ActiveCompanyMissionID.Value ?? "";

    void Step(int by)
    {
        if (PlayersMission == "" || CurrentMissionIndex is not { } index) return;
        currentMissionIndex = index + by < 0 ? AllMissions.Count - 1 : (index + by) % AllMissions.Count;
        OnPropertyChanged(nameof(CurrentMission));
    }
}
