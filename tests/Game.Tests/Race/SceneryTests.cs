using System.Numerics;
using Dunetrekka.RaceRunner;

namespace Dunetrekka.Game.Tests.Race;

public class SceneryTests
{
    [Theory]
    [InlineData("l1_m1", false)]
    [InlineData("l6_m1", false)]
    [InlineData("l4_m1", true)]
    [InlineData("l7_m1", true)]
    public void Night_is_one_dark_light_in_which_every_coin_has_its_own(string mission, bool isNight)
    {
        using var run = new TestRun(TrackTests.Begin);
        Workshop.Visit(mission, level: 0);
        var track = PutUp("""{ "kind": "coins", "at": 5 }""");

        var lights = TrackController.Instance.Object.GetAllBelow<Light>().Where(light => light.IsRunning);
        Assert.Equal(isNight, Assert.Single(lights, light => light.Radius is null).Color != Color.White);
        Assert.All(track.Currency, coin => Assert.Equal(isNight, coin.Object.GetBelow<Light>() is { IsRunning: true }));
    }

    [Fact]
    public void Candy_rocks_from_60_to_30_degrees_and_is_no_currency()
    {
        using var run = new TestRun(TrackTests.Begin);
        var track = PutUp("""{ "kind": "candy", "at": 5 }""");
        var picture = track.Object.GetBelow<HalloweenCandyLootObst>()!.Object.GetBelow<SpriteRenderer>()!.Object;

        Assert.Empty(track.Currency);
        foreach (var turn in new[] { 60, 45, 30, 45, 60, 45 })
        {
            Assert.Equal(turn, picture.Rotation, 0.5f);
            run.Host.StepSeconds(2);
        }
    }

    [Fact]
    public void A_bush_bends_the_way_of_a_rover_that_feels_nothing_and_swings_back()
    {
        Assert.Equal(Drive(hasBush: false), Drive(hasBush: true));

        static Vector2 Drive(bool hasBush)
        {
            using var run = new TestRun(TrackTests.Begin);
            var race = new TestRace(run.Host, "first", "flat");
            var place = run.Create("Bush");
            place.Position = new(15, 0);
            var bone = hasBush ? place.Add(new BushesBoneController(new("plain"))).Object.Children[0] : place;
            var bends = new List<float>();
            for (var i = 0; i < 100; i++)
            {
                race.Hold(RaceInput.Gas, 0.1f);
                bends.Add(Angle.Between(0, bone.Rotation));
            }
            if (hasBush) Assert.InRange(bends.Min(), -75, -20);
            Assert.Equal(0, bends[^1], 1f);
            return race.Rover.BlackBoxRigidbody.Position;
        }
    }

    [Fact]
    public void Stones_hover_by_distances_of_their_own_and_wait_while_they_are_off()
    {
        using var run = new TestRun(TrackTests.Begin);
        var stones = Enumerable.Range(0, 5).Select(_ => run.Create("Stone").Add(new LevitationStoneTweenController(new("plain"))).Object).ToList();
        stones.ForEach(stone => stone.Active = false);
        run.Host.StepSeconds(1);
        stones.ForEach(stone => stone.Active = true);
        run.Host.StepSeconds(2);

        var heights = stones.ConvertAll(stone => stone.Children[0].LocalPosition.Y);
        Assert.All(heights, height => Assert.InRange(height, 0.79f, 1.2f));
        Assert.True(heights.Distinct().Count() > 1);
    }

    static TrackObjectsController PutUp(string things)
    {
        var file = TrackFormatTests.FileOf($$"""{ "kind": "level", "length": 60, "things": [{{things}}] }""");
        var track = TrackController.Instance;
        track.InitTrack(TrackPlan.ForMission(file, Planet.Load("terra"), 90).Template);
        track.CullingBakedObjects(float.MaxValue, track.TrackObjectsController!);
        return track.TrackObjectsController!;
    }
}
