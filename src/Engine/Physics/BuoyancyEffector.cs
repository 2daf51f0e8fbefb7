using System.Numerics;

namespace Dunetrekka.Engine;

/// <summary>Fills its area with a fluid in which bodies float, are slowed down and drift.</summary>
public sealed class BuoyancyEffector : Effector
{
    /// <summary>Height of the surface in the object's space.</summary>
    public float SurfaceLevel { get; set; }

    /// <summary>Kilograms of fluid in a square metre; what weighs less for its size floats.</summary>
    public float Density { get; set; } = 1;

    /// <summary>Newtons against each metre a second, for each square metre under the surface.</summary>
    public float LinearDrag { get; set; } = 1;

    /// <summary>How strongly the fluid slows a body's turns, as <see cref="LinearDrag"/> slows its way.</summary>
    public float AngularDrag { get; set; } = 1;

    /// <summary>Direction of the current in degrees.</summary>
    public float FlowAngle { get; set; }

    /// <summary>Newtons of the current on each square metre under the surface.</summary>
    public float FlowMagnitude { get; set; }

    private protected override void Act(List<Collider> colliders)
    {
        var surface = Object.LocalToWorld(new(0, SurfaceLevel)).Y;
        var push = FlowMagnitude * Angle.Direction(FlowAngle) - Density * App.Physics.Gravity;
        foreach (var collider in colliders)
        {
            var (area, center) = Submerged(collider, surface);
            if (area <= 0) continue;
            var body = collider.Body!;
            body.AddForce(area * (push - LinearDrag * body.VelocityAt(center)), center);
            body.AddTorque(-area * AngularDrag * body.Inertia / body.Mass * Angle.ToRadians(body.AngularVelocity));
        }
    }

    /// <summary>The part of a shape below the surface, and its middle.</summary>
    static (float Area, Vector2 Center) Submerged(Collider collider, float surface)
    {
        // Seen from a point on the surface, the cut along it spans no area, so that only the outline below counts.
        var origin = new Vector2(collider.Object.Position.X, surface);
        var area = 0f;
        var moment = Vector2.Zero;
        var outline = collider.Outline;
        var from = collider.Object.LocalToWorld(outline[^1]) - origin;
        foreach (var corner in outline)
        {
            var to = collider.Object.LocalToWorld(corner) - origin;
            if (from.Y < 0 || to.Y < 0)
            {
                var (start, end) = (from.Y > 0 ? Cut(from, to) : from, to.Y > 0 ? Cut(from, to) : to);
                var part = (start.X * end.Y - start.Y * end.X) / 2;
                area += part;
                moment += part * (start + end) / 3;
            }
            from = to;
        }
        return area == 0 ? default : (MathF.Abs(area), moment / area + origin);
    }

    static Vector2 Cut(Vector2 from, Vector2 to) => Vector2.Lerp(from, to, from.Y / (from.Y - to.Y));
}
