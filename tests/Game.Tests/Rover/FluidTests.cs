using System.Numerics;
using Dunetrekka.Contract;
using Dunetrekka.RaceRunner;

namespace Dunetrekka.Game.Tests.Rover;

public class FluidTests
{
    [Theory]
    [InlineData(BiomeType.Terra, "mud", false)]
    [InlineData(BiomeType.Acid, "acid", true)]
    public void Pools_slow_a_rover_down_and_are_thrown_up_by_its_wheels_and_only_acid_hurts(BiomeType planet, string material, bool hurts)
    {
        using var run = new TestRun();
        TrackController.Instance.Biome = planet;
        var race = new TestRace(run.Host, "first", "pools");
        var wheel = race.Rover.Wheels[0].MainWheel.WheelComponent;
        while (race.Rover.RealMileage.Value < 99 && race.End is null) race.Hold(RaceInput.Gas, 0.1f);
        Assert.InRange(race.Rover.RealSpeedGlobal.Value, 10, 30);
        Assert.Equal(GroundSurface.Swamp, wheel.CollisionSurface.Value);
        Assert.Contains(Particles(), system => system.Object.Name == material && system.Particles.Length > 0);
        Assert.Equal(hurts, race.Part("terra_frame_1x1_1").Get<RoverPartDirtFX>()!.AcidPower > 0);

        Assert.Equal(RaceEndReason.Finish, race.Hold(RaceInput.Gas, 10).End);
        Assert.Equal(GroundSurface.Grass, wheel.CollisionSurface.Value);
        Assert.Equal(hurts, race.Parts.Any(part => part.HPPercent < 1));
    }

    [Fact]
    public void Acid_takes_a_point_of_health_twice_a_second_from_what_is_in_it_until_that_breaks()
    {
        using var run = new TestRun();
        var race = Wade(run, BiomeType.Acid).Hold(RaceInput.None, 2.3f);
        var (wheel, frame) = (race.Part("terra_wheel_basic_1"), race.Part("terra_frame_1x1_1"));
        Assert.Equal((4, 0), (wheel.MaxHealth - wheel.Health.CurrentValue, frame.MaxHealth - frame.Health.CurrentValue));

        race.Hold(RaceInput.None, 9);
        Assert.Equal(ElementStates.Broken, wheel.ElementState);
    }

    [Theory]
    [InlineData("cave_wheel_sturdy", 0.5f, -2)]
    [InlineData("acid_cockpit", 0, -2.5f)]
    [InlineData("ice_cockpit", 0, -2.5f)]
    public void Acid_doesnt_eat_a_part_whose_lost_fender_or_roof_lies_in_it(string id, float x, float y)
    {
        using var run = new TestRun();
        TrackController.Instance.Biome = BiomeType.Acid;
        var design = TestDesign.Of(id.EndsWith("cockpit") ? [(id, x, y)] : [(id, x, y), ("terra_cockpit_basic", 0, -0.5f)]);
        Vector2[] basin = [new(-10, 2), new(30, 2), new(32, 0), new(60, 0), new(62, 2)];
        var race = new TestRace(run.Host, design, new("basin", basin, 200) { Pools = [new(45, 1)] }).Hold(RaceInput.None, 1);
        var part = race.Part(id + "_1");
        part.BringDamageToPart(part.MaxHealth * 0.5f);
        part.Get<RoofedCockpitSpecialPhysics>()?.SetDisabledState();
        part.Get<RoverPartIceCockpitSpecialPhysics>()?.ExplodeBrokenParts();
        race.Hold(RaceInput.None, 1);

        var health = part.Health.CurrentValue;
        var pieces = RoverBuilder.Instance.Object.GetAllBelow<BrokenPartDestroyer>().ConvertAll(piece => piece.Object);
        if (part.Figure.Bodies.TryGetValue("fender", out var fender)) pieces.Add(fender);
        Assert.NotEmpty(pieces);
        foreach (var piece in pieces) piece.Position = new(45, 0.5f);
        race.Hold(RaceInput.None, 3);
        Assert.Equal(health, part.Health.CurrentValue);
    }

    [Fact]
    public void Quicksand_sucks_at_a_rover_that_stands_and_carries_the_wheels_of_one_that_drives()
    {
        using var run = new TestRun();
        var race = Wade(run, BiomeType.Sand).Hold(RaceInput.None, 3);
        var wheel = race.Part("terra_wheel_basic_1");
        var pool = App.Scenes.FindAll<FluidObject>().Single();
        Assert.Equal(-100, wheel.CurrentSinkFactor, 2f);
        Assert.Equal(Fluid.Quicksand.GoUnderMax, pool.Get<BuoyancyEffector>()!.FlowMagnitude);
        Assert.Equal(0, race.Part("terra_frame_1x1_1").CurrentSinkFactor);

        race.Hold(RaceInput.Gas, 4);
        Assert.InRange(wheel.CurrentSinkFactor, 90, 100);
    }

    [Fact]
    public void Nothing_of_a_pool_climbs_its_upright_walls()
    {
        using var run = new TestRun(Race.TrackTests.Begin);
        const float Surface = -2, HighestWave = 0.3f;
        var ground = run.Create("Ground");
        FluidObject.Fill(ground, new([new(0, 0), new(0, -4), new(9.7f, -4), new(9.7f, 0)]), new(5, Surface), Fluid.Water);
        Assert.All(ground.GetAllBelow<MeshRenderer>(), mesh => Assert.InRange(mesh.WorldBounds.Max.Y, -4, Surface + HighestWave));
    }

    [Fact]
    public void The_pilot_drowns_in_a_lake_and_the_next_rover_starts_clean()
    {
        using var run = new TestRun();
        var race = new TestRace(run.Host, "first", "lake").Hold(RaceInput.Gas, 10);
        Assert.Equal(RaceEndReason.CriticalAltitudeDown, race.End);
        var masks = RoverBuilder.Instance.Object.GetAllBelow<Camera>().ConvertAll(camera => camera.Target!);
        Assert.NotEmpty(masks);

        App.Scenes.FindAll<TestDrive>().Single().Restart();
        run.Host.StepSeconds(1);
        Assert.All(masks, mask => Assert.True(mask.IsDisposed));
        Assert.Empty(RoverBuilder.Instance.Object.GetAllBelow<Camera>());
        Assert.Equal(0, App.Scenes.FindAll<BuoyancyEffector>().Single().FlowMagnitude);
    }

    /// <summary>The first rover, up to its axles in a long pool.</summary>
    static TestRace Wade(TestRun run, BiomeType planet)
    {
        TrackController.Instance.Biome = planet;
        Vector2[] basin = [new(-10, 2), new(-8, 0), new(100, 0), new(102, 2)];
        return new(run.Host, RoverDesigns.Load("first"), new("basin", basin, 200) { Pools = [new(0, 0.5f)] });
    }

    static List<ParticleSystem> Particles() => RoverBuilder.Instance.Object.GetAllBelow<ParticleSystem>();
}
