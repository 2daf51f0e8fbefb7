using Dunetrekka.RaceRunner;

namespace Dunetrekka.Game.Tests.Rover;

public class RoverBlackBoxTests
{
    [Fact]
    public void A_rover_that_can_not_go_on_is_stuck_until_it_moves_away()
    {
        using var run = new TestRun();
        var race = new TestRace(run.Host, "first", "wall");
        var isStuck = false;
        race.Rover.OnRoverStuck += stuck => isStuck = stuck;

        // It bounces back once, and stands at the wall after less than five seconds.
        race.Hold(RaceInput.Gas, 5.5f);
        Assert.False(isStuck);
        race.Hold(RaceInput.Gas, 2);
        Assert.True(isStuck);
        race.Hold(RaceInput.Brake, 0.5f);
        Assert.True(isStuck);
        race.Hold(RaceInput.Brake, 2);
        Assert.False(isStuck);
    }

    [Fact]
    public void Parts_that_strengthen_others_count_for_the_whole_rover()
    {
        using var run = new TestRun();
        Workshop.Stock();
        CoreData.BasicUserProgress = new(new() { rover_parts = [new() { ID = "part_terra_engine_basic", level = 2 }] });
        var race = new TestRace(run.Host, TestDesign.Of(
            ("terra_cockpit_basic", 0, -1.5f), ("terra_engine_basic", 1.5f, -2), ("terra_engine_basic", 2.5f, -2)), TestGround.Find("flat"));

        // Each adds 5 %, and 1 % for every level.
        Assert.Equal(1.14f, race.Rover.GetPropertyMultiplier(RoverPartProperties.Power, RoverPartCategories.Wheel), 0.001f);
        Assert.Equal(1, race.Rover.GetPropertyMultiplier(RoverPartProperties.Power, RoverPartCategories.Turbine));
        var power = RoverPartsManager.Instance.GetPropertyValue("part_terra_wheel_basic", RoverPartProperties.Power, 0);
        Assert.Equal(power * 1.14f, RoverPartsManager.Instance.GetCurrentPropertyValue("part_terra_wheel_basic", RoverPartProperties.Power), 0.001f);
    }
}
