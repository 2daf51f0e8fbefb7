using System.Numerics;
using Dunetrekka.RaceRunner;

namespace Dunetrekka.Game.Tests.Rover;

/// <summary>What makes wheels of each kind worth having.</summary>
public class WheelKindsTests
{
    const float Edge = 14;

    static readonly TestGround step = new("step", [new(-10, 0), new(Edge, 0), new(Edge + 0.01f, 0.8f), new(60, 0.8f)], Edge + 8);
    static readonly TestGround descent = new("descent", [new(-10, 0), new(Edge, 0), new(Edge + 80, -30)], 1000);

    [Theory]
    [InlineData("terra_wheel_basic", 1, 1, false, false)]
    [InlineData("sand_wheel_big", 2, 2, true, false)]
    [InlineData("ice_wheel_sticky", 2, 1, false, true)]
    [InlineData("cave_track", 3, 1, true, true)]
    public void Big_wheels_roll_over_steps_and_sticky_ones_climb_slopes_and_caterpillars_do_both(
        string wheel, int width, int height, bool climbsSteps, bool climbsSlopes)
    {
        Assert.Equal((climbsSteps, climbsSlopes), (Arrives(step), Arrives(TestGround.Find("slope40"))));

        bool Arrives(TestGround ground)
        {
            using var run = new TestRun();
            return Race(run, wheel, width, height, ground).Hold(RaceInput.Gas, 40).End == RaceEndReason.Finish;
        }
    }

    [Theory]
    [InlineData("terra_wheel_basic", 1, 1)]
    [InlineData("cave_wheel_sturdy", 1, 1)]
    [InlineData("sand_wheel_big", 2, 2)]
    [InlineData("ice_wheel_sticky", 2, 1)]
    [InlineData("acid_wheel_multi", 2, 1)]
    [InlineData("ice_chainsaw", 2, 1)]
    [InlineData("cave_track", 3, 1)]
    public void A_rover_coasts_freely_above_walking_pace_and_comes_to_rest_below(string wheel, int width, int height)
    {
        using var run = new TestRun();
        var race = Race(run, wheel, width, height, TestGround.Find("flat")).Hold(RaceInput.Gas, 4).Hold(RaceInput.None, 2);
        var cockpit = race.Rover.BlackBoxRigidbody;
        var speed = cockpit.Velocity.X;
        race.Hold(RaceInput.None, 5);
        Assert.True(speed > 2.5f, $"It only has {speed} m/s left.");
        Assert.InRange((speed - cockpit.Velocity.X) / 5, -0.01f, 0.1f);

        foreach (var body in RoverBuilder.Instance.Object.GetAllBelow<Body>())
        {
            body.Velocity /= speed;
            body.AngularVelocity /= speed;
        }
        race.Hold(RaceInput.None, 5);
        Assert.Equal(0, cockpit.Velocity.X, 0.05f);
    }

    [Fact]
    public void The_fastest_wheels_reach_what_their_top_level_with_nitro_and_exhaust_promises()
    {
        using var run = new TestRun();
        Workshop.Own(level: 9);
        var race = new TestRace(run.Host, TestDesign.Of(
            ("acid_wheel_multi", -3, -2), ("acid_wheel_multi", 3, -2), ("terra_frame_2x1", -3, -1), ("terra_frame_2x1", -1, -1),
            ("terra_frame_2x1", 1, -1), ("terra_frame_2x1", 3, -1), ("terra_cockpit_basic", 1, 0.5f), ("terra_battery_basic", 2.5f, 0),
            ("nitro", 3.5f, 0), ("exhaust", -0.5f, 0)), new TestGround("plain", [new(-10, 0), new(3000, 0)], 3000));
        race.Hold(RaceInput.Gas, 6).Hold(RaceInput.Gas | RaceInput.Nitro, 9.5f);
        Assert.Equal(213, race.Rover.BlackBoxRigidbody.Velocity.X * 3.6f, 5f);
    }

    [Fact]
    public void The_rollers_of_a_caterpillar_turn_together_and_obey_at_once_but_run_free_downhill()
    {
        using var run = new TestRun();
        var race = Race(run, "cave_track", 3, 1, descent).Hold(RaceInput.Gas, 8);
        var rollers = WheelsOf(race.Part("cave_track_1")).ToArray();
        Assert.Equal(5, rollers.Length);
        Assert.All(rollers, roller => Assert.Equal(rollers[0].RealRPM, roller.RealRPM, 5f));
        Assert.True(race.Rover.BlackBoxRigidbody.Velocity.Length() * 3.6f > 35, "It should be faster than its motor by now.");

        race.Hold(RaceInput.Brake, 0.1f);
        Assert.True(race.Rover.Wheels[0].CurrentRPM < 0.2f, $"It still turns at {race.Rover.Wheels[0].CurrentRPM}.");
    }

