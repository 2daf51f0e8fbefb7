namespace Dunetrekka.Game;

/// <summary>A suspension that swings. It only counts as pressed once it is forced beyond its limits.</summary>
public sealed class HingeSpring(HingeJoint joint, DriveBlueprint drive)
{
    public HingeJoint Joint => joint;

    public float LowerAngle { get; } = joint.Limits?.Lower ?? -30;

    public float UpperAngle { get; } = joint.Limits?.Upper ?? 30;

    /// <summary>Degrees beyond the limits at which it is pressed as far as it goes.</summary>
    public float MaxAngleAllowable => drive.MaxAngleAllowable;
}
