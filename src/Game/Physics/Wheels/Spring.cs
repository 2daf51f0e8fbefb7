namespace Dunetrekka.Game;

/// <summary>A suspension that grows harder the further it is pressed.</summary>
/// <param name="slider">Tells how far.</param>
/// <param name="force">Swings a second over the ratio.</param>
/// <param name="strength">Multiplies the force.</param>
public sealed class Spring(WheelJoint joint, SliderJoint slider, Curve force, Curve damping, float strength = 1)
{
    readonly (float Lower, float Upper) limits = slider.Limits!.Value;

    /// <summary>From 0, stretched to its limit, to 100, pressed to its limit.</summary>
    public float Ratio =>
        100 - MathF.Max(slider.CurrentTranslation - limits.Lower, 0) * 100 / (limits.Upper - limits.Lower);

    public void Update(float ratio) => (joint.Frequency, joint.DampingRatio) = (force.At(ratio) * strength, damping.At(ratio));
}
