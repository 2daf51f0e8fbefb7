using System.Numerics;

namespace Dunetrekka.Game.Tests.Race;

public class SceneryTests
{
    [Fact]
    public void Things_touch_the_ground_at_the_height_of_its_picture()
    {
        using var run = new TestRun(() => App.Drawing.SortingLayers.Set(DrawOrder.All));
        Vector2[] heights = [new(0, 0), new(10, 0), new(14, 3), new(18, 3), new(18, 1), new(30, -2)];
        var ground = run.Create().Add(new Ground(Planet.Load("ice"), heights));
        ground.AddStart();
        run.Host.Step();

        var hits = new List<RayHit>();
        foreach (var x in new[] { -20, 5, 10, 12.3f, 14, 17.5f, 18.5f, 25, 60 })
        {
            App.Physics.RayCast(new(x, 10), -Vector2.UnitY, hits);
            Assert.Equal(ground.Surface.HeightAt(x), Assert.Single(hits).Point.Y, 0.01f);
        }
        App.Physics.RayCast(new(-5, 10), -Vector2.UnitY, hits);
        Assert.Equal(0.6f, hits[0].Point.Y, 0.01f);
    }

    [Fact]
    public void The_same_track_always_looks_the_same_and_leaves_room_for_what_stands_there()
    {
        using var run = new TestRun(() => App.Drawing.SortingLayers.Set(DrawOrder.All));
        var first = Decorate();

        Assert.Equal(first, Decorate());
        Assert.InRange(first.Count(thing => thing.Name.StartsWith("decor")), 60, 130);
        Assert.DoesNotContain(first, thing => thing.Name.StartsWith("decor") && thing.Place.X is > 50 and < 100);

        List<(string Name, Vector2 Place)> Decorate()
        {
            var ground = run.Create().Add(new Ground(Planet.Load("cave"), [new(-30, 0), new(100, 8), new(200, -5), new(350, 0)]));
            ground.Reserve(52, 100);
            ground.Decorate(seed: 5);
            return [.. ground.Object.Children.Select(child => (child.Name, child.Position))];
        }
    }
}
