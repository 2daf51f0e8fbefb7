using Dunetrekka.RaceRunner;

namespace Dunetrekka.Game.Tests;

public class RivalRoverTests
{
    public static TheoryData<string, string> Rovers => [.. RivalRover.All.Select(rover => (rover.Mission, rover.Name))];

    [Fact]
    public void Half_of_a_planet_s_rovers_can_be_copied_by_somebody_who_has_finished_it()
    {
        using var run = new TestRun(Workshop.StockMissions);
        Assert.All(RivalRover.All.GroupBy(rover => rover.Mission), rovers => Assert.Equal(rovers.Count() / 2, rovers.Count(rover => rover.IsCopyable)));
    }

    [Theory]
    [MemberData(nameof(Rovers))]
    public void A_rival_s_rover_is_built_in_the_garage_of_what_a_player_can_own_and_drives(string mission, string name)
    {
        var rover = new RivalRover(mission, name);
        using (new TestRun(Workshop.StockMissions)) Assert.Empty(rover.Objections());

        using var run = new TestRun(Workshop.StockMissions);
        var race = MissionRace.Start(rover.Taking(Solution.Load("l1_m1").Attempt()));
        run.Host.StepSeconds(10);
        Assert.True(race.Result is null && race.Rows[^1].Place.X > 40, race.Rows[^1].ToString());
    }
}
