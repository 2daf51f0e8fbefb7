using System.Numerics;
using Dunetrekka.RaceRunner;

namespace Dunetrekka.Game.Tests.Rover;

public class BandTests
{
    [Theory]
    [InlineData(-1, -0.1f, -0.05f)]
    [InlineData(0.12f, 0.1f, 0.14f)]
    public void A_saws_chain_sags_over_a_ditch_and_lies_on_a_stone(float ground, float lowest, float highest)
    {
        const float HalfThickness = 0.08f;
        using var run = new TestRun();
        Vector2[] heights = [new(0, 0), new(4.8f, 0), new(4.9f, ground), new(5.1f, ground), new(5.2f, 0), new(10, 0)];
        var race = new TestRace(run.Host, TestDesign.Of(("ice_chainsaw", 0, -2), ("terra_cockpit_basic", 0, -0.5f)), new("odd", heights, 100));
        race.Hold(RaceInput.None, 2);
        var below = BandOf(race.Part("ice_chainsaw_1").Object).Points.Where(point => MathF.Abs(point.X - 5) < 0.15f);
        Assert.InRange(below.Min(point => point.Y) - HalfThickness, lowest, highest);
    }

    [Fact]
    public void The_band_of_a_broken_caterpillar_flies_off_as_a_loop_and_its_rollers_part()
    {
        using var run = new TestRun();
        var part = new TestRace(run.Host, "crawler", "flat").Hold(RaceInput.Gas, 2).Part("cave_track_1");
        var band = BandOf(part.Object);
        part.BringDamageToPart(1000);
        var loop = part.Object.GetBelow<RoverSoftTireRenderer>()!.Mesh;
        Assert.False(band.IsRunning);
        Assert.Equal(0, Vector2.Distance(Bounds.Of([.. band.Points]).Size, loop.WorldBounds.Size), 0.7f);

        var start = loop.Object.Position;
        run.Host.StepSeconds(0.3f);
        Assert.True(loop.Object.Position.X > start.X + 0.5f);

        var (first, last) = (part.Figure.Bodies["roller_1"], part.Figure.Bodies["roller_5"]);
        first.Get<Body>()!.Velocity = new(-10, 0);
        run.Host.StepSeconds(0.1f);
        Assert.True(Vector2.Distance(first.Position, last.Position) > 2.3f);
    }

    [Fact]
    public void A_ghosts_band_runs_as_far_as_its_wheel_is_turned()
    {
        using var run = new TestRun();
        var ghost = run.Create("Ghost");
        var figure = new Figure(PartBlueprints.All["part_cave_track"], ghost, SortingLayers.Default);
        ghost.Add(new RoverShadowTrackItem(figure));
        figure.Bodies["wheel"].TweenRotationBy(-60, 2).Eased(Ease.Linear);
        run.Host.StepSeconds(3);
        // 60° of a radius of 0.3 m, over a pattern of 0.4 m.
        Assert.Equal(-MathF.PI / 3 * 0.3f / 0.4f, BandOf(ghost).TextureOffset, 0.03f);
    }

    [Fact]
    public void A_band_runs_round_the_child_points_of_a_follower_that_has_such()
    {
        using var run = new TestRun();
        var ghost = run.Create("Ghost");
        var chain = ghost.Add(new ChainRenderer(new Figure(PartBlueprints.All["part_cave_track"], ghost, SortingLayers.Default)));
        var (idler, carrier) = (run.Create("Idler"), run.Create("Carrier"));
        foreach (var x in new[] { 1, 2 }) new SceneObject("Point", carrier).LocalPosition = new(x, 0);
        chain.VisualPoints.Add(carrier.Add(new TransformFollower(idler) { DetectsChildPoints = true, PositionOffset = new(1, 0) }));
        chain.UpdateTrack();
        idler.Position = new(5, 0);
        run.Host.Step();
        Assert.Equal(5 + 1 + 2 + 0.3f, BandOf(ghost).Points.Max(point => point.X), 0.02f);
    }

    static LineRenderer BandOf(SceneObject part) => part.Find("Band")!.Get<LineRenderer>()!;
}
