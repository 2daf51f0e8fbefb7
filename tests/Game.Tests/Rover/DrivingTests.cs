using System.Numerics;
using Dunetrekka.RaceRunner;

namespace Dunetrekka.Game.Tests.Rover;

public class DrivingTests
{
    [Theory]
    [InlineData("first", "gentle", 0)]
    [InlineData("crawler", "slope20", 0)]
    [InlineData("hopper", "flat", 0)]
    [InlineData("glider", "flat", 9)]
    [InlineData("icebreaker", "flat", 4)]
    public void A_rover_rolls_out_behind_the_finish_without_a_jolt_and_stands(string design, string ground, int level)
    {
        const float MostLossInAFrame = 3 / 3.6f;
        using var run = new TestRun();
        Workshop.Own(level);
        var race = new TestRace(run.Host, design, ground).Hold(RaceInput.Gas, 8).Hold(RaceInput.Gas | RaceInput.Boost | RaceInput.Nitro, 60);
        Assert.Equal(RaceEndReason.Finish, race.End);

        var finish = race.Rover.MaxMileage.Value;
        var speed = Speed();
        for (var time = 0f; time < 6; time += HeadlessHost.FrameTime)
        {
            run.Host.Step();
            Assert.InRange(Speed(), speed - MostLossInAFrame, float.MaxValue);
            speed = Speed();
        }
        Assert.Equal(RoverAutopilotMode.None, race.Rover.CurrentAutopilotMode);
        Assert.Equal(0, speed, 0.05f);
        Assert.InRange(race.Rover.RealMileage.Value, finish + 5, finish + 25);

        float Speed() => race.Rover.BlackBoxRigidbody.Velocity.Length();
    }

    [Fact]
    public void A_hovering_rover_that_rolled_out_uphill_does_not_slide_back()
    {
        using var run = new TestRun();
        var race = new TestRace(run.Host, RoverDesigns.Load("glider"), new("rise", [new(-8, 8), new(-8, 0), new(15, 0), new(115, 17.6f)], 60))
            .Hold(RaceInput.Gas | RaceInput.Boost, 40);
        Assert.Equal(RaceEndReason.Finish, race.End);
        run.Host.StepSeconds(12);
        Assert.InRange(race.Rover.RealMileage.Value, 65, 85);
    }

    [Fact]
    public void What_is_left_of_a_propellers_spin_does_not_set_off_a_rover_that_came_to_rest()
    {
        using var run = new TestRun();
        var design = TestDesign.Of(("acid_wheel_multi", -1, -2), ("acid_wheel_multi", 1, -2), ("sand_frame_3x1", 0, -1),
            ("terra_cockpit_basic", 0.5f, 0.5f), ("terra_battery_basic", -1, 0), ("acid_propeller", -2, -1), ("acid_propeller", -2, 0));
        var race = new TestRace(run.Host, design, new("sprint", [new(-8, 8), new(-8, 0), new(100, 0)], 7)).Hold(RaceInput.Gas, 10);
        Assert.Equal(RaceEndReason.Finish, race.End);
        Assert.True(run.Host.StepUntil(() => race.Rover.CurrentAutopilotMode == RoverAutopilotMode.None));
        var rest = race.Rover.RealMileage.Value;
        run.Host.StepSeconds(3);
        Assert.Equal(rest, race.Rover.RealMileage.Value, 0.05f);
    }

    [Fact]
    public void The_first_rover_comes_to_the_finish_on_throttle_alone_with_all_its_parts_unhurt()
    {
        using var run = new TestRun();
        var race = new TestRace(run.Host, "first", "gentle").Hold(RaceInput.Gas, 60);
        Assert.Equal(RaceEndReason.Finish, race.End);
        Assert.All(race.Parts, part => Assert.Equal((ElementStates.Enabled, part.MaxHealth), (part.ElementState, part.Health.CurrentValue)));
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
    public void A_rover_rolls_on_without_throttle_and_a_tap_never_slows_it()
    {
        using var run = new TestRun();
        Workshop.Tune("terra_wheel_basic", RoverPartProperties.MaxSpeed, 40);
        var race = new TestRace(run.Host, "first", "flat").Hold(RaceInput.Gas, 8);
        Assert.Equal(40, Speed(), 0.5f);

        race.Hold(RaceInput.None, 5);
        var rolling = Speed();
        Assert.InRange(rolling, 34, 39.9f);
        for (var taps = 0; taps < 5; taps++)
        {
            race.Hold(RaceInput.Gas, 0.1f);
            Assert.InRange(Speed(), rolling - 0.1f, 40.5f);
            rolling = Speed();
            race.Hold(RaceInput.None, 0.1f);
        }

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

        // Two wheels take 1 a second each at full throttle.
        race.Hold(RaceInput.Gas, 3);
        Assert.Equal(10 - 2 * 3, race.Rover.RealEnergy.Value, 0.1f);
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
