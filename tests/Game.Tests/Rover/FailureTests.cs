using System.Numerics;
using Dunetrekka.Contract;
using Dunetrekka.RaceRunner;
using static Dunetrekka.Game.RaceEndReason;

namespace Dunetrekka.Game.Tests.Rover;

public class FailureTests
{
    static readonly (string, float, float)[] noseHeavy =
    [
        ("terra_wheel_basic", -1.5f, -2), ("terra_wheel_basic", 1.5f, -2), ("sand_frame_3x1", -0.5f, -1), ("terra_frame_1x1", 1.5f, -1),
        ("terra_cockpit_basic", 0, 0.5f), ("terra_battery_basic", 1.5f, 0), ("package_small", 1.5f, 1),
    ];

    static readonly (string, float, float)[] tailHeavy =
    [
        ("sand_wheel_paddle", -1, -2), ("sand_wheel_paddle", 1, -2), ("sand_frame_3x1", 0, -1),
        ("terra_cockpit_basic", 0.5f, 0.5f), ("terra_battery_basic", -1, 0), ("package_tall", -2, 0),
    ];

    /// <summary>A plank on wheels at its ends.</summary>
    static readonly (string, float, float)[] plank =
    [
        ("terra_wheel_basic", -2.5f, -2), ("terra_wheel_basic", 2.5f, -2), ("sand_frame_3x1", -1.5f, -1), ("sand_frame_3x1", 1.5f, -1),
        ("terra_cockpit_basic", 0, 0.5f), ("terra_battery_basic", -1.5f, 0), ("package_small", 1.5f, 0),
    ];

    /// <summary>Some of it hangs loose, far from the rest.</summary>
    static readonly (string, float, float)[] untidy = [.. noseHeavy, ("terra_wheel_basic", -4.5f, 2), ("terra_gyroscope_basic", -4.5f, 1)];

    [Theory]
    [InlineData("glider", "wall", BiomeType.Terra, MissingCargoOrPackage, FailCause.Obstacle)]
    [InlineData("hopper", "slope40", BiomeType.Terra, PilotDown, FailCause.WrongPedal)]
    [InlineData(nameof(tailHeavy), "slope40", BiomeType.Terra, PilotDown, FailCause.Backflip)]
    [InlineData(nameof(noseHeavy), "drop6", BiomeType.Terra, MissingCargoOrPackage, FailCause.Nosedive)]
    [InlineData(nameof(untidy), "drop6", BiomeType.Terra, MissingCargoOrPackage, FailCause.Nosedive)]
    [InlineData("first", "lake", BiomeType.Terra, CriticalAltitudeDown, FailCause.Mire)]
    [InlineData("first", "lake", BiomeType.Ice, CriticalAltitudeDown, FailCause.DeepWater)]
    [InlineData("first", "wall", BiomeType.Terra, null, FailCause.Stuck)]
    [InlineData("first", "flat", BiomeType.Terra, null, FailCause.Unknown)]
    public void A_rover_knows_what_stopped_it(string design, string ground, BiomeType planet, RaceEndReason? end, FailCause cause)
    {
        using var run = new TestRun();
        TrackController.Instance.Biome = planet;
        var rover = design switch
        {
            nameof(noseHeavy) => TestDesign.Of(noseHeavy),
            nameof(tailHeavy) => TestDesign.Of(tailHeavy),
            nameof(untidy) => TestDesign.Of(untidy),
            _ => RoverDesigns.Load(design),
        };
        var race = new TestRace(run.Host, rover, TestGround.Find(ground)).Hold(RaceInput.Gas, 10);
        Assert.Equal((end, cause), (race.End, race.Rover.CauseOf(end ?? PilotGaveUp)));
    }

