using System.Numerics;
using R3;

namespace Dunetrekka.Game;

public sealed partial class UserProgress
{
    const string FarmingRenewal = "UpdateFarmingMissions";

    /// <summary>Whether the week of the endless missions is over, and those of the new one haven't come yet.</summary>
    public bool IsWeekOver { get; private set; }

    /// <param name="callback">Called when the services have answered.</param>
    public void ChangeCompanyMission(string missionID, Action? callback = null)
    {
        ActiveCompanyMissionID.Value = missionID;
        MarkAsVisited(missionID);
        ChangeMission(campaignGarage, () => Backend.ProfileChangeCompanyMission(missionID), answer =>
        {
            foreach (var hint in ConstructorHintsManager.Instance.MissionsHints[missionID]) OpenHint(hint.ID);
            ActiveCompanyMissionID.Value = answer.Profile.company_mission_selected ?? missionID;
            callback?.Invoke();
        });
    }

    /// <param name="callback">Called when the services have answered; only then is the mission the active one.</param>
    public void ChangeFarmingMission(string missionID, Action? callback = null)
    {
        MarkAsVisited(missionID);
        ChangeMission(farmingGarage, () => Backend.ProfileChangeFarmingMission(missionID), answer =>
        {
            ActiveFarmingMissionID.Value = answer.Profile.farming_mission_selected ?? missionID;
            callback?.Invoke();
        });
    }

    /// <param name="curTimes">Hundredths of a second; the last one is the finish.</param>
    /// <param name="currency">The coins that were picked up; the wallet has them already.</param>
    /// <param name="realPosition">The furthest point of the run.</param>
    /// <param name="curPosition">Where the track ends.</param>
    /// <param name="partpackages">The packages that the mission asks for.</param>
    public Observable<ProfileAndRewardResponse> FinishCompanyMission(
        string missionID, List<int> curTimes, CurrencyItem currency, Vector2 realPosition, Vector2 curPosition, List<string> partpackages)
    {
        var mission = CompanyMissions.Value[missionID];
        Book(mission, currency.Price, curPosition);
        if (!mission.IsCompleted) mission.BestMileagePosition = curPosition;
        if (!mission.IsCompleted || IsBetter(curTimes, mission.BestTimes)) mission.BestTimes = curTimes;
        mission.IsCompleted = true;

        var health = mission.HasAllStars ? FullHealth(mission.DataItem.PartPackagesIDs) : HealthOnRover(partpackages);
        var request = Backend.ProfileFinishCompanyMission(missionID, curTimes, [currency], realPosition, curPosition, partpackages, health);
        return Answer(request, answer =>
        {
            var profile = answer.profileAndRewardResponse.profile;
            TakeOver(profile.company_missions ?? []);
            ApplyProfileAndResponseReward(answer, updateBar: false);
            CheckWalletClientServerDesync(nameof(FinishCompanyMission), profile.wallet);
            CheckPartCardsClientServerDesync(nameof(FinishCompanyMission), profile.part_cards);
            CheckRoverPartsClientServerDesync(nameof(FinishCompanyMission), profile.rover_parts);
            CheckMissionsClientServerDesync(nameof(FinishCompanyMission), profile.company_missions);
        });
    }

    /// <summary>Reports a run that ended before the finish.</summary>
    /// <param name="curPosition">The furthest point of the run.</param>
    public void ExitFromCompanyMission(string missionID, List<int> curTimes, CurrencyItem currency, Vector2 curPosition, string exitType)
    {
        if (IgnoredEndMission(currency.Price, curPosition)) return;
        var mission = CompanyMissions.Value[missionID];
        Book(mission, currency.Price, curPosition);
        if (!mission.IsCompleted && curPosition.X > mission.BestMileagePosition.X)
        {
            mission.BestMileagePosition = curPosition;
            mission.BestTimes = curTimes;
        }
        Answer(Backend.ProfileExitFromCompanyMission(missionID, curTimes, [currency], curPosition, exitType),
            answer => CheckWalletClientServerDesync(nameof(ExitFromCompanyMission), answer.profileAndRewardResponse.profile.wallet));
    }

    /// <summary>The end of a run on an endless track.</summary>
    /// <param name="replay">The recording of the best run so far, which goes to the tournament.</param>
    public void ExitFromFarmingMission(
        string missionID, List<int> curTimes, List<CurrencyItem> currencies, Vector2 curPosition, string exitType, string replay = "")
    {
        if (IgnoredEndMission(currencies.Sum(currency => currency.Price), curPosition)) return;
        var mission = FarmingMissions.Value[missionID];
        Book(mission, AmountOf(CurrencyTypes.COINS), curPosition);
        mission.TotalCrystals += AmountOf(CurrencyTypes.CRYSTALS);
        mission.TotalKeycards += AmountOf(CurrencyTypes.KEYCARDS);
        var isBest = curPosition.X > mission.BestMileagePosition.X;
        if (isBest) mission.BestMileagePosition = curPosition;

        Answer(Backend.ProfileExitFromFarmingMission(missionID, curTimes, currencies, curPosition, exitType),
            answer => CheckWalletClientServerDesync(nameof(ExitFromFarmingMission), answer.profileAndRewardResponse.profile.wallet))
            .Subscribe(_ => { }, onCompleted: _ => TellTournament());

        // Also without an answer: the services may have booked the run all the same.
        void TellTournament()
        {
            SendFarmingTournamentReplay(mission.TournamentId, curPosition, replay);
            CoreData.BasicTournaments!.SetBoardForUpdating(mission.TournamentId);
            if (isBest) CoreData.BasicTournaments.ForgetRun(mission.TournamentId, UserID);
        }

        int AmountOf(CurrencyTypes type) => currencies.Where(currency => currency.CurrencyType == type).Sum(currency => currency.Price);
    }

