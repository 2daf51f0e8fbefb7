using Dunetrekka.RaceRunner;

namespace Dunetrekka.Game.Tests.Physics;

public class DrivingTests
{
    [Fact]
    public void The_first_rover_comes_to_the_finish_on_throttle_alone_with_all_its_parts()
    {
        using var run = new TestRun();
        var race = new TestRace(run.Host, "first", "gentle").Hold(RaceInput.Gas, 60);
        Assert.Equal(RaceEndReason.Finish, race.End);
        Assert.All(race.Parts, part => Assert.Equal((ElementStates.Enabled, part.MaxHealth), (part.ElementState, part.Health.CurrentValue)));
    }
}