    [Theory]
    [InlineData("l1_m6", Trial.Recipe, nameof(PilotDown), FailCause.Geyser)]
    [InlineData("l1_m8", Trial.Recipe, nameof(FuelEmpty), FailCause.WrongPedal)]
    [InlineData("l2_m5", Trial.Newcomer, nameof(FuelEmpty), FailCause.NoGrip)]
    [InlineData("l3_m1", Trial.Newcomer, "Stuck", FailCause.RocketTornOff)]
    [InlineData("l3_m6", Trial.Newcomer, "Stuck", FailCause.Wall)]
    [InlineData("l4_m6", Trial.Throttle, nameof(CriticalAltitudeDown), FailCause.Gap)]
    [InlineData("l4_m6", Trial.Recipe, nameof(CriticalAltitudeDown), FailCause.RocketTornOff)]
    [InlineData("l5_m8", Trial.Throttle, nameof(CriticalAltitudeDown), FailCause.DeepWater)]
    [InlineData("l6_m3", Trial.Recipe, nameof(PilotDown), FailCause.Geyser)]
    public void What_went_wrong_first_counts_more_than_what_ended_the_race(string mission, Trial trial, string end, FailCause cause)
    {
        var result = Bench.Run(host => MissionRace.Start(Solution.Load(mission).Attempt(trial)).Finish(host));
        Assert.Equal((end, cause), (result.End, result.Cause));
    }

    [Theory]
    [InlineData(false, FailCause.NoGrip)]
    [InlineData(true, FailCause.RocketTornOff)]
    public void Whoever_slides_back_lacks_grip_or_a_rocket(bool hadRocket, FailCause cause)
    {
        using var run = new TestRun();
        var top = new Vector2(12, 0) + 60 * Angle.Direction(37);
        var rover = TestDesign.Of([.. noseHeavy, ("terra_turbine_basic", -2.5f, -1)]);
        var race = new TestRace(run.Host, hadRocket ? rover : RoverDesigns.Load("first"), new("ramp", [new(-8, 8), new(-8, 0), new(12, 0), top], top.X));
        if (hadRocket) race.Hold(RaceInput.None, 0.1f).Part("terra_turbine_basic_1").BringDamageToPart(1000);
        race.Hold(RaceInput.Gas, 10);
        Assert.Equal((null, cause), (race.End, race.Rover.CauseOf(PilotGaveUp)));
    }

    [Theory]
    [InlineData(false, FailCause.LowRock)]
    [InlineData(true, FailCause.FallingThing)]
    public void The_pilot_is_hit_by_rock_that_hangs_low_or_comes_down(bool falls, FailCause cause)
    {
        using var run = new TestRun();
        var race = new TestRace(run.Host, "first", "flat").Hold(RaceInput.None, 0.5f);
        var rock = run.Create("Rock");
        rock.Layer = LayerPresets.TerrainDirt;
        rock.Position = race.Rover.PilotController.Object.Find("head")!.Position + new Vector2(0, 1.5f);
        if (falls) rock.Add(new Body { Mass = 10 });
        rock.Add(new BoxCollider { Size = new(1, 1) });
        if (!falls) App.Physics.Gravity = -App.Physics.Gravity;
        race.Hold(RaceInput.Gas, 2);
        Assert.Equal((PilotDown, cause), (race.End, race.Rover.CauseOf(PilotDown)));
    }

    [Fact]
    public void A_wheel_lost_on_the_road_counts_more_than_the_fall_after_it()
    {
        using var run = new TestRun();
        var race = new TestRace(run.Host, TestDesign.Of(noseHeavy), TestGround.Find("drop6"));
        const float Edge = 30;
        while (race.Rover.CockpitPosition.Value.X < Edge) race.Hold(RaceInput.Gas, 0.1f);
        race.Part("terra_wheel_basic_1").BringDamageToPart(1000);
        race.Hold(RaceInput.Gas, 5);
        Assert.Equal(FailCause.WheelTornOff, race.Rover.CauseOf(race.End!.Value));
    }

