using Dunetrekka.Contract;
using Dunetrekka.Game;
using Dunetrekka.RaceRunner;

namespace Dunetrekka.Gallery;

/// <summary>The daily tasks on a new road, half way and at its end, and in a race.</summary>
static class TaskExhibits
{
    public static ExhibitGroup Group { get; } = new("Daily tasks",
    [
        new("tasks-new", () => Open(medals: 0), 2),
        new("tasks", () => Open(medals: 75, opened: [20]), 1.5f),
        new("tasks-full", () => Open(medals: 105, opened: [20, 45, 70]), 1.5f),
        new("tasks-every-kind", EveryKind, 1.5f),
        new("tasks-race", Race, 3),
        new("tasks-race-tucked", Race, 8),
    ]);

    static void Open(int medals, int[]? opened = null)
    {
        Begin();
        TaskDealer.Deal(medals, opened);
        UIManager.Instance.OpenWindow(UiWindows.DailyActivities);
    }

    /// <summary>More than the list has room for, and an outfit in the last gift.</summary>
    static void EveryKind()
    {
        Begin();
        AgendasConfig.Instance.AgendasRewards["road_1"][100].PilotSkins.UnionWith(["cowboy_chest", "cowboy_helm"]);
        TaskDealer.Tell([MakeUp(TaskTypes.EnterGame), MakeUp(TaskTypes.TestDrive), "deliver_l3_m4:a", "gentle_l4_m2:b", "express_l5_m3:c"],
            config => config.opened_slots = ["gentle_l1_m1:d"]);
        UIManager.Instance.OpenWindow(UiWindows.DailyActivities);
    }

    static void Race()
    {
        var rover = HudExhibits.Race(beforeScreen: () =>
        {
            AgendasConfig.Instance.ApplyGameConfig(Workshop.Config);
            TaskDealer.Tell(["gentle_l1_m4:a", MakeUp(TaskTypes.TimeMission)]);
            CoreData.BasicUserProgress!.AgendasManager.StartTrackAgendas("l1_m4");
        });
        HudExhibits.HoldThrottle(rover);
    }

    static void Begin()
    {
        WindowExhibits.Open();
        Stand.SilenceServices();
        Winner.Begin();
        AgendasConfig.Instance.ApplyGameConfig(Workshop.Config);
    }

    static string MakeUp(TaskTypes type)
    {
        AgendasConfig.Instance.AddGameItem(new()
        {
            ID = type.ToString(), TaskType = type, MissionId = "l1_m4", Timer = 75, Medals = 5, Reward = CompositeResource.Parse("r_coins 1200"),
        });
        return type + ":1";
    }
}
