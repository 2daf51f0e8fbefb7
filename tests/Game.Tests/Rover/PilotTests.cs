using System.Numerics;
using Dunetrekka.RaceRunner;
using Newtonsoft.Json;

namespace Dunetrekka.Game.Tests.Rover;

public class PilotTests
{
    [Fact]
    public void A_rover_on_its_back_has_lost_and_its_driver_stays_in_his_seat()
    {
        using var run = new TestRun();
        var race = new TestRace(run.Host, "hopper", "slope40").Hold(RaceInput.Gas, 10);
        Assert.Equal(RaceEndReason.PilotDown, race.End);

        var seat = race.Rover.PilotController.Object;
        var head = HeadOf(race);
        run.Host.StepSeconds(1);
        Assert.InRange(Vector2.Distance(seat.Position, head.Position), 0, 1);
    }

    [Fact]
    public void A_cockpit_that_breaks_throws_its_driver_out()
    {
        using var run = new TestRun();
        var race = new TestRace(run.Host, "first", "flat").Hold(RaceInput.Gas, 1);
        var start = HeadOf(race).Position.Y;
        race.Part("terra_cockpit_basic_1").BringDamageToPart(1000);
        for (var i = 0; i < 30; i++) run.Host.Step();
        Assert.InRange(HeadOf(race).Position.Y - start, 1.5f, 5);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void He_sees_stars_for_a_second_unless_the_race_had_ended_without_fuel(bool isFuelEmpty)
    {
        using var run = new TestRun();
        var pilot = new TestRace(run.Host, "first", "flat").Hold(RaceInput.Gas, 0.2f).Rover.PilotController;
        if (isFuelEmpty) GameModeManager.Instance.SetGameState(GameModeState.FUEL_EMPTY);
        pilot.MakeHit(RaceEndReason.PilotDown);
        var star = pilot.HeadbangStarsParticles!.Object.Find("star")!;
        run.Host.StepSeconds(0.8f);
        Assert.True(star.LocalScale.X > 0.5f);
        run.Host.StepSeconds(3);
        Assert.Equal(isFuelEmpty, star.LocalScale.X > 0);
    }

    [Fact]
    public void A_pilot_who_is_switched_on_again_can_be_hit_again()
    {
        using var run = new TestRun();
        var pilot = new TestRace(run.Host, "first", "flat").Hold(RaceInput.Gas, 0.2f).Rover.PilotController;
        pilot.MakeHit(RaceEndReason.CriticalAltitudeDown);
        pilot.MakeHit(RaceEndReason.PilotDown);
        Assert.Null(pilot.HeadbangStarsParticles);

        RoverBuilder.Instance.TurnOffElements();
        RoverBuilder.Instance.TurnOnElements();
        pilot.MakeHit(RaceEndReason.PilotDown);
        Assert.NotNull(pilot.HeadbangStarsParticles);
    }

    [Fact]
    public void Splinters_from_below_the_cockpit_do_not_get_at_him_through_its_floor()
    {
        using var run = new TestRun();
        var race = new TestRace(run.Host, "crawler", "flat").Hold(RaceInput.Gas, 0.7f);
        race.Part("sand_frame_3x1_2").BringDamageToPart(1000);
        Assert.Null(race.Hold(RaceInput.Gas, 1.5f).End);
    }

    [Fact]
    public void He_leans_back_with_the_throttle_and_pulls_the_wheel_while_there_is_energy()
    {
        using var run = new TestRun();
        var race = new TestRace(run.Host, "first", "flat").Hold(RaceInput.None, 1);
        var pilot = race.Rover.PilotController;
        var wheel = pilot.Object.Find("rudder")!;
        var (upright, straight) = (pilot.Angle, wheel.LocalRotation);

        race.Hold(RaceInput.Gas, 1.5f);
        Assert.InRange(pilot.Angle - upright, 2, 15);
        Assert.InRange(Angle.Between(straight, wheel.LocalRotation), -30, -12);

        race.Rover.RealEnergy.Value = 0;
        race.Hold(RaceInput.Gas, 1);
        Assert.InRange(pilot.Angle - upright, 2, 15);
        Assert.InRange(Angle.Between(straight, wheel.LocalRotation), -8, 8);
    }

    [Theory]
    [InlineData(6, RaceEndReason.CriticalAltitudeUp)]
    [InlineData(-6, RaceEndReason.CriticalAltitudeDown)]
    public void No_roof_saves_a_head_under_water(float poolsMiddle, RaceEndReason reason)
    {
        using var run = new TestRun();
        var race = new TestRace(run.Host, "first", "flat").Hold(RaceInput.None, 0.5f);
        race.Rover.PilotController.PilotIgnoreCollisions = true;

        var head = HeadOf(race).Position;
        var pool = run.Create("Pool");
        pool.Layer = LayerPresets.Water;
        pool.Position = head + new Vector2(0, poolsMiddle);
        pool.Add(new BoxCollider { IsTrigger = true, Size = new(20, 12.2f) });
        Assert.Equal(reason, race.Hold(RaceInput.None, 0.5f).End);
    }

    [Fact]
    public void He_wears_what_the_player_chose_until_somebody_else_dresses_him()
    {
        using var run = new TestRun();
        AssetLoader.LoadDataItemAssets("catalogue/skins.json", SkinsManager.Instance);
        var progress = CoreData.BasicUserProgress = new(new() { active_pilot_skin = ["yeti_helm"] });
        var pilot = new TestRace(run.Host, "first", "flat").Rover.PilotController.Object;
        var skinner = pilot.Get<PilotSkinner>()!;
        Assert.Equal("skins/yeti#head", Picture("head"));

        progress.PilotSkin.Value = new Dictionary<SkinPartClothes, string> { [SkinPartClothes.Pants] = "santa_pants" };
        Assert.Equal(("skins/yeti#head", "skins/santa#hips"), (Picture("head"), Picture("hips")));

        skinner.DisableAutoSkinUpdate();
        progress.PilotSkin.Value = new Dictionary<SkinPartClothes, string> { [SkinPartClothes.Helm] = "cowboy_helm" };
        Assert.Equal("skins/yeti#head", Picture("head"));

        // A brim behind the head takes the place of the one before, and leaves with it.
        var hat = JsonConvert.DeserializeObject<RoverPilotSkinDataItem>("""
            { "details": [{ "body": "Head", "picture": "skins/miner#hat", "offset": { "x": 0, "y": 12 } }] }
            """)!;
        skinner.ApplySkin(hat);
        skinner.ApplySkin(hat);
        run.Host.Step();
        var head = PictureOf("head");
        var brim = Assert.Single(pilot.GetAllBelow<SpriteRenderer>(), one => one.Sprite?.Name == "skins/miner#hat");
        Assert.Equal((head.SortingOrder - 1, 0.12f), (brim.SortingOrder, brim.Object.LocalPosition.Y));
        skinner.UpdateSkin(["cowboy_helm"]);
        run.Host.Step();
        Assert.DoesNotContain(pilot.GetAllBelow<SpriteRenderer>(), one => one.Sprite?.Name == "skins/miner#hat");

        SpriteRenderer PictureOf(string body) => pilot.Find($"{body}/Picture")!.Get<SpriteRenderer>()!;
        string Picture(string body) => PictureOf(body).Sprite!.Name;
    }

    static SceneObject HeadOf(TestRace race) => race.Rover.PilotController.Object.Find("head")!;
}
