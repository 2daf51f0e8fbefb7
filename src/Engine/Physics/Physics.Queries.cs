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

    /// <summary>Fills a list with the colliders that a ray meets, nearest first, each where it is first met.</summary>
    public void RayCast(Vector2 from, Vector2 direction, List<RayHit> hits, float distance = LongestRay, uint layers = LayerMask.All)
    {
        hits.Clear();
        if (distance <= 0 || direction == Vector2.Zero) return;
        FollowObjects();
        World.RayCast(
            (fixture, point, normal, fraction) =>
            {
                var collider = (Collider)fixture.Tag;
                if (layers.Includes(collider.Object.Layer))
                    Keep(hits, new(collider, point.ToEngine(), normal.ToEngine(), fraction * distance));
                return 1;
            },
            from.ToAether(), (from + Vector2.Normalize(direction) * distance).ToAether());
        hits.Sort(static (a, b) => a.Distance.CompareTo(b.Distance));
    }

    /// <summary>Fills a list with the colliders that reach into an upright box.</summary>
    public void FindInside(Bounds box, List<Collider> found, uint layers = LayerMask.All)
    {
        var shape = new PolygonShape(PolygonTools.CreateRectangle(box.Width / 2, box.Height / 2), 0);
        var place = new Transform(box.Center.ToAether(), 0f);
        Find(box, found, layers, fixture =>
        {
            for (var i = 0; i < fixture.Shape.ChildCount; i++)
            {
                var other = fixture.Body.GetTransform();
                if (Collision.TestOverlap(shape, 0, fixture.Shape, i, ref place, ref other)) return true;
            }
            return false;
        });
    }

    /// <summary>Fills a list with the colliders that cover a point. Chains cover none.</summary>
    public void FindAt(Vector2 point, List<Collider> found, uint layers = LayerMask.All)
    {
        var place = point.ToAether();
        Find(new(point, point), found, layers, fixture => fixture.TestPoint(ref place));
    }

    /// <summary>Wakes what lies in a place where something has changed.</summary>
    internal void Wake(Bounds box) => World.QueryAABB(
        static fixture =>
        {
            fixture.Body.Awake = true;
            return true;
        },
        ToAabb(box));

    /// <summary>Adds the colliders that are inside a trigger, as of the last step.</summary>
    internal void FindInside(Collider trigger, List<Collider> found) => contacts.Collect(trigger, found);

    void Find(Bounds box, List<Collider> found, uint layers, Func<Aether.Fixture, bool> isMet)
    {
        found.Clear();
        FollowObjects();
        World.QueryAABB(
            fixture =>
            {
                var collider = (Collider)fixture.Tag;
                if (layers.Includes(collider.Object.Layer) && !found.Contains(collider) && isMet(fixture)) found.Add(collider);
                return true;
            },
            ToAabb(box));
    }

    static void Keep(List<RayHit> hits, RayHit hit)
    {
        for (var i = 0; i < hits.Count; i++)
        {
            if (hits[i].Collider != hit.Collider) continue;
            if (hit.Distance < hits[i].Distance) hits[i] = hit;
            return;
        }
        hits.Add(hit);
    }

    static AABB ToAabb(Bounds box) => new(box.Min.ToAether(), box.Max.ToAether());
}
