using Dunetrekka.RaceRunner;

namespace Dunetrekka.Game.Tests.Rover;

public class DamageEffectsTests
{
    [Fact]
    public void Small_hits_in_quick_succession_show_one_number()
    {
        using var run = new TestRun();
        var race = Start(run);
        var part = race.Part("acid_frame_2x2_1");
        Hit(4, 3, 2);
        Assert.Empty(Numbers());
        race.Hold(RaceInput.None, 0.2f);
        Assert.Equal(["9"], Numbers());
        Hit(12);
        Assert.Equal(["9", "12"], Numbers());
        Hit(6, 5);
        Assert.Equal(["9", "12", "11"], Numbers());
        race.Hold(RaceInput.None, 2);
        Assert.Empty(Numbers());

        void Hit(params int[] speeds) => Array.ForEach(speeds, speed => part.BringDamageToPart(speed));
        List<string> Numbers() => [.. RoverBuilder.Instance.Object.GetAllBelow<DamageText>().Select(text => text.Object.Get<WorldText>()!.Text)];
    }

    [Fact]
    public void A_rover_that_is_hidden_leaves_no_smoke_behind()
    {
        using var run = new TestRun();
        var race = Start(run);
        race.Part("terra_frame_1x1_1").BringDamageToPart(5);
        Assert.NotEmpty(RoverBuilder.Instance.Object.GetAllBelow<ParticleSystem>());

        RoverBuilder.Instance.TurnOffElements();

        Assert.Empty(RoverBuilder.Instance.Object.GetAllBelow<ParticleSystem>());
    }

    [Fact]
    public void A_worn_part_smokes_then_crackles_and_stops_when_it_is_repaired()
    {
        using var run = new TestRun();
        var race = Start(run);
        var part = race.Part("terra_frame_1x1_1");
        Assert.Equal((false, false), Signs());
        part.BringDamageToPart(5);
        Assert.Equal((true, false), Signs());
        part.BringDamageToPart(5);
        Assert.Equal((true, true), Signs());
        part.Heal(1);
        Assert.Equal((true, false), Signs());
        part.Heal(4);
        Assert.Equal((false, false), Signs());
        part.BringDamageToPart(12);
        part.BringDamageToPart(12);
        Assert.Equal((false, false), Signs());

        (bool Smokes, bool Crackles) Signs() => (IsPlaying("wisp#ball", 20), IsPlaying("bolt", 5));

        bool IsPlaying(string picture, float rate) => RoverBuilder.Instance.Object.GetAllBelow<ParticleSystem>()
            .Exists(system => system.IsPlaying && system.Settings.Rate == rate && system.Settings.Sprites[0].Name == "effects/" + picture);
    }

    [Fact]
    public void A_lost_battery_burns_and_acid_fumes_until_the_part_is_broken()
    {
        using var run = new TestRun();
        var battery = new TestRace(run.Host, "first", "flat").Part("terra_battery_basic_1");
        battery.MakePartDisabled();
        battery.OnAcidEnter();
        Assert.Equal(2, Smokes());
        battery.BringDamageToPart(1000);
        battery.OnAcidEnter();
        Assert.Equal(0, Smokes());

        int Smokes() => RoverBuilder.Instance.Object.GetAllBelow<ParticleSystem>()
            .Count(system => system is { IsPlaying: true, Settings.Rate: > 0 });
    }

    /// <summary>A rocket's picture also trembles by itself.</summary>
    [Theory]
    [InlineData("terra_frame_1x1")]
    [InlineData("terra_turbine_basic")]
    public void A_hit_part_flashes_and_shakes_for_a_moment(string id)
    {
        using var run = new TestRun();
        var race = new TestRace(run.Host, TestDesign.Of(("terra_cockpit_basic", 0, -1.5f), (id, -1.5f, -2)), TestGround.Find("flat"));
        var part = race.Hold(RaceInput.None, 0.5f).Part(id + "_1");
        part.BringDamageToPart(1);
        race.Hold(RaceInput.None, 0.08f);
        Assert.All(part.Figure.Pictures.Values, picture => Assert.True(picture.Effects.Flash > 0 && picture.Object.LocalPosition != default));
        part.BringDamageToPart(1);
        race.Hold(RaceInput.None, 0.3f);
        Assert.All(part.Figure.Pictures.Values, picture => Assert.Equal((0f, default), (picture.Effects.Flash, picture.Object.LocalPosition)));
    }

    static TestRace Start(TestRun run) => new TestRace(run.Host, TestDesign.Of(
        ("terra_cockpit_basic", 0, -1.5f), ("terra_frame_1x1", 1.5f, -2), ("acid_frame_2x2", -2, -1.5f)), TestGround.Find("flat")).Hold(RaceInput.None, 0.5f);
}
