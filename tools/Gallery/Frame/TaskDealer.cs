using Dunetrekka.Contract;
using Dunetrekka.Game;

namespace Dunetrekka.Gallery;

/// <summary>Hands the player daily tasks that no services know of.</summary>
public static class TaskDealer
{
    /// <summary>Gives the player four tasks in all their states, and medals in steps of fifteen.</summary>
    public static void Deal(int medals, int[]? opened = null)
    {
        string[] claimed = [.. Enumerable.Range(0, medals / 15).Select(number => $"gentle_l1_m1:{number}")];
        Tell(["deliver_l1_m3:a", "express_l1_m2:b", claimed.FirstOrDefault("gentle_l1_m2:c"), "gentle_l1_m4:d"], config =>
        {
            config.unlocked_slots = medals > 0 ? ["deliver_l1_m3:a"] : [];
            config.opened_slots = [.. claimed];
            config.opened_rewards = [.. opened ?? []];
        });
    }

    public static void Tell(string[] slots, Action<SubclassAgendasConfig>? change = null)
    {
        var renewal = (int)(TimeManager.Instance.RealUtcTime.AddHours(7.5) - DateTime.UnixEpoch).TotalSeconds;
        var config = new SubclassAgendasConfig
        {
            active_slots = [.. slots], complete_time = [.. slots.Select(_ => renewal)], rewards_road = "road_1",
            unlocked_slots = [], opened_slots = [], opened_rewards = [],
        };
        change?.Invoke(config);
        CoreData.BasicUserProgress!.AgendasManager.ApplyAgendasConfig(config);
    }
}
