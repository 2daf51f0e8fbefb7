using Dunetrekka.Contract;
using Dunetrekka.RaceRunner;

namespace Dunetrekka.Game.Tests.Rover;

public class LightTests
{
    [Theory]
    [InlineData(BiomeType.Terra, false)]
    [InlineData(BiomeType.Halloween, true)]
    public void The_cockpits_lamp_pulses_and_turns_at_night_until_it_is_lost(BiomeType planet, bool shines)
    {
        using var run = new TestRun();
        TrackController.Instance.Biome = planet;
        var race = new TestRace(run.Host, TestDesign.Of(("terra_cockpit_basic", 0, -1.5f)), TestGround.Find("flat"));
        var cockpit = race.Part("terra_cockpit_basic_1");
        var lights = cockpit.Object.GetAllBelow<Light>();
        Assert.Equal(shines, lights.Count > 0);
        var looks = new HashSet<(float, float)>();
        for (var i = 0; i < 10; i++)
        {
            race.Hold(RaceInput.None, 0.4f);
            looks.Add(lights.Select(light => (MathF.Round(light.Intensity, 1), MathF.Round(light.Object.Rotation))).LastOrDefault());
        }
        Assert.Equal(shines, looks.Count > 5);

        cockpit.BringDamageToPart(1000);
        for (var i = 0; i < 60; i++) run.Host.Step();
        Assert.All(lights, light => Assert.Equal(0, light.Intensity));
        Assert.Equal(0, cockpit.Figure.Pictures["glass"].Color.A);
    }

    [Theory]
    [InlineData(BiomeType.Xmas, false)]
    [InlineData(BiomeType.Cave, true)]
    public void A_crystal_glows_at_night_until_it_is_cut_off(BiomeType planet, bool shines)
    {
        using var run = new TestRun();
        TrackController.Instance.Biome = planet;
        var crystal = new TestRace(run.Host, "crawler", "flat").Part("cave_battery_crystal_1");
        var light = crystal.Object.GetBelow<Light>()!;
        Assert.Equal(shines, light.IsRunning);
        crystal.MakePartDisabled();
        Assert.False(light.IsRunning);
    }

    [Fact]
    public void A_lamps_beam_follows_a_jolt_softly()
    {
        using var run = new TestRun();
        var race = new TestRace(run.Host, TestDesign.Of(("terra_cockpit_basic", 0, -1.5f), ("cave_lamp", 1.5f, -2)), TestGround.Find("flat"));
        var beam = race.Part("cave_lamp_1").Object.GetAllBelow<Light>().Single(light => light.Spread < 360).Object;
        App.Physics.Gravity = default;
        RoverBuilder.Instance.Object.Position = new(5, 10);
        RoverBuilder.Instance.Object.Rotation = -40;
        run.Host.Step();
        Assert.InRange(Angle.Between(0, beam.Rotation), -10, -3);
        run.Host.StepSeconds(1);
        Assert.Equal(-40, Angle.Between(0, beam.Rotation), 1f);
    }

    [Fact]
    public void A_lamp_that_is_hit_flickers_for_a_second_and_a_broken_one_is_dark()
    {
        using var run = new TestRun();
        var race = new TestRace(run.Host, TestDesign.Of(("terra_cockpit_basic", 0, -1.5f), ("cave_lamp", 1.5f, -2)), TestGround.Find("flat"));
        var lamp = race.Part("cave_lamp_1");
        var lights = lamp.Object.GetAllBelow<Light>();
        Assert.Equal(1, Brightnesses());
        lamp.BringDamageToPart(1);
        Assert.InRange(Brightnesses(), 10, 20);
        race.Hold(RaceInput.None, 1);
        Assert.Equal(1, Brightnesses());
        lamp.BringDamageToPart(1000);
        Assert.All(lights, light => Assert.False(light.IsRunning));

        int Brightnesses()
        {
            var seen = new HashSet<float>();
            for (var i = 0; i < 20; i++)
            {
                run.Host.Step();
                seen.Add(lights[0].Intensity);
            }
            return seen.Count;
        }
    }
}
