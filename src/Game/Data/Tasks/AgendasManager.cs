using R3;

namespace Dunetrekka.Game;

/// <summary>The player's daily tasks and the road of gifts for their medals, always as the online services told last.</summary>
public sealed partial class AgendasManager
{
    const string Renewal = "AgendasManager";

    readonly UserProgress userProgress;

    public AgendasManager(UserProgress userProgress)
    {
        this.userProgress = userProgress;
        Notifier = new(this);
        userProgress.CompanyMissions.Select(AreTasksOpen).Pairwise().Where(open => open is (false, true))
            .Subscribe(_ => UpdateAgendasConfig());
    }

    /// <summary>Raised whenever the services have told something.</summary>
    public event Action? Updated;

    public AgendaNotifier Notifier { get; }

    public IReadOnlyList<Agenda> Agendas { get; private set; } = [];

    public IReadOnlyList<Gift> Gifts { get; private set; } = [];

    public int CurrentMedals { get; private set; }

    /// <summary>What the last gift takes.</summary>
    public int MaxMedals { get; private set; }

    public Observable<ProfileRequest> UpdateAgendasConfig() => Apply(Backend.ProfileGetAgendasConfig());

    public void ApplyAgendasConfig(SubclassAgendasConfig config)
    {
        CurrentMedals = config.opened_slots.Sum(slot => TaskOf(slot)?.Medals ?? 0);
        if (AgendasConfig.Instance.AgendasRewards.TryGetValue(config.rewards_road, out var road))
        {
            MaxMedals = road.Keys.DefaultIfEmpty().Max();
            Gifts = [.. road.Select(gift => ReadGift(gift.Key, gift.Value, othersLeft: road.Count - 1 - config.opened_rewards.Count))];
        }
        else Gifts = [];

        Agendas = [.. config.active_slots.Zip(config.complete_time, ReadSlot).OfType<Agenda>()];
        TimeManager.Instance.ResetTimer(Renewal);
        if (Agendas.Where(agenda => agenda.Claimed).MinBy(agenda => agenda.TimeUntilUpdate) is { } next)
            TimeManager.Instance.RegisterNewTimer(Renewal, next.TimeUntilUpdate, () => UpdateAgendasConfig());
        Updated?.Invoke();

        Gift ReadGift(int medals, CompositeResource reward, int othersLeft)
        {
            var isClaimed = config.opened_rewards.Contains(medals);
            var isLast = medals == MaxMedals;
            return new()
            {
                Medals = medals,
                Reward = reward,
                Claimed = isClaimed,
                CanClaimByDesign = !isClaimed && (!isLast || othersLeft == 0),
                IsLast = isLast,
            };
        }

        Agenda? ReadSlot(string slot, int nextTask) => TaskOf(slot) is not { } task ? null : new()
        {
            TimestampedID = slot,
            DataItem = task,
            Completed = config.unlocked_slots.Contains(slot) || config.opened_slots.Contains(slot),
            Claimed = config.opened_slots.Contains(slot),
            CanClaimByMaxMedals = CurrentMedals < MaxMedals,
            TimeUntilUpdate = TimeManager.Upcoming(nextTask),
        };
    }

    /// <summary>Tells that the task of a slot is done.</summary>
    public void CompleteAgenda(string slotId) => Apply(Backend.ProfileUnlockAgendaSlot(slotId));

    /// <summary>Takes the reward of a slot.</summary>
    public Task<ClaimResult> ClaimAgendaReward(string agendaId) => Claim(Backend.ProfileGetAgendaSlotReward(agendaId));

    /// <summary>Takes the gift for so many medals.</summary>
    public Task<ClaimResult> ClaimAgendaGift(int medals) => Claim(Backend.ProfileGetAgendaRoadReward(medals));

    /// <summary>Brings the player to the mission of a task.</summary>
    public void Go(AgendaDataItem dataItem)
    {
        if (dataItem.TaskType == TaskTypes.EnterGame)
            App.Log.Warning("AgendasManager.Go:: \"Go\" action is not available for \"EnterGame\" agenda.");
        else
            GameModeManager.Instance.SetGameState(GameModeState.TO_MAIN_MENU_FROM_MISSION_SELECT,
                new ToMainMenuFromMissionSelectContext(dataItem.MissionId, UserActivityGameState.Campaign));
    }

    /// <summary>The player has looked at the tasks.</summary>
    public void SeeNew() => Notifier.SeeNew();

    static bool AreTasksOpen(OrderedDictionary<string, CompanyUserMission> missions) =>
        TaskRules.AreOpen([.. missions.Values.Where(mission => mission.IsCompleted).Select(mission => mission.ID)]);

    /// <summary>None when this version of the game doesn't know the task.</summary>
    static AgendaDataItem? TaskOf(string slot) => AgendasConfig.Instance.AllAgendas.GetValueOrDefault(TaskRules.TaskOf(slot));

    Observable<ProfileRequest> Apply(Task<ProfileRequest?> request) => UserProgress.Answer(request, answer => Apply(answer.Profile));

    void Apply(Profile profile)
    {
        if (profile.agendas_config is { } config) ApplyAgendasConfig(config);
    }

    Task<ClaimResult> Claim(Task<ProfileAndRewardResponse?> request) => userProgress.Claim(request, book: claim => Apply(claim.Profile));
}
