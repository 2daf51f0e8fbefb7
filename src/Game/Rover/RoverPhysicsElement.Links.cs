using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>How a part holds on to its neighbours.</summary>
partial class RoverPhysicsElement
{
    readonly List<RoverPhysicsElementAdditionalJoint> separateJoints = [];

    /// <summary>The links to neighbours: a joint for each screw that holds on to one.</summary>
    public Dictionary<Joint, RoverPhysicsElement> NearElements { get; } = [];

    /// <summary>Whether it has screws on other bodies than the main one.</summary>
    public bool SeparateJointBodies => separateJoints.Count > 0;

    /// <summary>The body with screws that is nearest to a point of the world, for a part with <see cref="SeparateJointBodies"/>.</summary>
    public RoverPhysicsElementAdditionalJoint NearestSeparateJoint(Vector2 position) =>
        separateJoints.MinBy(joint => Vector2.Distance(joint.JointPivotTransform.Position, position))!;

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

    protected override void OnCreated()
    {
        if (Blueprint.ConnectionPoints.All(screw => screw.Body == PartBlueprint.MainBody)) return;
        foreach (var screws in Blueprint.ConnectionPoints.GroupBy(screw => screw.Body, screw => screw.Place))
        {
            var body = figure.Bodies[screws.Key];
            var pivot = new SceneObject("Pivot", body) { Position = Object.LocalToWorld(screws.Aggregate(Vector2.Add) / screws.Count()) };
            var joint = body.Add(new RoverPhysicsElementAdditionalJoint(pivot));
            separateJoints.Add(joint);
            // Of the main body's joints the part hears by itself.
            if (body != Object) joint.OnJointBreak += OnJointBroken;
        }
    }

    void Forget(RoverPhysicsElement neighbour)
    {
        foreach (var (joint, _) in NearElements.Where(link => link.Value == neighbour).ToArray())
        {
            NearElements.Remove(joint);
            joint.DestroyNow();
        }
    }
}
