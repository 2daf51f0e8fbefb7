using Dunetrekka.RaceRunner;

namespace Dunetrekka.Game.Tests;

public class RivalRoverTests
{
    public static TheoryData<string, string> Rovers => [.. RivalRover.All.Select(rover => (rover.Mission, rover.Name))];

    [Theory]
    [MemberData(nameof(Rovers))]
    public void A_rival_s_rover_is_built_in_the_garage_of_what_a_player_can_own_and_drives(string mission, string name)
    {
        var rover = new RivalRover(mission, name);
        using (new TestRun(Workshop.StockMissions)) Assert.Empty(rover.Objections());

        using var run = new TestRun(Workshop.StockMissions);
        var first = Solution.Load("l1_m1").Attempt();
        var result = MissionRace.Start(rover.Taking(first)).Finish(run.Host);
        Assert.True(result is { IsWin: true, Mishaps: [] }, result.ToString());
    }
}