    /// <summary>Whether a run ended before it began.</summary>
    public bool IgnoredEndMission(int curCoins, Vector2 curPosition) => curPosition.X < 1 && curCoins == 0;

    /// <param name="zip">Empty when the run was not the best.</param>
    public void SendFarmingTournamentReplay(string tournamentId, Vector2 curPosition, string zip) =>
        _ = Backend.ProfileSendFarmingTournamentReplay(tournamentId, curPosition, zip);

    /// <summary>Brings the endless missions and their tournaments, now and whenever a tournament ends.</summary>
    public Observable<ProfileRequest> GetFarmingMissionsConfig() => Answer(Backend.ProfileGetFarmingMissionsConfig(), answer =>
    {
        IsWeekOver = false;
        var missions = FarmingMissions.Value;
        missions.Clear();
        var records = GameMissionsManager.Instance.Known(answer.Profile.farming_missions, record => record.ID).ToList();
        if (records.Count == 0) return;
        foreach (var record in records)
            if (missions.TryAdd(record.ID, new(record))) CoreData.BasicTournaments!.SetBoardForUpdating(missions[record.ID].TournamentId);
            else App.Log.Warning($"UserProgress.GetFarmingMissionsConfig mission {record.ID} already exist!");
        ActiveFarmingMissionID.Value = OpenOne(missions, answer.Profile.farming_mission_selected);
        var end = TimeManager.Upcoming(records.Min(record => record.complete_time));
        TimeManager.Instance.ResetTimer(FarmingRenewal);
        TimeManager.Instance.RegisterNewTimer(FarmingRenewal, end, RenewFarmingMissions);
        FarmingMissions.ForceNotify();
    });

    /// <summary>Brings the endless missions of a new week, after the runs of the old one have been booked.</summary>
    public async Task EnterNewWeek()
    {
        if (IsWeekOver) await Session.Within(Backend.WhenIdle());
        if (IsWeekOver) await GetFarmingMissionsConfig().LastOrDefaultAsync();
    }

    /// <summary>Tells that the player has paid for going on from a checkpoint.</summary>
    public void UseCheckpoint() => Answer(
        Backend.ProfileUseCheckpoint(), answer => CheckWalletClientServerDesync(nameof(UseCheckpoint), answer.Profile.wallet));

    /// <summary>Tells that the player has paid for full batteries.</summary>
    public void UseRefuel() => Answer(
        Backend.ProfileUseRefuel(), answer => CheckWalletClientServerDesync(nameof(UseRefuel), answer.Profile.wallet));

    /// <summary>The answer brings a rover, so those that the player has saved get there first.</summary>
    async void ChangeMission(Garage garage, Func<Task<ProfileRequest?>> ask, Action<ProfileRequest> apply)
    {
        while (campaignGarage.IsSaving || farmingGarage.IsSaving) await Session.Within(App.Work.NextFrame());
        var edition = garage.Edition;
        if (await ask() is not { } answer) return;
        garage.TakeOver(answer.Profile, edition);
        apply(answer);
    }

    /// <summary>The selected mission, or the latest when that one isn't there.</summary>
    static string OpenOne<T>(OrderedDictionary<string, T> missions, string? selected) =>
        selected != null && missions.ContainsKey(selected) ? selected : missions.Keys.LastOrDefault("");

    static void MarkAsVisited(string missionID) => App.Preferences.Set(PrefsPresets.MissionVisited + missionID, "");

    static void Book(BaseUserMission mission, int coins, Vector2 end)
    {
        mission.TotalCoins += coins;
        mission.TotalMileage += end.X;
        mission.LastMileagePositions.Add(end);
    }

    static bool IsBetter(List<int> times, List<int> best) => times.Count > 0 && (best.Count == 0 || times[^1] < best[^1]);

    /// <summary>The health of each package on the rover. Of those with the same id each counts once; a lost one has none.</summary>
    static List<int> HealthOnRover(List<string> packages)
    {
        var onRover = IRacingRover.Current?.Packages.ToList() ?? [];
        return [.. packages.Select(id =>
        {
            var index = onRover.FindIndex(package => package.PartDataItem.ID == id);
            if (index < 0) return 0;
            var health = onRover[index].Health.CurrentValue;
            onRover.RemoveAt(index);
            return health;
        })];
    }

    static List<int> FullHealth(IEnumerable<string> packages) =>
        [.. packages.Select(part => (int)RoverPartsManager.Instance.GetCurrentPropertyValue(part, RoverPartProperties.Health))];

    void TakeOver(List<SubclassMissionProgress> records)
    {
        var starsBefore = CollectedStars.CurrentValue;
        foreach (var record in GameMissionsManager.Instance.Known(records, record => record.ID))
            if (CompanyMissions.Value.TryGetValue(record.ID, out var mission)) mission.Apply(record);
            else CompanyMissions.Value.Add(record.ID, new(record));
        CompanyMissions.ForceNotify();
        var stars = CollectedStars.CurrentValue;
        CurrencyManager.SetCurrency(new(stars, CurrencyTypes.STARS), updateBar: false);

        var planets = GameLocationsManager.Instance.GetAllSortedLocations();
        if (planets.Any(planet => starsBefore < planet.OpenFarmingStars && planet.OpenFarmingStars <= stars)) GetFarmingMissionsConfig();
    }

    /// <summary>A run counts for the tournament in which it began.</summary>
    void RenewFarmingMissions()
    {
        IsWeekOver = true;
        var game = GameModeManager.Instance;
        if (game.ActiveMode == GameModeId.RACE_NORMAL) game.WhenInMenu(() => _ = EnterNewWeek());
        else _ = EnterNewWeek();
    }
}
