using System.Numerics;

namespace Dunetrekka.Engine;

/// <summary>Pushes every body in its area in one direction.</summary>
public sealed class AreaEffector : Effector
{
    /// <summary>Newtons on each body.</summary>
    public float Force { get; set; }

    /// <summary>Direction of the push in degrees, as seen by the object.</summary>
    public float ForceAngle { get; set; } = 90;

    /// <summary>Share a second that bodies lose of their speed along the push, as in a stream. It calms their tumbling too.</summary>
    public float Drag { get; set; }

    private protected override void Act(List<Collider> colliders)
    {
        var direction = Object.LocalToWorldDirection(Angle.Direction(ForceAngle));
        for (var i = 0; i < colliders.Count; i++)
            if (IsFirstOfBody(colliders, i) && colliders[i].Body is { } body)
                body.AddForce(direction * (Force - Drag * body.Mass * Vector2.Dot(body.Velocity, direction)));
    }

    static bool IsFirstOfBody(List<Collider> colliders, int index)
    {
        for (var i = 0; i < index; i++)
            if (colliders[i].Body == colliders[index].Body) return false;
        return true;
    }
}
