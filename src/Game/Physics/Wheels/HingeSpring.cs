namespace Dunetrekka.Game;

/// <summary>A suspension that swings. It only counts as pressed once it is forced beyond its limits.</summary>
/// <param name="maxAngleAllowable">Degrees beyond the limits at which it is pressed as far as it goes.</param>
public sealed class HingeSpring(HingeJoint joint, float maxAngleAllowable = 5)
{
    readonly (float Lower, float Upper) limits = joint.Limits!.Value;

    /// <summary>From 0, within its limits, to 100.</summary>
    public float Ratio
    {
        get
        {
            var angle = joint.CurrentAngle;
            return MathF.Max(MathF.Max(limits.Lower - angle, angle - limits.Upper), 0) / maxAngleAllowable * 100;
        }
    }
}
