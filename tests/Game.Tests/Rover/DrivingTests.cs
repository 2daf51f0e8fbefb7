using System.Numerics;
using Dunetrekka.RaceRunner;

namespace Dunetrekka.Game.Tests.Rover;

public class DrivingTests
{
    [Fact]
    public void The_first_rover_comes_to_the_finish_on_throttle_alone_with_all_its_parts_and_rolls_to_a_stop()
    {
        using var run = new TestRun();
        var race = new TestRace(run.Host, "first", "gentle").Hold(RaceInput.Gas, 60);
        Assert.Equal(RaceEndReason.Finish, race.End);
        Assert.All(race.Parts, part => Assert.Equal((ElementStates.Enabled, part.MaxHealth), (part.ElementState, part.Health.CurrentValue)));

        run.Host.StepSeconds(5);
        Assert.Equal(RoverAutopilotMode.None, race.Rover.CurrentAutopilotMode);
        Assert.InRange(race.Rover.MaxMileage.Value, 259, 261);
    }

    [Fact]
    public void A_rover_stands_still_on_a_slope_until_a_button_is_pressed_and_holds_together_while_it_drives()
    {
        using var run = new TestRun();
        var race = new TestRace(run.Host, "first", "hills").Hold(RaceInput.None, 2);
        var places = race.Parts.Select(part => part.Object.Position).ToArray();
        race.Hold(RaceInput.None, 3);
        Assert.All(race.Parts.Zip(places), rest => Assert.Equal(0, Vector2.Distance(rest.First.Object.Position, rest.Second), 4));

        for (var i = 0; i < 20 * 60; i++)
        {
            race.Hold(RaceInput.Gas, HeadlessHost.FrameTime);
            Assert.All(race.Parts.SelectMany(part => part.NearElements.Keys), joint => Assert.Equal(0, Vector2.Distance(
                joint.Object.LocalToWorld(joint.Anchor), joint.ConnectedBody!.Object.LocalToWorld(joint.ConnectedAnchor)), 0.005f));
            Assert.All(race.Parts, part => Assert.Equal(0, Angle.Between(race.Rover.Object.Rotation, part.Object.Rotation), 0.6f));
        }
    }

    [Fact]
    public void Wheels_follow_the_pedals_down_when_they_are_released_and_then_roll_on_for_a_while()
    {
        using var run = new TestRun();
        Workshop.Tune("terra_wheel_basic", RoverPartProperties.MaxSpeed, 40);
        var race = new TestRace(run.Host, "first", "flat").Hold(RaceInput.Gas, 8);
        var top = Speed();
        Assert.Equal(40, top, 0.5f);

        race.Hold(RaceInput.None, 0.6f);
        var rolling = Speed();
        Assert.InRange(rolling, 15, 30);
        race.Hold(RaceInput.None, 2);
        Assert.InRange(Speed(), rolling - 0.7f, rolling + 0.1f);

        // The pedals begin at nothing again, and the wheels with them.
        race.Hold(RaceInput.Gas, 0.2f);
        Assert.True(Speed() < rolling - 2, $"{rolling} became {Speed()}.");

        race.Hold(RaceInput.Brake, 6);
        Assert.Equal(-20, Speed(), 0.5f);

        float Speed() => race.Rover.BlackBoxRigidbody.Velocity.X * 3.6f;
    }

    [Fact]
    public void An_autopilot_that_nobody_knows_is_refused()
    {
        using var run = new TestRun();
        var rover = new TestRace(run.Host, "first", "flat").Rover;
        Assert.Throws<ArgumentOutOfRangeException>("mode", () => rover.SetAutopilotMode((RoverAutopilotMode)2));
        Assert.Equal(RoverAutopilotMode.None, rover.CurrentAutopilotMode);
    }

    [Fact]
    public void Driving_takes_energy_until_the_wheels_roll_by_themselves()
    {
        using var run = new TestRun();
        Workshop.Tune("terra_wheel_basic", RoverPartProperties.Consumption, 1);
        Workshop.Tune("terra_battery_basic", RoverPartProperties.Capacity, 10);
        var race = new TestRace(run.Host, "first", "flat");
        var news = new List<bool>();
        race.Rover.OnFuelEmpty += news.Add;

        // Two wheels take 1 a second each at full throttle, which they reach after 1.25 s.
        race.Hold(RaceInput.Gas, 3);
        Assert.Equal(10 - 2 * (1.25f / 2 + 1.75f), race.Rover.RealEnergy.Value, 0.1f);
        Assert.Empty(news);

        race.Hold(RaceInput.Gas, 5);
        Assert.Equal([true], news);
        var speed = race.Rover.BlackBoxRigidbody.Velocity.X;
        race.Hold(RaceInput.Brake, 1);
        Assert.InRange(race.Rover.BlackBoxRigidbody.Velocity.X, speed - 1, speed);

        race.Rover.Refuel(race.Part("terra_frame_1x1_1").Object);
        Assert.Equal([true, false], news);
        Assert.Equal(10, race.Rover.RealEnergy.Value);
    }

    [Fact]
    public void A_hard_landing_wears_spinning_wheels_and_makes_them_wobble_until_they_are_repaired()
    {
        using var run = new TestRun();
        var race = new TestRace(run.Host, "first", "drop3").Hold(RaceInput.Gas, 6);
        var wheel = race.Part("terra_wheel_basic_2");
        Assert.InRange(wheel.Health.CurrentValue, 5, 18);
        Assert.InRange(wheel.PartJoints["axle"].ConnectedAnchor.X, 0.0005f, 0.03f);
        Assert.Equal(race.Part("terra_frame_1x1_4").MaxHealth, race.Part("terra_frame_1x1_4").Health.CurrentValue);
        wheel.Heal(wheel.MaxHealth);
        Assert.Equal(0, wheel.PartJoints["axle"].ConnectedAnchor.X);
    }
}