    [Theory, InlineData(0), InlineData(3)]
    public void Whoever_gives_up_at_a_wall_of_ice_or_on_the_run_up_hears_how_it_breaks(float secondsBack)
    {
        using var run = new TestRun();
        var race = new TestRace(run.Host, "first", "flat");
        var wall = run.Create("Wall");
        wall.Position = new(14, 0);
        wall.Add(new RoverTrackObstacle { MaxHealth = 1000 });
        race.Hold(RaceInput.Gas, 4).Hold(RaceInput.Brake, secondsBack);
        Assert.Equal(FailCause.Wall, race.Rover.CauseOf(PilotGaveUp));
    }

    [Fact]
    public void Whoever_is_too_tall_for_a_gate_hears_of_low_rock()
    {
        using var run = new TestRun();
        var race = new TestRace(run.Host, TestDesign.Of(
            ("terra_wheel_basic", -1.5f, -2), ("terra_wheel_basic", 1.5f, -2), ("sand_frame_3x1", -0.5f, -1), ("terra_frame_1x1", 1.5f, -1),
            ("terra_cockpit_basic", -1, 0.5f), ("terra_battery_basic", 0.5f, 0), ("terra_frame_1x1", 1.5f, 0), ("terra_frame_1x1", 1.5f, 1)),
            TestGround.Find("flat"));
        run.Create("Gate").Add(Rock.Ceiling(Planet.Load("terra"), [new(14, 2.5f), new(40, 2.5f)], null));
        race.Hold(RaceInput.Gas, 6);
        Assert.Equal(FailCause.LowRock, race.Rover.CauseOf(PilotGaveUp));
    }

    [Fact]
    public void Whoever_is_slower_than_a_falling_floor_does_not_read_of_jumps()
    {
        using var course = new Race.Course("""{ "kind": "pool", "length": 25, "depth": 4, "fluid": "swamp", "things": [{ "kind": "bridge", "slabs": "wood", "shake": 0.3 }] }""");
        course.Drive(4);
        Assert.Equal(FailCause.Bridge, course.Rover.CauseOf(course.Result ?? PilotGaveUp));
    }

    [Theory]
    [InlineData(1.5f, 4, FailCause.FarRim)]
    [InlineData(3, 7, FailCause.FarRim)]
    [InlineData(14, 10, FailCause.Gap)]
    public void A_wheel_that_sank_into_a_hole_is_no_jump_that_was_too_short(float gap, float speed, FailCause cause)
    {
        using var course = new Race.Course($$"""{ "kind": "gap", "length": {{gap}} }""", () => TestDesign.Of(plank));
        Assert.False(course.Drive(speed, seconds: 25));
        Assert.Equal(cause, course.Rover.CauseOf(course.Result ?? PilotGaveUp));
    }

    [Fact]
    public void Whoever_hangs_on_a_bump_with_the_nose_up_does_not_lack_grip()
    {
        using var course = new Race.Course("""
            { "kind": "points", "points": [[3.2, 2.3], [5.3, 0], [10.0, 0], [13.2, 2.3], [15.3, 0], [20.0, 0], [23.2, 2.3], [25.3, 0], [30.0, 0]] }
            """, () => RoverDesigns.Open(RoverDrawing.Read(
            [". cab - . parcel", "battery - - . parcel", "f1 f1 f1 f1 f1", "wheel . wheel . wheel"])));
        Assert.False(course.Drive(12, seconds: 25));
        Assert.Equal(FailCause.Stuck, course.Rover.CauseOf(course.Result ?? PilotGaveUp));
    }

