using Dunetrekka.Game.Tests.Backend;
using static Dunetrekka.Game.GameModeState;

namespace Dunetrekka.Game.Tests.Data.Progress;

public class MissionTests
{
    static UserProgress Progress => CoreData.BasicUserProgress!;

    static CompanyUserMission First => Progress.CompanyMissions.Value["l1_m1"];

    [Fact]
    public void Each_package_arrives_with_its_own_health()
    {
        var asked = "";
        using var run = RunningGame.Start().EnterMenu();
        App.Log.Written += (_, text) => asked += text;
        var mission = Progress.CompanyMissions.Value["l1_m3"] = new("l1_m3");
        EagerPlayer.BuildRoverWith(mission.DataItem.PartPackagesIDs);
        var packages = RoverBlackBox.Instance!.Packages.ToList();
        packages[1].BringDamageToPart(7);

        Progress.FinishCompanyMission("l1_m3", [900], CurrencyItem.ZeroCoins, new(9, 0), new(9, 0), [.. mission.DataItem.PartPackagesIDs]);
        Assert.Contains($"partpackages_health: [{packages[0].MaxHealth},{packages[1].MaxHealth - 7}]", asked);
    }

    [Fact]
    public void The_board_of_an_endless_run_is_stale_even_if_its_exit_has_no_answer()
    {
        using var run = new TestRun(SmallGame.Begin);
        _ = new FakeServices();
        CoreData.BasicTournaments = new();
        Progress.FarmingMissions.Value.Add(
            "l1_el", new(new() { ID = "l1_el", tournament_id = "week", last_positions = [], record_position = new() }));

        Progress.ExitFromFarmingMission("l1_el", [100], [], new(50, 0), "PilotDown");
        LoadScope.RenewSession();
        run.Host.StepSeconds(1);

        Assert.True(CoreData.BasicTournaments.NeedUpdateBoard("week"));
    }

    [Fact]
    public void The_best_time_is_that_of_a_finish()
    {
        using var run = new TestRun(SmallGame.Begin);
        _ = new FakeServices();
        SmallGame.Open("l1_m1");
        Exit(metres: 0.5f, coins: 0, time: 100);
        Assert.Empty(First.LastMileagePositions);
        Exit(metres: 50, coins: 1, time: 200);
        Assert.Equal((50f, 1, false), (First.BestMileagePosition.X, First.TotalCoins, First.IsCompleted));

        Finish(time: 3000);
        Finish(time: 3500);
        Exit(metres: 50, coins: 0, time: 200);
        Assert.Equal([3000], First.BestTimes);
        Finish(time: 2500);
        Assert.Equal([2500], First.BestTimes);
        Assert.Equal((400f, 100f), (First.TotalMileage, First.BestMileagePosition.X));
    }

    /// <summary>And then the mission that follows is open.</summary>
    [Fact]
    public void The_services_count_the_stars()
    {
        using var run = new TestRun(SmallGame.Begin);
        var services = new FakeServices();
        SmallGame.WinStars(3);
        services.Set(FakeServices.Endpoint, """
            {"data":{"ProfileAndRewardResponse":{"rewards":[],"profile":{"company_missions":[
              {"ID":"l1_m1","stars":2,"best_times":[900],"total_mileage":12345},{"ID":"l1_m2","completed":false}]}}}}
            """);
        Finish(time: 900);
        run.Host.StepSeconds(1);
        Assert.Equal((2, 2), (Progress.CollectedStars.CurrentValue, CurrencyManager.BalanceOf(CurrencyTypes.STARS)));
        Assert.Equal((123.45f, true), (First.TotalMileage, First.IsCompleted));
        Assert.False(Progress.HasFirstMissionOnly);
    }

    [Fact]
    public void A_tournament_that_ends_during_a_race_is_renewed_in_the_menu()
    {
        var asked = 0;
        var end = DateTime.MaxValue;
        using var run = RunningGame.Start(() =>
        {
            end = App.Time.UtcNow.AddDays(1);
            _ = LocalServices.Instance;
            Web.AnswerWith(Answer);
        }).EnterMenu();
        run.Host.StepSeconds(1);
        run.Host.Press(Key.Right);
        run.Host.Wind(TimeSpan.FromDays(2));
        run.Host.StepSeconds(1);
        Assert.Equal((1, "then"), (asked, Progress.FarmingMissions.Value["l1_el"].TournamentId));

        GameModeManager.Instance.SetGameState(FAIL);
        GameModeManager.Instance.SetGameState(TO_MAIN_MENU_FROM_FAIL);
        run.Host.StepSeconds(1);
        Assert.Equal(2, asked);

        async Task<HttpResponseMessage> Answer(HttpRequestMessage request)
        {
            var text = request.Content == null ? "" : await request.Content.ReadAsStringAsync();
            if (!text.Contains("profile_get_farming_missions_config")) return await (await LocalServices.Instance.Cloud).Answer(request);
            var time = (end - DateTime.UnixEpoch).TotalSeconds + 9e6 * asked++;
            return FakeServices.Reply($$"""
                {"data": {"Profile": {"farming_missions": [
                  {"ID":"l1_el", "tournament_id":"then", "complete_time":{{(int)time}}, "last_positions":[], "record_position":{} }
                ] } } }
                """);
        }
    }

    static void Exit(float metres, int coins, int time) =>
        Progress.ExitFromCompanyMission("l1_m1", [time], new(coins, CurrencyTypes.COINS), new(metres, 0), "PilotDown");

    static void Finish(int time) => Progress.FinishCompanyMission("l1_m1", [time], CurrencyItem.ZeroCoins, new(99, 5), new(100, 0), []);
}
