using System.Numerics;

namespace Dunetrekka.Engine.Tests.Physics;

public class QueryTests
{
    [Fact]
    public void A_ray_meets_each_collider_once_in_order_even_if_it_has_just_moved()
    {
        using var run = new TestRun();
        run.Create("Ground").Add(new ChainCollider { Points = [.. Enumerable.Range(-50, 101).Select(x => new Vector2(x, x % 2))] });
        var water = run.Create("Water");
        water.Layer = 4;
        water.Add(new BoxCollider { Size = new(4, 2), IsTrigger = true });
        water.Position = new(0, 5);
        var hits = new List<RayHit>();

        App.Physics.RayCast(new(0.5f, 10), -Vector2.UnitY, hits);
        Assert.Equal(["Water", "Ground"], hits.Select(hit => hit.Collider.Object.Name));
        Assert.Equal(4, hits[0].Distance, 0.02f);
        Assert.Equal(6, hits[0].Point.Y, 0.01f);
        Assert.Equal(Vector2.UnitY, hits[0].Normal);

        App.Physics.RayCast(new(0.5f, 10), -Vector2.UnitY, hits, layers: ~LayerMask.Of(4));
        Assert.Equal("Ground", Assert.Single(hits).Collider.Object.Name);

        App.Physics.RayCast(new(0.5f, 10), -Vector2.UnitY, hits, distance: 3.9f);
        Assert.Empty(hits);
    }

    [Fact]
    public void Boxes_and_points_find_the_true_shape()
    {
        using var run = new TestRun();
        var hook = run.Create("Hook");
        hook.Rotation = 90;
        // An L, lying on its back.
        hook.Add(new PolygonCollider { Points = [new(0, 0), new(3, 0), new(3, 1), new(1, 1), new(1, 3), new(0, 3)] });
        var found = new List<Collider>();

        App.Physics.FindAt(new(-0.5f, 2.5f), found);
        Assert.Single(found);
        App.Physics.FindAt(new(-2, 2), found);
        Assert.Empty(found);
        App.Physics.FindInside(Bounds.Around(new(-2, 2), new(1)), found);
        Assert.Empty(found);
        App.Physics.FindInside(Bounds.Around(new(-2, 2), new(2.2f)), found);
        Assert.Single(found);
        Assert.Equal(new Vector2(-3, 0), Vector2.Round(found[0].Bounds.Min));
    }
}