    [Fact]
    public void A_caterpillars_belt_stays_on_its_rollers_and_runs_with_them()
    {
        using var run = new TestRun();
        var race = Race(run, "cave_track", 3, 1, TestGround.Find("bumps")).Hold(RaceInput.Gas, 6);
        RoverBuilder.Instance.DisablePhysics();
        run.Host.StepSeconds(0.1f);
        var part = race.Part("cave_track_1");
        var belt = part.Object.Find("Belt")!.Get<LineRenderer>()!;
        Assert.All(belt.Points, point => Assert.Equal(0.18f, part.Figure.Bodies.Values
            .Where(body => body.Layer == LayerPresets.RoverPhysicWheels).Min(roller => Vector2.Distance(roller.Position, point)), 0.01f));
        Assert.InRange(belt.TextureOffset, -1, -float.Epsilon);
    }

    [Fact]
    public void A_caterpillars_belt_turns_a_roller_that_has_no_motor()
    {
        using var run = new TestRun();
        TestBlueprints.Describe("part_cave_track", """
            {
              "kind": "TrackWheel", "art": "caterpillar", "drive": { "nonDrivenRollers": ["idler"] },
              "bodies": { "idler": { "mass": 1, "layer": "WheelElement" } }, "joints": { "idler": { "kind": "Hinge", "to": "idler" } }
            }
            """);
        var part = Race(run, "cave_track", 3, 1, TestGround.Find("flat")).Hold(RaceInput.Gas, 4).Part("cave_track_1");
        Assert.Equal(1, SpinOf("idler") / SpinOf("wheel"), 0.02f);

        float SpinOf(string body) => part.Figure.Bodies[body].Get<Body>()!.AngularVelocity;
    }

    [Fact]
    public void A_wheel_that_keeps_to_its_description_and_names_no_curve_drives_by_its_own_torque()
    {
        using var run = new TestRun();
        TestBlueprints.Describe("part_terra_wheel_basic", """
            {
              "kind": "Wheel", "art": "wheel_basic", "curves": { "torque": [], "springForce": [], "springDamping": [] },
              "drive": { "disableExternalPropertes": true, "maxWheelMotorTorque": 150, "maxWheelMotorSpeeds": [-50, 100] }
            }
            """);
        var race = Race(run, "terra_wheel_basic", 1, 1, TestGround.Find("flat")).Hold(RaceInput.Gas, 8);
        var wheel = race.Rover.Wheels[0];
        Assert.Equal((50, 150), (wheel.MainWheel.MotorForceCurve.At(0), wheel.MainWheel.MotorForceCurve.At(100)));
        Assert.Equal(100, wheel.MainWheel.WheelComponent.RealRPM, 3f);
        Assert.InRange(wheel.GetSpringRatio(), 10, 90);
        Assert.Equal(race.Rover.MaxEnergy.Value, race.Rover.RealEnergy.Value);
    }

    [Fact]
    public void An_arm_that_is_wrenched_further_than_the_part_can_take_tears_it_off()
    {
        using var run = new TestRun();
        TestBlueprints.Describe("part_sand_wheel_big", """
            { "kind": "BigWheel", "art": "wheel_big", "drive": { "maxAngleAllowable": 0.0001 }, "joints": { "swing": { "limits": [-12, 0] } } }
            """);
        var race = Race(run, "sand_wheel_big", 2, 2, TestGround.Find("flat")).Hold(RaceInput.None, 1);
        var part = race.Part("sand_wheel_big_1");
        Assert.Equal((ElementStates.Broken, part.MaxHealth), (part.ElementState, part.Health.CurrentValue));
        Assert.DoesNotContain(race.Parts, other => other.NearElements.ContainsValue(part));
    }

    [Fact]
    public void The_small_rollers_of_a_bundle_turn_with_the_large_one_and_are_gone_with_the_part()
    {
        using var run = new TestRun();
        var race = Race(run, "acid_wheel_multi", 2, 1, TestGround.Find("flat")).Hold(RaceInput.Gas, 3);
        var part = race.Part("acid_wheel_multi_1");
        Assert.All(WheelsOf(part), wheel => Assert.Equal(50 / 3.6f, wheel.RimSpeed, 0.2f));

        part.BringDamageToPart(100);
        Assert.Equal(["wheel"], WheelsOf(part).Select(wheel => wheel.Object).Where(wheel => wheel.ActiveInTree).Select(wheel => wheel.Name));
    }

    [Fact]
    public void A_chainsaw_cuts_what_it_touches_and_pushes_like_any_wheel_of_its_power()
    {
        using var run = new TestRun();
        Workshop.Tune("ice_chainsaw", RoverPartProperties.Power, 1);
        // The front one sticks out, or the frame above would meet the wall first.
        var race = new TestRace(run.Host, TestDesign.Of(
            ("ice_chainsaw", -0.5f, -2), ("ice_chainsaw", 1.5f, -2), ("sand_frame_3x1", 0, -1), ("terra_cockpit_basic", 0.5f, 0.5f),
            ("terra_battery_basic", -1, 0)), TestGround.Find("flat")).Hold(RaceInput.None, 1);
        Assert.Equal(130 / 6f * 0.43f, race.Rover.Wheels[0].MainWheel.MotorForceCurve.At(0), 0.01f);

        var wall = App.Scenes.Active.Create("Wall");
        wall.Position = WheelsOf(race.Part("ice_chainsaw_2")).Last().Object.Position + new Vector2(0.43f + RoverTrackObstacle.Width / 2, -1);
        var obstacle = wall.Add<RoverTrackObstacle>();
        var whole = obstacle.Health;
        race.Hold(RaceInput.Gas, 0.3f);
        Assert.NotEqual(whole, obstacle.Health);
        var health = obstacle.Health;
        race.Hold(RaceInput.Gas, 0.1f);
        // Five steps of 15 thousandths of its power, against a wall that takes ten times that.
        Assert.Equal(health - 5 * 0.015f * 10, obstacle.Health, 0.001f);
    }

