namespace Dunetrekka.Game;

/// <summary>Where a wheel is held. A worn one holds it off its middle, so that it wobbles.</summary>
public sealed class Hub(RoverPhysicsElement part, RoverPartWheelComponentPhysics wheel)
{
    /// <summary>All joints that lead the wheel.</summary>
    public Joint[] Joints { get; } = [.. part.PartJoints.Values.Where(joint => joint.ConnectedBody == wheel.WheelRigidbody)];

    /// <summary>Hundredths of a metre over the share of health that was lost.</summary>
    public Curve DistanseOfHubDamageCurve { get; set; } = part.Blueprint.CurveOrEmpty("hubShift");

    public bool UseJointDamage { get; } = part.Blueprint.Drive.UseJointDamage;
}
