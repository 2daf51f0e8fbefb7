using System.Numerics;
using nkast.Aether.Physics2D.Collision;
using nkast.Aether.Physics2D.Collision.Shapes;
using nkast.Aether.Physics2D.Common;
using Vector2 = System.Numerics.Vector2;

namespace Dunetrekka.Engine;

/// <summary>Questions about what is where. Triggers are found like everything else.</summary>
public sealed partial class Physics
{
    // Metres that a ray without an end reaches.
    const float LongestRay = 10_000;

    readonly PolygonShape searchedBox = new(PolygonTools.CreateRectangle(1, 1), 0);
    (List<RayHit> Hits, float Distance, uint Layers) ray;
    (List<Collider> Found, Bounds Box, uint Layers) search;
    Aether.RayCastReportFixtureDelegate? meet;
    Aether.QueryReportFixtureDelegate? consider;

    /// <summary>Fills a list with the colliders that a ray meets, nearest first, each where it is first met.</summary>
    public void RayCast(Vector2 from, Vector2 direction, List<RayHit> hits, float distance = LongestRay, uint layers = LayerMask.All)
    {
        hits.Clear();
        if (distance <= 0 || direction == Vector2.Zero) return;
        FollowObjects();
        ray = (hits, distance, layers);
        World.RayCast(meet ??= Meet, from.ToAether(), (from + Vector2.Normalize(direction) * distance).ToAether());
        // Kept, the list would keep a whole scene that has gone.
        ray = default;
        hits.Sort(static (a, b) => a.Distance.CompareTo(b.Distance));
    }

    /// <summary>Fills a list with the colliders that reach into an upright box.</summary>
    public void FindInside(Bounds box, List<Collider> found, uint layers = LayerMask.All)
    {
        found.Clear();
        FollowObjects();
        search = (found, box, layers);
        var corners = searchedBox.Vertices;
        (corners[0], corners[1]) = (box.Min.ToAether(), new(box.Max.X, box.Min.Y));
        (corners[2], corners[3]) = (box.Max.ToAether(), new(box.Min.X, box.Max.Y));
        World.QueryAABB(consider ??= Consider, ToAabb(box));
    }

    /// <summary>Fills a list with the colliders that cover a point. Chains cover none.</summary>
    public void FindAt(Vector2 point, List<Collider> found, uint layers = LayerMask.All) => FindInside(new(point, point), found, layers);

    /// <summary>Adds the colliders that are inside a trigger, as of the last step.</summary>
    internal void FindInside(Collider trigger, List<Collider> found) => contacts.Collect(trigger, found);

    /// <summary>Wakes what lies in a place where something has changed.</summary>
    internal void Wake(Bounds box) => World.QueryAABB(
        static fixture =>
        {
            fixture.Body.Awake = true;
            return true;
        },
        ToAabb(box));

    // Returns how far the ray goes on: all the way.
    float Meet(Aether.Fixture fixture, AetherVector point, AetherVector normal, float share)
    {
        var collider = (Collider)fixture.Tag;
        if (!ray.Layers.Includes(collider.Object.Layer)) return 1;
        var hit = new RayHit(collider, point.ToEngine(), normal.ToEngine(), share * ray.Distance);
        for (var i = 0; i < ray.Hits.Count; i++)
        {
            if (ray.Hits[i].Collider != collider) continue;
            if (hit.Distance < ray.Hits[i].Distance) ray.Hits[i] = hit;
            return 1;
        }
        ray.Hits.Add(hit);
        return 1;
    }

    bool Consider(Aether.Fixture fixture)
    {
        var collider = (Collider)fixture.Tag;
        if (search.Layers.Includes(collider.Object.Layer) && !search.Found.Contains(collider) && IsInSearch(fixture))
            search.Found.Add(collider);
        return true;
    }

    bool IsInSearch(Aether.Fixture fixture)
    {
        var point = search.Box.Min.ToAether();
        if (search.Box.Min == search.Box.Max) return fixture.TestPoint(ref point);

        var world = Transform.Identity;
        var place = fixture.Body.GetTransform();
        for (var i = 0; i < fixture.Shape.ChildCount; i++)
            if (Collision.TestOverlap(searchedBox, 0, fixture.Shape, i, ref world, ref place)) return true;
        return false;
    }

    static AABB ToAabb(Bounds box) => new(box.Min.ToAether(), box.Max.ToAether());
}