    [Theory]
    [InlineData("terra_frame_1x1", false)]
    [InlineData("sand_damper", true)]
    public void Dampers_swallow_a_landing(string between, bool isSoft)
    {
        using var run = new TestRun();
        var race = new TestRace(run.Host, TestDesign.Of(
            ("terra_wheel_basic", -1.5f, -2), ("terra_wheel_basic", 1.5f, -2), (between, -1.5f, -1), (between, 1.5f, -1),
            ("terra_frame_2x1", -1, 0), ("terra_frame_2x1", 1, 0), ("terra_cockpit_basic", 0, 1.5f), ("terra_battery_basic", -1.5f, 1)),
            TestGround.Find("drop3")).Hold(RaceInput.None, 2);
        var hardest = 0f;
        for (var before = race.Rover.BlackBoxRigidbody.Velocity; race.Rows[^1].Place.X < 60; before = race.Rover.BlackBoxRigidbody.Velocity)
        {
            race.Hold(RaceInput.Gas, HeadlessHost.FrameTime);
            hardest = MathF.Max(hardest, Vector2.Distance(before, race.Rover.BlackBoxRigidbody.Velocity));
        }
        Assert.Equal(isSoft, hardest < 3);
        Assert.Equal(isSoft, race.Parts.All(part => part.Health.CurrentValue == part.MaxHealth));
    }

    [Fact]
    public void Wheels_throw_up_the_ground_behind_them_and_nothing_in_the_air()
    {
        using var run = new TestRun();
        var race = Race(run, "terra_wheel_basic", 1, 1, TestGround.Find("drop6"));
        var (rear, front) = (race.Part("terra_wheel_basic_1").Object, race.Part("terra_wheel_basic_2").Object);
        race.Hold(RaceInput.Gas, 2);
        Assert.Empty(Dust());

        App.Scenes.FindAll<ChainCollider>().Single().Material = new("sand");
        race.Hold(RaceInput.Gas, 1);
        Assert.NotEmpty(Dust());
        Assert.All(Dust(), particle => Assert.True(particle.Position.X < front.Position.X + 0.2f && particle.Velocity.X < 0));

        while (rear.Position.X < 31) race.Hold(RaceInput.Gas, HeadlessHost.FrameTime);
        race.Hold(RaceInput.Gas, 0.3f);
        Assert.DoesNotContain(Dust(), particle => particle.Age < 0.25f);

        Particle[] Dust() =>
        [
            .. from system in RoverBuilder.Instance.Object.GetAllBelow<ParticleSystem>()
               where system.Object.Name == "sand"
               from particle in system.Particles.ToArray()
               select particle,
        ];
    }

    [Fact]
    public void A_worn_mudguard_strikes_sparks_on_its_wheel_and_then_falls_off()
    {
        using var run = new TestRun();
        Workshop.Tune("cave_wheel_sturdy", RoverPartProperties.Health, 10);
        var race = Race(run, "cave_wheel_sturdy", 1, 1, TestGround.Find("flat")).Hold(RaceInput.Gas, 3);
        var part = race.Part("cave_wheel_sturdy_1");
        var fender = part.Figure.Bodies["fender"];
        Assert.Empty(Sparks());

        part.BringDamageToPart(2);
        race.Hold(RaceInput.Gas, 1);
        Assert.NotEmpty(Sparks());

        part.BringDamageToPart(2);
        race.Hold(RaceInput.Gas, 1);
        Assert.True(Vector2.Distance(fender.Position, part.Object.Position) > 1);

        Particle[] Sparks() => fender.GetBelow<ParticleSystem>()!.Particles.ToArray();
    }

    /// <summary>A long rover on two of the wheels.</summary>
    static TestRace Race(TestRun run, string wheel, int width, int height, TestGround ground)
    {
        var (x, y) = (3 - width / 2f, height - 2.5f);
        return new(run.Host, TestDesign.Of(
            (wheel, -x, y - height / 2f), (wheel, x, y - height / 2f), ("sand_frame_3x1", -1.5f, y + 0.5f), ("sand_frame_3x1", 1.5f, y + 0.5f),
            ("terra_cockpit_basic", 0, y + 2), ("terra_battery_basic", -1.5f, y + 1.5f), ("package_small", 1.5f, y + 1.5f)), ground);
    }

    static IEnumerable<RoverPartWheelComponentPhysics> WheelsOf(RoverPhysicsElement part) =>
        part.Figure.Bodies.Values.Select(body => body.Get<RoverPartWheelComponentPhysics>()).OfType<RoverPartWheelComponentPhysics>();
}
