namespace Dunetrekka.Game;

/// <summary>A wheel's suspension, which grows harder the further it is pressed.</summary>
/// <param name="slider">Tells how far.</param>
public sealed class Spring(WheelJoint joint, SliderJoint slider, Curve force, Curve damping)
{
    readonly (float Lower, float Upper) limits = slider.Limits!.Value;

    /// <summary>From 0, stretched to its limit, to 100, pressed to its limit.</summary>
    public float Ratio =>
        100 - MathF.Max(slider.CurrentTranslation - limits.Lower, 0) * 100 / (limits.Upper - limits.Lower);

    public void Update()
    {
        var ratio = Ratio;
        (joint.Frequency, joint.DampingRatio) = (force.At(ratio), damping.At(ratio));
    }
}
