namespace Dunetrekka.Engine;

/// <summary>Pushes every body in its area in one direction.</summary>
public sealed class AreaEffector : Effector
{
    /// <summary>Newtons on each body.</summary>
    public float Force { get; set; }

    /// <summary>Direction of the push in degrees, as seen by the object.</summary>
    public float ForceAngle { get; set; } = 90;

    private protected override void Act(List<Collider> colliders)
    {
        var force = Force * Object.LocalToWorldDirection(Angle.Direction(ForceAngle));
        for (var i = 0; i < colliders.Count; i++)
            if (IsFirstOfBody(colliders, i)) colliders[i].Body!.AddForce(force);
    }

    static bool IsFirstOfBody(List<Collider> colliders, int index)
    {
        for (var i = 0; i < index; i++)
            if (colliders[i].Body == colliders[index].Body) return false;
        return true;
    }
}
