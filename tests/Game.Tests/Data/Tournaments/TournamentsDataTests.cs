using Dunetrekka.Game.Tests.Backend;

namespace Dunetrekka.Game.Tests.Data;

public class TournamentsDataTests
{
    [Fact]
    public void Boards_are_fetched_when_they_are_stale_and_older_runs_are_forgotten()
    {
        using var run = new TestRun(SmallGame.Begin);
        var services = new FakeServices();
        var tournaments = new TournamentsData();
        Assert.Null(tournaments.GetWeeklyFarmingTournamentPlayers("week"));

        foreach (var player in new[] { "ann", "bob" })
        {
            services.Set(FakeServices.Endpoint, $$$"""
                {"data":{"TournamentPlayerOut":{"UserID":"{{{player}}}","mileage":12345,"nickname":"{{{player}}}","garage":[],"pilot_skin":["comet_helm"],"replay_url":"x"} }}
                """);
            tournaments.GetFarmingTournamentPlayer("week", player);
            run.Host.StepSeconds(1);
        }
        Assert.Equal((123.45f, "comet_helm"), (tournaments.PlayersData["ann"]["week"].Mileage, tournaments.PlayersData["ann"]["week"].PilotSkin![0]));

        services.Set(FakeServices.Endpoint, """
            {"data":{"TournamentPlayerOut":[{"UserID":"bob","mileage":13000,"nickname":"bob"},{"UserID":"ann","mileage":12345,"nickname":"ann"}]}}
            """);
        tournaments.SetBoardForUpdating("week");
        Assert.NotNull(tournaments.GetWeeklyFarmingTournamentPlayers("week"));
        run.Host.StepSeconds(1);
        Assert.Equal(["bob", "ann"], tournaments.FarmingTournamentPlayers["week"].Select(player => player.Nickname));
        Assert.Equal((false, true, false), (
            tournaments.NeedUpdateBoard("week"), tournaments.HasFullPlayerData("week", "ann"), tournaments.HasFullPlayerData("week", "bob")));
    }

    [Fact]
    public void A_short_board_is_kept_beside_the_full_one_which_stays_stale()
    {
        using var run = new TestRun(SmallGame.Begin);
        new FakeServices().Set(FakeServices.Endpoint, """{"data":{"TournamentPlayerOut":[{"UserID":"bob"},{"UserID":"ann"}]}}""");
        var tournaments = new TournamentsData();
        tournaments.SetBoardForUpdating("week");

        tournaments.GetWeeklyFarmingTournamentPlayersShortInfo("week");
        run.Host.StepSeconds(1);

        Assert.Equal(["bob", "ann"], tournaments.FarmingTournamentPlayersShortInfo["week"].Select(player => player.UserID));
        Assert.Equal((true, 0), (tournaments.NeedUpdateBoard("week"), tournaments.FarmingTournamentPlayers.Count));
    }
}
