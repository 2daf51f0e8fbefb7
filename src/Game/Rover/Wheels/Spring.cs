namespace Dunetrekka.Game;

/// <summary>A part's suspension, which grows harder the further it is pressed.</summary>
public sealed class Spring
{
    public const float ANGLE_AND_CENTER_DIFF_COEFF = 1.5f;

    readonly WheelJoint? joint;
    readonly SliderJoint? slider;

    public Spring(RoverPhysicsElement part)
    {
        joint = part.PartJoints.GetValueOrDefault("spring") as WheelJoint;
        slider = part.PartJoints.GetValueOrDefault("slider") as SliderJoint;
        (LowerTranslation, UpperTranslation) = slider?.Limits ?? (-0.15f, 0.15f);
        SpringForceCurve = part.Blueprint.CurveOrEmpty("springForce");
        SpringDampingCurve = part.Blueprint.CurveOrEmpty("springDamping");
        AnglAndCentrDifference = part.Blueprint.Drive.AnglAndCentrDifference;
    }

    /// <summary>Swings a second over the ratio, which runs from 0, stretched to its limit, to 100, pressed to its limit.</summary>
    public Curve SpringForceCurve { get; set; }

    public Curve SpringDampingCurve { get; set; }

    public float LowerTranslation { get; }

    public float UpperTranslation { get; }

    public float AnglAndCentrDifference { get; }

    /// <summary>Whether there is a spring to tune.</summary>
    public bool HasJoints => joint is not null && slider is not null;

    /// <summary>Metres; negative while it is pressed.</summary>
    public float Translation => slider?.CurrentTranslation ?? 0;

    public (float Frequency, float DampingRatio) JointSuspension
    {
        get => (joint!.Frequency, joint.DampingRatio);
        private set => (joint!.Frequency, joint.DampingRatio) = value;
    }

    /// <param name="angle">Degrees from the far end to the part; the joints travel the other way.</param>
    public void Setup(float angle)
    {
        slider!.Limits = (LowerTranslation, UpperTranslation);
        joint!.AxisAngle = slider.AxisAngle = angle + 180;
        Tune(ratio: 0);
    }

    /// <param name="strength">Multiplies the force.</param>
    public void Tune(float ratio, float strength = 1) =>
        JointSuspension = (SpringForceCurve.At(ratio) * strength, SpringDampingCurve.At(ratio));
}

/// <summary>A suspension that swings. It only counts as pressed once it is forced beyond its limits.</summary>
public sealed class HingeSpring(HingeJoint joint, DriveBlueprint drive)
{
    public HingeJoint Joint => joint;

    public float LowerAngle { get; } = joint.Limits?.Lower ?? -30;

    public float UpperAngle { get; } = joint.Limits?.Upper ?? 30;

    /// <summary>Degrees beyond the limits at which it is pressed as far as it goes.</summary>
    public float MaxAngleAllowable => drive.MaxAngleAllowable;
}
