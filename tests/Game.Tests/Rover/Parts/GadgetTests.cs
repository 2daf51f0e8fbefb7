using Dunetrekka.RaceRunner;

namespace Dunetrekka.Game.Tests.Rover;

public class GadgetTests
{
    [Fact]
    public void A_rover_without_wheels_glides_over_hills_on_its_boards()
    {
        using var run = new TestRun();
        var design = TestDesign.Of(
            ("speedpack_platform", -2, -2), ("speedpack_platform", 2, -2), ("sand_frame_3x1", -1.5f, -1), ("sand_frame_3x1", 1.5f, -1),
            ("terra_battery_basic", -1.5f, 0), ("terra_cockpit_basic", 0, 0.5f), ("speedpack_turbine", -2.5f, 0));
        var race = new TestRace(run.Host, design, TestGround.Find("gentle")).Hold(RaceInput.Gas, 8);
        Assert.InRange(race.Rover.RealMileage.Value, 60, 150);
        Assert.All(race.Parts, part => Assert.Equal(part.MaxHealth, part.Health.CurrentValue));
    }

    [Theory]
    [InlineData(0, 0.5f, 1.1f)]
    [InlineData(4, 2.6f, 2.8f)]
    public void The_light_of_a_board_reaches_for_the_ground(float lift, float shortest, float longest)
    {
        using var run = new TestRun();
        var design = TestDesign.Of(("speedpack_platform", 0, lift - 2), ("terra_cockpit_basic", 0, lift - 0.5f));
        var board = new TestRace(run.Host, design, TestGround.Find("flat")).Hold(RaceInput.None, 0.6f).Part("speedpack_platform_1");
        Assert.InRange(board.Figure.Pictures["glow"].Object.Scale.Y, shortest, longest);
    }

    [Fact]
    public void Boards_slide_over_ground_that_comes_too_near()
    {
        using var run = new TestRun();
        var race = new TestRace(run.Host, "glider", "hills").Hold(RaceInput.Gas, 10);
        Assert.All(race.Parts, part => Assert.Equal(ElementStates.Enabled, part.ElementState));
    }

    [Fact]
    public void An_exhaust_makes_the_wheels_faster_until_it_is_lost()
    {
        using var run = new TestRun();
        var race = new TestRace(run.Host, Carrying("exhaust"), TestGround.Find("flat"));
        var exhaust = race.Part("exhaust_1");
        var wheels = race.Rover.Wheels.Select(wheel => wheel.MainWheel).ToArray();
        var slow = wheels.Select(wheel => wheel.MaxWheelRPM).ToArray();
        race.Hold(RaceInput.Gas, 1);
        var factor = exhaust.GetProperty(RoverPartProperties.Power) / 28;
        Assert.All(wheels.Zip(slow), pair => Assert.Equal(pair.Second * factor, pair.First.MaxWheelRPM, 0.01f));
        exhaust.BringDamageToPart(1000);
        Assert.Equal(slow, wheels.Select(wheel => wheel.MaxWheelRPM));
    }

    [Fact]
    public void A_bomb_burns_down_once_its_time_is_up_and_nothing_stops_that()
    {
        using var run = new TestRun();
        var race = new TestRace(run.Host, Carrying("package_bomb"), TestGround.Find("flat"));
        var bomb = race.Part("package_bomb_1");
        var seconds = (int)bomb.GetProperty(RoverPartProperties.Timer);
        race.Hold(RaceInput.None, 2);
        Assert.Equal(seconds, race.Rover.CargoBombs[0].Timer.CurrentValue.TotalSeconds);
        race.Hold(RaceInput.Gas, 0.1f).Hold(RaceInput.None, seconds - 1);
        Assert.Equal((0, bomb.MaxHealth), (race.Rover.CargoBombs[0].Timer.CurrentValue.TotalSeconds, bomb.Health.CurrentValue));
        race.Hold(RaceInput.None, 5);
        race.Rover.StopBombTimerIfExists();
        race.Hold(RaceInput.None, 3);
        Assert.Equal(bomb.MaxHealth - 2, bomb.Health.CurrentValue);
    }

    [Fact]
    public void A_bomb_without_time_burns_at_once_and_keeps_its_hand()
    {
        using var run = new TestRun();
        Workshop.Tune("package_bomb", RoverPartProperties.Timer, 0);
        var bomb = new TestRace(run.Host, Carrying("package_bomb"), TestGround.Find("flat")).Hold(RaceInput.Gas, 3.5f).Part("package_bomb_1");
        Assert.Equal(bomb.MaxHealth - 1, bomb.Health.CurrentValue);
        Assert.Equal(0, bomb.Figure.Pictures["hand"].Object.Parent!.LocalRotation);
    }

    [Fact]
    public void A_bomb_is_harmless_behind_the_finish()
    {
        using var run = new TestRun();
        var sprint = new TestGround("sprint", [new(-10, 0), new(200, 0)], 40);
        var race = new TestRace(run.Host, Carrying("package_bomb"), sprint).Hold(RaceInput.Gas, 30);
        Assert.Equal(RaceEndReason.Finish, race.End);
        var left = race.Rover.CargoBombs[0].Timer.CurrentValue;
        run.Host.StepSeconds(90);
        Assert.Equal(left, race.Rover.CargoBombs[0].Timer.CurrentValue);
        Assert.Equal(race.Part("package_bomb_1").MaxHealth, race.Part("package_bomb_1").Health.CurrentValue);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_part_shows_its_extra_once_the_player_has_it(bool hasExtra)
    {
        using var run = new TestRun();
        Workshop.Stock();
        CoreData.BasicUserProgress = new(new() { rover_parts = [new() { ID = "part_terra_cockpit_basic", extra = hasExtra }] });
        var race = new TestRace(run.Host, Carrying("exhaust"), TestGround.Find("flat"));
        Assert.Equal(hasExtra, race.Part("terra_cockpit_basic_1").Figure.Pictures["extra"].Object.Active);
    }

    static IReadOnlyList<RoverDataModelElement> Carrying(string id) => TestDesign.Of(
        ("terra_wheel_basic", -1.5f, -2), ("terra_wheel_basic", 1.5f, -2), ("sand_frame_3x1", -0.5f, -1), ("terra_frame_1x1", 1.5f, -1),
        ("terra_battery_basic", -1.5f, 0), ("terra_cockpit_basic", 0, 0.5f), (id, 1.5f, 0));
}
