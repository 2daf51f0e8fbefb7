namespace Dunetrekka.Game;

/// <summary>A cockpit with a roof, under which nothing can hit the pilot.</summary>
public abstract class RoofedCockpitSpecialPhysics : RoverPartBaseSpecialPhysics
{
    /// <summary>Seconds for which the pilot is still safe when the roof has gone.</summary>
    const double Respite = 0.5;

    PilotController pilot = null!;

    public bool RoofBroken { get; private set; }

    protected Body Roof { get; private set; } = null!;

    protected Collider RoofCollider { get; private set; } = null!;

    protected Joint[] RoofJoints { get; private set; } = null!;

    /// <summary>Takes the roof off.</summary>
    public virtual void SetDisabledState()
    {
        RoofBroken = true;
        foreach (var joint in RoofJoints) joint.Enabled = false;
        pilot.After(Respite, () => pilot.PilotIgnoreCollisions = false);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        Roof = Part.Figure.Bodies["roof"].Get<Body>()!;
        RoofCollider = Roof.Object.Get<Collider>()!;
        RoofJoints = [.. Part.PartJoints.Values.Where(joint => joint.ConnectedBody == Roof)];
        pilot = Object.GetBelow<PilotController>()!;
        pilot.PilotIgnoreCollisions = true;
    }

    /// <summary>Drops a piece of the roof, which passes through the pilot and the rover, on which it lies.</summary>
    protected void Drop(Collider piece)
    {
        Part.Drop(piece.Object);
        foreach (var part in RoverBlackBox.Instance!.GetRoverPhysicsModel.Append(Part))
            foreach (var collider in part.Object.GetAllBelow<Collider>())
                if (collider != piece) App.Physics.IgnoreCollision(piece, collider);
    }
}
