using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>How a part holds on to its neighbours.</summary>
partial class RoverPhysicsElement
{
    const float NewtonsPerDurability = 610;
    const float Unbreakable = 9_999_999;

    float Grip => Durability * Blueprint.DurabilityBonus;

    /// <summary>Holds on to a neighbour at a point of the world. The neighbour does the same, or the two aren't connected.</summary>
    internal void Link(RoverPhysicsElement neighbour, Vector2 place)
    {
        var body = BodyAt(place);
        var joint = body.Object.Add(new FixedJoint
        {
            ConnectedBody = neighbour.BodyAt(place),
            Anchor = body.Object.WorldToLocal(place),
            BreakForce = (Grip + neighbour.Grip) / 2 * NewtonsPerDurability * (IsIndestructible ? Unbreakable : 1),
        });
        NearElements.Add(joint, neighbour);
    }

    /// <summary>Lets go of all neighbours, and they of this part, in the next physics step.</summary>
    internal void CutLinks()
    {
        foreach (var (joint, neighbour) in NearElements)
        {
            joint.BreakForce = 0;
            foreach (var (back, holder) in neighbour.NearElements)
                if (holder == this) back.BreakForce = 0;
        }
        NearElements.Clear();
    }

    public void OnJointBroken(Joint joint)
    {
        if (joint.ConnectedBody?.Object.GetAbove<RoverPhysicsElement>() is not { } neighbour || neighbour == this) return;
        neighbour.Forget(this);
        Forget(neighbour);
        neighbour.OnJointBreak?.Invoke(neighbour);
        OnJointBreak?.Invoke(this);
    }

    void Forget(RoverPhysicsElement neighbour)
    {
        foreach (var (joint, _) in NearElements.Where(link => link.Value == neighbour).ToArray())
        {
            NearElements.Remove(joint);
            joint.DestroyNow();
        }
    }

    /// <summary>The body whose screw is there.</summary>
    Body BodyAt(Vector2 place)
    {
        var own = Object.WorldToLocal(place);
        var screw = Blueprint.ConnectionPoints.MinBy(screw => Vector2.Distance(screw.Place, own));
        return figure.Bodies[screw.Body].Get<Body>()!;
    }
}
