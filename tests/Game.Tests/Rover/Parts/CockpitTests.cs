using System.Numerics;
using Dunetrekka.RaceRunner;

namespace Dunetrekka.Game.Tests.Rover;

public class CockpitTests
{
    [Fact]
    public void The_acid_cockpits_roof_takes_three_hits_and_throws_back_what_hits_it()
    {
        using var run = new TestRun();
        var race = new TestRace(run.Host, TestDesign.Of(("acid_cockpit", 0, -1.5f)), TestGround.Find("flat")).Hold(RaceInput.None, 0.5f);
        var cockpit = race.Part("acid_cockpit_1");
        var roof = cockpit.Get<RoverPartAcidCockpitSpecialPhysics>()!;

        // Two hits right after each other are one.
        var ball = Throw(race, kilograms: 2);
        race.Hold(RaceInput.None, 0.2f);
        Assert.InRange(ball.Velocity.Y, 8, 14);
        Throw(race, kilograms: 2);
        race.Hold(RaceInput.None, 0.15f);
        Assert.Equal(["roof_1"], Shown(cockpit));

        race.Hold(RaceInput.None, 0.4f);
        Throw(race, kilograms: 2);
        race.Hold(RaceInput.None, 0.7f);
        Assert.Equal(["roof_2"], Shown(cockpit));
        Throw(race, kilograms: 2);
        race.Hold(RaceInput.None, 0.2f);
        Assert.True(roof.RoofBroken);
        Throw(race, kilograms: 2);
        Assert.Null(race.Hold(RaceInput.None, 0.25f).End);
        race.Hold(RaceInput.None, 0.3f);
        Throw(race, kilograms: 2);
        Assert.Equal(RaceEndReason.PilotDown, race.Hold(RaceInput.None, 1).End);
    }

    [Theory]
    [InlineData(0.2f, false)]
    [InlineData(10, true)]
    [InlineData(40, true)]
    public void The_ice_cockpits_roof_shatters_under_a_heavy_blow(float kilograms, bool isBroken)
    {
        using var run = new TestRun();
        var race = new TestRace(run.Host, TestDesign.Of(("ice_cockpit", 0, -1.5f)), TestGround.Find("flat")).Hold(RaceInput.None, 0.5f);
        Throw(race, kilograms);
        race.Hold(RaceInput.None, 0.15f);
        Assert.Equal(isBroken, race.Part("ice_cockpit_1").Get<RoverPartIceCockpitSpecialPhysics>()!.RoofBroken);
        Assert.Equal(isBroken ? 0 : 4, Shown(race.Part("ice_cockpit_1")).Count);

        Assert.Null(race.Hold(RaceInput.None, 0.4f).End);
        Throw(race, 0.2f);
        Assert.Equal(isBroken ? RaceEndReason.PilotDown : null, race.Hold(RaceInput.None, 1).End);
    }

    [Fact]
    public void What_is_screwed_to_an_ice_roof_is_lost_with_it()
    {
        using var run = new TestRun();
        TestBlueprints.Describe("part_ice_cockpit", """{ "kind": "IceCockpit", "bodies": { "roof": { "connections": ["top"] } } }""");
        var design = TestDesign.Of(("ice_cockpit", 0, -1.5f), ("terra_frame_2x1", 0, 0), ("terra_battery_basic", 1.5f, -2));
        var race = new TestRace(run.Host, design, TestGround.Find("flat")).Hold(RaceInput.None, 0.5f);
        Assert.Equal(race.Parts, race.Rover.GetRoverPhysicsModel);

        race.Part("ice_cockpit_1").PartJoints["roof_back"].BreakForce = 0;
        race.Hold(RaceInput.None, 0.1f);
        Assert.Equal([race.Part("terra_frame_2x1_1")], race.Parts.Except(race.Rover.GetRoverPhysicsModel));
    }

    [Theory]
    [InlineData("bumps")]
    [InlineData("drop3")]
    public void The_ice_cockpits_roof_outlasts_a_rough_ride(string ground)
    {
        using var run = new TestRun();
        var race = new TestRace(run.Host, TestDesign.Of(
            ("terra_wheel_basic", -1.5f, -2), ("terra_wheel_basic", 2.5f, -2), ("sand_frame_3x1", -0.5f, -1), ("terra_frame_2x1", 2, -1),
            ("terra_battery_basic", -1.5f, 0), ("ice_cockpit", 0, 0.5f)), TestGround.Find(ground)).Hold(RaceInput.Gas, 15);
        Assert.True(race.Rover.RealMileage.Value > 50);
        Assert.False(race.Part("ice_cockpit_1").Get<RoverPartIceCockpitSpecialPhysics>()!.RoofBroken);
    }

    static List<string> Shown(RoverPhysicsElement cockpit) =>
        [.. cockpit.Figure.Pictures.Where(picture => picture.Key.StartsWith("roof") && picture.Value.IsRunning).Select(picture => picture.Key)];

    /// <summary>Lets a ball fall on the roof, from which the one before has gone.</summary>
    static Body Throw(TestRace race, float kilograms)
    {
        App.Scenes.Active.Objects.FirstOrDefault(thing => thing.Name == "Ball")?.DestroyNow();
        var ball = App.Scenes.Active.Create("Ball");
        ball.Position = race.Rover.RoverCockpitPE.Object.Position + new Vector2(-0.2f, 1.8f);
        ball.Add(new CircleCollider { Radius = 0.3f });
        return ball.Add(new Body { Mass = kilograms, Velocity = new(0, -8) });
    }
}