    [Fact]
    public void A_wheel_that_broke_on_a_wall_was_not_lost_in_a_landing()
    {
        using var run = new TestRun();
        var race = new TestRace(run.Host, "first", "flat").Hold(RaceInput.Gas, 0.1f);
        var wall = run.Create("Wall");
        wall.Position = new(14, 0);
        wall.Add(new RoverTrackObstacle { MaxHealth = 1000 });
        foreach (var wheel in race.Rover.Wheels) wheel.Part.BringDamageToPart(wheel.Part.MaxHealth - 1);
        race.Hold(RaceInput.Gas, 4).Hold(RaceInput.Brake, 5);
        Assert.InRange(race.Rover.RealMileage.Value, 0, 8);
        Assert.Equal(FailCause.Wall, race.Rover.CauseOf(PilotGaveUp));
    }

    [Fact]
    public void Whoever_dissolves_in_acid_died_of_it_whatever_hits_him_in_the_end()
    {
        using var run = new TestRun();
        TrackController.Instance.Biome = BiomeType.Acid;
        Vector2[] basin = [new(-10, 2), new(-8, 0), new(100, 0), new(102, 2)];
        var race = new TestRace(run.Host, RoverDesigns.Load("crawler"), new("basin", basin, 200) { Pools = [new(0, 1)] }).Hold(RaceInput.None, 60);
        Assert.Equal((PilotDown, FailCause.Dissolved), (race.End, race.Rover.CauseOf(PilotDown)));
    }

    [Fact]
    public void Whoever_a_geyser_turns_over_does_not_blame_the_hill()
    {
        using var run = new TestRun(Race.TrackTests.Begin);
        var race = new TestRace(run.Host, "first", "flat").Hold(RaceInput.Gas, 0.1f).Hold(RaceInput.None, 2);
        var nose = race.Rover.BlackBoxRigidbody.Position with { Y = 0 } + new Vector2(2, 0);
        new SceneObject("Geyser", run.Create("Track")) { Position = nose }.Add(new GeyserObst(new() { Width = 2, Kick = 14 }));
        for (var i = 0; i < 60 && race.End is null && MathF.Abs(Angle.Between(0, race.Rover.Tilt.Value)) < 100; i++) race.Hold(RaceInput.None, 0.1f);
        Assert.Equal(FailCause.Geyser, race.Rover.CauseOf(PilotGaveUp));
    }

    [Fact]
    public void Whoever_drowns_above_a_geyser_hears_of_deep_water()
    {
        using var course = new Race.Course("""
            { "kind": "pool", "length": 30, "depth": 2.5, "fluid": "water", "things": [
                { "kind": "geyser", "at": 13, "sleep": 0, "active": 20, "kick": 0, "lift": 10 }] }
            """, () => RoverDesigns.Open(RoverDrawing.Read([". cab - .", "battery - - parcel", "wheel . . wheel"])));
        course.Drive(11);
        Assert.Equal((CriticalAltitudeDown, FailCause.DeepWater), (course.Result, course.Rover.CauseOf(CriticalAltitudeDown)));
    }

    [Theory]
    [InlineData(false, FailCause.CargoTornOff)]
    [InlineData(true, FailCause.Acid)]
    public void Cargo_and_batteries_are_lost_with_the_frame_that_held_them(bool isEaten, FailCause cause)
    {
        using var run = new TestRun();
        var race = new TestRace(run.Host, TestDesign.Of(
            ("terra_cockpit_basic", 0, -1.5f), ("terra_frame_1x1", 1.5f, -2), ("terra_battery_basic", 2.5f, -2), ("package_small", 2.5f, -1)),
            TestGround.Find("flat")).Hold(RaceInput.None, 1);
        if (isEaten) race.Part("terra_frame_1x1_1").BringAcidDamage(100);
        else race.Part("terra_frame_1x1_1").BringDamageToPart(100);
        race.Hold(RaceInput.None, 1);
        Assert.Equal((MissingCargoOrPackage, cause), (race.End, race.Rover.CauseOf(MissingCargoOrPackage)));
        Assert.Equal(isEaten ? FailCause.Dissolved : FailCause.BatteryTornOff, race.Rover.CauseOf(FuelEmpty));
    }
}
