namespace Dunetrekka.Game;

/// <summary>Where a wheel is held. A worn one holds it off its middle, so that it wobbles.</summary>
public sealed class Hub(RoverPhysicsElement part, RoverPartWheelComponentPhysics wheel)
{
    /// <summary>All joints that lead the wheel.</summary>
    public Joint[] Joints { get; } = [.. part.PartJoints.Values.Where(joint => joint.ConnectedBody == wheel.WheelRigidbody)];

    /// <summary>Hundredths of a metre over the share of health that was lost.</summary>
    public Curve DistanseOfHubDamageCurve { get; set; } = part.Blueprint.CurveOrEmpty("hubShift");

    public bool UseJointDamage { get; } = part.Blueprint.Drive.UseJointDamage;

    /// <summary>Hundredths of a metre between the wheel's middle and where it is held.</summary>
    float Shift
    {
        get;
        set
        {
            field = value;
            foreach (var joint in Joints) joint.ConnectedAnchor = joint.ConnectedAnchor with { X = value / 100 };
        }
    }

    /// <summary>Holds the wheel as far off its middle as suits its health.</summary>
    public void Wear() => Shift = DistanseOfHubDamageCurve.At(1 - part.HPPercent);

    /// <summary>Brings a worn hub back as far as the wheel was repaired.</summary>
    public void Mend()
    {
        if (Shift > DistanseOfHubDamageCurve.At(1 - part.HPPercent)) Wear();
    }
}
