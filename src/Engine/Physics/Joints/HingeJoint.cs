namespace Dunetrekka.Engine;

/// <summary>Pins two bodies together at a point around which they turn.</summary>
public sealed class HingeJoint : Joint
{
    AetherJoints.RevoluteJoint? native;

    /// <summary>How far the connected body may turn against this one, in degrees; all the way round when there are none.</summary>
    public (float Lower, float Upper)? Limits { get; set => Set(ref field, value); }

    public bool MotorOn { get; set => Set(ref field, value); }

    /// <summary>Degrees a second at which the motor turns the connected body against this one, counter-clockwise.</summary>
    public float MotorSpeed { get; set => Set(ref field, value); }

    /// <summary>Newton metres that the motor can muster.</summary>
    public float MaxMotorTorque { get; set => Set(ref field, value); } = 10_000;

    /// <summary>Degrees that the connected body has turned against this one.</summary>
    public float CurrentAngle => native is null ? 0 : Angle.ToDegrees(native.JointAngle);

    internal override float ReferenceAngle { get => native!.ReferenceAngle; set => native!.ReferenceAngle = value; }

    internal override AetherJoints.Joint Make(Aether.Body body, Aether.Body connected) =>
        native = new UntimedHinge(body, connected);

    internal override void Apply()
    {
        (native!.LocalAnchorA, native.LocalAnchorB) = (NativeAnchor, NativeConnectedAnchor);
        native.LimitEnabled = Limits is not null;
        if (Limits is { } limits) native.SetLimits(Angle.ToRadians(limits.Lower), Angle.ToRadians(limits.Upper));
        native.MotorEnabled = MotorOn;
        native.MotorSpeed = Angle.ToRadians(MotorSpeed);
        native.MaxMotorTorque = MaxMotorTorque;
    }
}
