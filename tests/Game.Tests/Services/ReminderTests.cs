using static Dunetrekka.Game.Tests.Outside;

namespace Dunetrekka.Game.Tests;

public class ReminderTests
{
    const string ComeBack = "Your rover misses you", LastCall = "Last call";

    [Theory]
    [InlineData(10, null)]
    [InlineData(12, null)]
    [InlineData(20, 8.0)]
    public void Each_reminder_comes_at_its_time_and_an_offers_twelve_hours_before_its_end(int hoursLeft, double? expected)
    {
        using var run = RunningGame.Start().EnterMenu();
        var clock = TimeManager.Instance;
        var progress = CoreData.BasicUserProgress!;
        var center = new EditorStubNotificationCenter();
        var now = clock.RealUtcTime;
        NotificationManager.Instance.NotificationCenter = center;
        progress.AvailablePartPacks.Value["part_pack_starter"] = now.AddHours(hoursLeft);
        clock.RegisterNewTimer("UpdateFarmingMissions", now.AddDays(6), null);
        var midnight = (int)new DateTimeOffset(now.Date.AddDays(1), TimeSpan.Zero).ToUnixTimeSeconds();
        progress.AgendasManager.ApplyAgendasConfig(new()
        {
            active_slots = ["deliver_l1_m1:1", "gentle_l1_m1:2"], complete_time = [midnight + 3600, midnight],
            opened_slots = ["gentle_l1_m1:2"], unlocked_slots = [], opened_rewards = [], rewards_road = "",
        });

        run.Host.Pause(true);

        var lastCalls = center.Scheduled.Where(one => one.Title == LastCall);
        Assert.Equal(expected, lastCalls.Select(one => (double?)one.FireAfter.TotalHours).SingleOrDefault());
        (string, DateTime)[] others =
        [
            (ComeBack, now.AddHours(48)), (ComeBack, now.AddHours(72)), (ComeBack, now.AddHours(96)),
            ("New daily tasks", now.Date.AddHours(25)),
            ("Something free in the shop", now.Date.AddDays(1)),
            ("New weekly offer", clock.GetTimerDate("SaturdayWeeklyOffers")),
            ("A new season begins", now.AddDays(6)),
        ];
        Assert.Equal(others, center.Scheduled.Where(one => one.Title != LastCall).Select(one => (one.Title, now + one.FireAfter)));
        run.Host.Pause(false);
        Assert.Empty(center.Scheduled);
    }

    [Theory]
    [InlineData(false, 4)]
    [InlineData(true, 3)]
    public void The_star_pass_is_called_to_mind_unless_the_player_has_it(bool hasPass, int expected)
    {
        using var run = RunningGame.Start().EnterMenu();
        var progress = CoreData.BasicUserProgress!;
        var center = new EditorStubNotificationCenter();
        NotificationManager.Instance.NotificationCenter = center;
        progress.AvailablePartPacks.Value.Clear();
        progress.MarkOfferAsShowed(RewardRoadManager.Instance.OfferInfo.Id);
        run.Host.StepSeconds(1);
        TimeManager.Instance.ClearAllTimers();
        TimeManager.Instance.RegisterNewTimer(RewardRoadManager.StarPassTimer, RewardRoadManager.Instance.OfferInfo.End, null);
        if (hasPass) progress.UpdateAllInApps([PurchaseDataItem.PuchaseIDPrefix + RewardRoadManager.PREM_BASE_STRING]);

        run.Host.Pause(true);

        Assert.Equal(expected, center.Scheduled.Count(one => one.Title is ComeBack or LastCall));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void What_comes_due_while_minimised_stands_in_the_title_until_the_player_is_back(bool noNotifier)
    {
        using var run = RunningGame.Start(() => Faults.NoNotifier = noNotifier).EnterMenu();
        run.Host.Pause(true);
        run.Host.Wind(TimeSpan.FromHours(49));
        Assert.Equal($"{ComeBack} - Test", run.Host.Title);

        run.Host.Pause(false);
        run.Host.Wind(TimeSpan.FromHours(49));
        var shown = run.Events("Shown").ConvertAll(line => (string)line["Title"]!);
        Assert.Equal("Test", run.Host.Title);
        Assert.Single(shown, ComeBack);
        Assert.Equal(noNotifier ? [] : shown, run.Host.Notices);
    }
}
