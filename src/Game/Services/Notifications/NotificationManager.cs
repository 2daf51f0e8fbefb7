using static Dunetrekka.Game.InGameText;

namespace Dunetrekka.Game;

/// <summary>Schedules reminders when the game goes out of sight, and cancels them all when it is back.</summary>
public sealed class NotificationManager : MBSingletonDD<NotificationManager>
{
    const string StarterPack = "part_pack_starter";

    static readonly int[] HoursToComeBack = [48, 72, 96];

    /// <summary>How long before its end an offer is called to mind.</summary>
    static readonly TimeSpan LastCall = TimeSpan.FromHours(12);

    /// <summary>What shows notifications; none until <see cref="Init"/>, and a test may set another.</summary>
    public INotificationCenterWrapper? NotificationCenter { get; set; }

    public void Init()
    {
        NotificationCenter ??= new AndroidNotificationCenterWrapper(new DesktopNotifications());
        ClearNotifications();
        NotificationCenter.Init();
    }

    public void ClearNotifications() => NotificationCenter?.ClearNotifications();

    /// <summary>Nobody is reminded of anything while nobody is logged in.</summary>
    public void CreateNotifications()
    {
        if (CoreData.BasicUserProgress is not null) CreateRemindNotifications();
    }

    public void CreateRemindNotifications()
    {
        var clock = TimeManager.Instance;
        var progress = CoreData.BasicUserProgress!;
        var now = clock.RealUtcTime;
        foreach (var hours in HoursToComeBack) Remind(now.AddHours(hours), NOTIFICATION_GAME_RETURN_TITLE, NOTIFICATION_GAME_RETURN_TEXT);
        if (clock.TimerIsExist(nameof(AgendasManager)) && progress.AgendasManager.Agendas is { Count: > 0 } tasks)
            Remind(tasks.Max(task => task.TimeUntilUpdate), NOTIFICATION_AGENDA_NEW_TASK_TITLE, NOTIFICATION_AGENDA_NEW_TASK_TEXT);
        Remind(progress.ShopDailyDealsConfig.Value.CompleteTime, NOTIFICATION_SHOP_FREE_TITLE, NOTIFICATION_SHOP_FREE_TEXT);
        Remind(clock.GetTimerDate("SaturdayWeeklyOffers"), NOTIFICATION_SHOP_NEW_WEEKLY_OFFER_TITLE, NOTIFICATION_SHOP_NEW_WEEKLY_OFFER_TEXT);
        if (PartPacksManager.Instance.GetAvailableOffers().TryGetValue(StarterPack, out var packEnd)) RemindOfEnd(packEnd);
        if (!progress.HasStarPass.CurrentValue && clock.TimerIsExist(RewardRoadManager.StarPassTimer))
            RemindOfEnd(RewardRoadManager.Instance.OfferInfo.End);
        Remind(clock.GetTimerDate("UpdateFarmingMissions"), NOTIFICATION_LADDER_UPDATE_LOSE_TITLE, NOTIFICATION_LADDER_UPDATE_LOSE_TEXT);

        void RemindOfEnd(DateTime end)
        {
            if (end > now) Remind(end - LastCall, NOTIFICATION_SHOP_OFFER_END_TITLE, NOTIFICATION_SHOP_OFFER_END_TEXT);
        }

        void Remind(DateTime time, InGameText title, InGameText text)
        {
            if (time > now && time < DateTime.MaxValue)
                NotificationCenter?.Schedule(new(TextPresets.GetLocalization(title), TextPresets.GetLocalization(text), time - now));
        }
    }

    protected override void OnApplicationPause(bool paused)
    {
        if (paused) CreateNotifications();
        else ClearNotifications();
    }
}
