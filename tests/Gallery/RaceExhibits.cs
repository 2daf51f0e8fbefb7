/*
 * Opens the windows around a race with invented results, without running a race. The exhibits for
 * a race's end get a config from EndOf, adjust it and hand it to UIManager, while Missions calls
 * Begin itself. Either way Begin and Welcome come first, since they stock the missions, set the
 * player's progress and create the UIManager.
 */
using Dunetrekka.Contract;
using Dunetrekka.Game;
using Dunetrekka.RaceRunner;

namespace Dunetrekka.Gallery;

/// <summary>The windows around a race, for a player who has come some way.</summary>
static class RaceExhibits
{
    public static void Finish()
    {
        var config = EndOf("l1_m4", RaceEndReason.Finish);
        (config.IsWin, config.StarsCount) = (true, 2);
        config.Collected.Add(new(new(24, CurrencyTypes.COINS), InGameText.COLLECTED, 30));
        AddRewards(config, isFirstEarned: true);
        config.LeftAction = RaceStatsFinalAction.Restart();
        config.RightUpperAction = RaceStatsFinalAction.SelectMission();
        config.RightDownerAction = RaceStatsFinalAction.NextMission();
        UIManager.Instance.OpenWindow(UiWindows.RaceStats, config);
    }

    public static void Fail()
    {
        var config = EndOf("l1_m4", RaceEndReason.PilotDown);
        config.Collected.Add(new(new(6, CurrencyTypes.COINS), InGameText.COLLECTED, 30));
        AddRewards(config, isFirstEarned: false);
        config.RightDownerAction = RaceStatsFinalAction.Continue();
        config.FastRestart = RaceStatsFinalAction.FastRestart();
        UIManager.Instance.OpenWindow(UiWindows.RaceStats, config);
    }

    public static void Record()
    {
        var config = EndOf("l1_el", RaceEndReason.FuelEmpty);
        // A win although the race ended with FuelEmpty; Fail, by contrast, leaves IsWin at its
        // default.
        config.IsWin = true;
        // Adds a line for all three currencies, with 48 coins and 0 of the other two, so empty
        // amounts are on view as well.
        foreach (var currency in new[] { CurrencyTypes.COINS, CurrencyTypes.CRYSTALS, CurrencyTypes.KEYCARDS })
            config.Collected.Add(new(new(currency == CurrencyTypes.COINS ? 48 : 0, currency)));
        config.LeftAction = RaceStatsFinalAction.SelectMission();
        config.RightDownerAction = RaceStatsFinalAction.Continue();
        config.FastRestart = RaceStatsFinalAction.FastRestart();
        UIManager.Instance.OpenWindow(UiWindows.RaceStats, config);
    }

    public static void Banner()
    {
        var config = EndOf("l1_m4", RaceEndReason.Finish);
        UIManager.Instance.OpenWindow(UiWindows.PreFinishWindow, config);
    }

    public static void Missions()
    {
        Begin();
        UIManager.Instance.OpenWindow(UiWindows.Missions);
    }

    /// <summary>
    /// Calls Begin before it builds the config, so callers can open their window at once. Calling
    /// Begin as well would create a second stand and a second UIManager.
    /// </summary>
    static RaceStatsWindowConfig EndOf(string mission, RaceEndReason reason)
    {
        Begin();
        return new() { EndReason = reason, MissionID = mission, Mileage = 217, RaceTime = TimeSpan.FromSeconds(84), PackageDamage = 35 };
    }

    /// <summary>
    /// Takes the rewards of l1_m2 whatever mission the config names. That mission needs at least
    /// two of them, or the indexing throws. The second is passed as false in every case.
    /// </summary>
    static void AddRewards(RaceStatsWindowConfig config, bool isFirstEarned)
    {
        var rewards = GameMissionsManager.Instance.GetGameItemByID("l1_m2").OneTimeRewards;
        config.OneTimeRewards.AddRange([(rewards[0], isFirstEarned), (rewards[1], false)]);
    }

    public static void Begin()
    {
        Stand.MakeLandscape();
        Welcome();
    }

    /// <summary>The player and the interface, with nothing behind it.</summary>
    public static void Welcome()
    {
        Workshop.StockMissions();
        // TryAdd keeps an entry that already exists under 10, where Add would throw.
        RewardRoadManager.Instance.StarRoadResources.TryAdd(10, new() { CurrencyItems = new() { [CurrencyTypes.COINS] = 100 } });
        // Stars fall from 3 to 0 over l1_m1 to l1_m4, as the index plus one gives the number in
        // the ID. The selected l1_m4 therefore has an entry, with 0 stars.
        CoreData.BasicUserProgress = new(new()
        {
            company_mission_selected = "l1_m4",
            company_missions =
            [
                .. new[] { 3, 2, 1, 0 }.Select((stars, i) => new SubclassMissionProgress { ID = $"l1_m{i + 1}", stars = stars }),
            ],
            wallet = [new() { ID = "coins", count = 1250 }, new() { ID = "crystals", count = 35 }],
        });
        App.Scenes.Active.Create("UIManager").Add<UIManager>().TopPanel.Object.Active = true;
    }
}
