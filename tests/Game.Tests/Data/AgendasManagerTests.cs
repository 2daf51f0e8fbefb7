using Dunetrekka.Game.Tests.Backend;
using Dunetrekka.RaceRunner;

namespace Dunetrekka.Game.Tests.Data;

public class AgendasManagerTests
{
    const int Noon = 43200;

    [Fact]
    public void Slots_and_gifts_are_as_the_services_tell()
    {
        using var run = new TestRun(SmallGame.Begin);
        var tasks = CoreData.BasicUserProgress!.AgendasManager;

        tasks.ApplyAgendasConfig(Config(active: ["quick:1", "quick:2", "quick:3", "retired:1"], done: ["quick:1"], taken: ["quick:2"]));
        Assert.Equal(
            [("quick:1", true, false), ("quick:2", true, true), ("quick:3", false, false)],
            tasks.Agendas.Select(slot => (slot.TimestampedID, slot.Completed, slot.Claimed)));
        Assert.Equal((10, 20, 1), (tasks.CurrentMedals, tasks.MaxMedals, tasks.Notifier.TargetsCount));
        Assert.Equal([(10, true), (20, false)], tasks.Gifts.Select(gift => (gift.Medals, gift.CanClaimByDesign)));
        Assert.Equal(DateTime.UnixEpoch.AddSeconds(Noon + 1), TimeManager.Instance.GetTimerDate("AgendasManager"));

        Assert.True(tasks.Notifier.HasNew);
        tasks.SeeNew();
        tasks.ApplyAgendasConfig(Config(active: ["quick:1", "quick:2", "quick:3"], done: [], taken: [], gifts: [10]));
        Assert.Equal((false, 0), (tasks.Notifier.HasNew, tasks.Notifier.TargetsCount));
        Assert.Equal([(10, false), (20, true)], tasks.Gifts.Select(gift => (gift.Medals, gift.CanClaimByDesign)));
        Assert.False(TimeManager.Instance.TimerIsExist("AgendasManager"));
    }

    [Fact]
    public void Tasks_are_asked_for_once_when_enough_missions_are_done()
    {
        using var run = new TestRun(SmallGame.Begin);
        var services = new FakeServices();
        var missions = CoreData.BasicUserProgress!.CompanyMissions;
        foreach (var id in new[] { "l1_m1", "l1_m2", "l2_m1", "l2_m2" }) missions.Value[id] = new(id) { IsCompleted = true };

        missions.ForceNotify();
        run.Host.StepSeconds(1);
        Assert.Equal(0, services.CountOf(FakeServices.Endpoint));
        for (var i = 0; i < 2; i++)
        {
            missions.Value["l1_el"] = new("l1_el") { IsCompleted = true };
            missions.ForceNotify();
        }
        run.Host.StepSeconds(1);
        Assert.Equal(1, services.CountOf(FakeServices.Endpoint));
    }

    [Theory]
    [InlineData(30.9f, true, 1)]
    [InlineData(31f, true, 0)]
    [InlineData(5f, false, 0)]
    public void A_task_is_done_with_a_finish_in_time(float seconds, bool isFinished, int done)
    {
        using var run = new TestRun(SmallGame.Begin);
        var services = new FakeServices();
        SmallGame.Open("l1_m1");
        CoreData.BasicUserProgress!.ActiveCompanyMissionID.Value = "l1_m1";
        var tasks = CoreData.BasicUserProgress.AgendasManager;
        tasks.ApplyAgendasConfig(Config(active: ["quick:1", "quick:2"], done: ["quick:2"], taken: []));

        tasks.StartTrackAgendas("l1_m1");
        var tracker = Assert.Single(tasks.CurrentMissionAgendas);
        TimeManager.Instance.RaceTime.Value = seconds;
        Assert.Equal(31 - seconds, tracker.Timer.Value.TotalSeconds, 3);
        tasks.TerminateTracking(isFinished);
        run.Host.StepSeconds(1);
        Assert.Equal(done, services.Asked.Count(asked => asked.Body.Contains("profile_unlock_agenda_slot") && asked.Body.Contains("quick:1")));
        Assert.Empty(tasks.CurrentMissionAgendas);
    }

    [Theory]
    [InlineData("part_package_big", false)]
    [InlineData("part_package_big;part_package_big", true)]
    public void Packages_have_to_be_complete_and_whole(string packages, bool isHopeless)
    {
        using var run = new TestRun();
        var race = new TestRace(run.Host, "courier", "flat");
        GameMissionsManager.Instance.AddGameItem(new() { ID = "l1_m1", PartPackagesIDs = packages.Split(';') });
        using var tracker = new RaceAgendaTracker(new()
        {
            TimestampedID = "careful:1",
            DataItem = new() { ID = "careful", TaskType = TaskTypes.FullHealth, MissionId = "l1_m1", Reward = new(), Timer = 0, Medals = 0 },
            Completed = false,
            Claimed = false,
            CanClaimByMaxMedals = true,
            TimeUntilUpdate = default,
        });

        Assert.Equal((isHopeless, isHopeless), (tracker.Failed.Value, tracker.LacksCargo));
        var package = race.Rover.Packages.Single();
        package.BringDamageToPart(1);
        Assert.True(tracker.Failed.Value);
        package.Heal(1);
        Assert.Equal(isHopeless, tracker.Failed.Value);
    }

    static SubclassAgendasConfig Config(string[] active, string[] done, string[] taken, int[]? gifts = null) => new()
    {
        active_slots = [.. active],
        complete_time = [.. active.Select((_, place) => Noon + place)],
        unlocked_slots = [.. done],
        opened_slots = [.. taken],
        rewards_road = "road",
        opened_rewards = [.. gifts ?? []],
    };
}
