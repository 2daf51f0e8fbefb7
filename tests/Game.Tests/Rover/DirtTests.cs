using Dunetrekka.Contract;
using Dunetrekka.RaceRunner;

namespace Dunetrekka.Game.Tests.Rover;

public class DirtTests
{
    [Fact]
    public void Parts_freeze_over_on_ice_within_three_minutes()
    {
        using var run = new TestRun();
        TrackController.Instance.Biome = BiomeType.Ice;
        var race = Start(run);
        race.Hold(RaceInput.None, 90);
        Assert.Equal(0.5f, Look(race).X, 0.01f);
    }

    [Fact]
    public void Parts_are_stained_by_fluids_as_long_as_they_are_in_one_and_by_acid_the_faster_they_fall()
    {
        using var run = new TestRun();
        var race = Start(run);
        var part = race.Part("terra_frame_1x1_1");
        Assert.Null(part.Figure.Pictures.Values.First().Shader);

        var pool = run.Create("Pool");
        pool.Layer = LayerPresets.Water;
        pool.Position = part.Object.Position;
        pool.Add(new BoxCollider { IsTrigger = true, Size = new(0.5f, 0.5f) });
        race.Hold(RaceInput.None, 0.1f);
        var camera = part.Object.GetBelow<Camera>()!;
        Assert.True(camera.IsRunning);
        Assert.Same(camera.Target, part.Figure.Pictures.Values.First().Shader!.Textures[0]);
        pool.Active = false;
        race.Hold(RaceInput.None, 0.1f);
        Assert.False(camera.IsRunning);

        var dirt = part.Get<RoverPartDirtFX>()!;
        foreach (var power in new[] { 0.5f, 1, 1 })
        {
            dirt.AcidPart(part.Object.Position, 7.5f);
            run.Host.Step();
            Assert.Equal(new(0, power, 0, 0), Look(race));
        }
    }

    [Fact]
    public void A_wheel_in_a_puddle_is_stained_on_a_mask_that_turns_with_it()
    {
        using var run = new TestRun();
        var race = new TestRace(run.Host, "first", "flat");
        var puddle = run.Create("Puddle");
        puddle.Layer = LayerPresets.Water;
        puddle.Add(new BoxCollider { IsTrigger = true, Size = new(100, 0.4f) });
        var wheel = race.Hold(RaceInput.Gas, 1).Part("terra_wheel_basic_1");
        var tyre = wheel.Figure.Pictures["wheel"];
        var camera = wheel.Figure.Bodies["wheel"].GetBelow<Camera>()!;
        Assert.True(camera.IsRunning);
        Assert.Same(camera.Target, tyre.Shader!.Textures[0]);
        Assert.Equal(tyre.Object.Rotation, camera.Object.Rotation, 0.01f);
        Assert.Null(race.Part("terra_frame_1x1_1").Figure.Pictures.Values.First().Shader);
    }

    static TestRace Start(TestRun run) =>
        new(run.Host, TestDesign.Of(("terra_cockpit_basic", 0, -1.5f), ("terra_frame_1x1", 1.5f, -2)), TestGround.Find("flat"));

    /// <summary>How much frost and acid lies on a frame, and where.</summary>
    static System.Numerics.Vector4 Look(TestRace race) =>
        race.Part("terra_frame_1x1_1").Figure.Pictures.Values.First().Shader!.Values[3];
}
