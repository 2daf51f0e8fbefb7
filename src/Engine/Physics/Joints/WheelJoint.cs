namespace Dunetrekka.Engine;

/// <summary>
/// Lets the connected body turn freely and travel along an axis of this one, on a spring. The travel has no limits; where it
/// needs some, a <see cref="SliderJoint"/> leads a hub to which the connected body is hinged.
/// </summary>
public sealed class WheelJoint : Joint
{
    AetherJoints.WheelJoint? native;

    /// <summary>Direction of travel, in degrees of this body's object.</summary>
    public float AxisAngle { get; set => Set(ref field, value); } = 90;

    /// <summary>Stiffness as the spring's swings a second; 0 is no spring.</summary>
    public float Frequency { get; set => Set(ref field, value); } = 2;

    /// <summary>0 lets the spring swing on, 1 brings it to rest without a swing.</summary>
    public float DampingRatio { get; set => Set(ref field, value); } = 0.7f;

    /// <summary>Metres that the connected body has travelled along the axis.</summary>
    public float CurrentTranslation => native?.JointTranslation ?? 0;

    internal override AetherJoints.Joint Make(Aether.Body body, Aether.Body connected) =>
        native = new UntimedWheel(body, connected);

    internal override void Apply()
    {
        (native!.LocalAnchorA, native.LocalAnchorB) = (NativeAnchor, NativeConnectedAnchor);
        native.Axis = WorldAxis(native.BodyA, AxisAngle);
        native.Frequency = Frequency;
        native.DampingRatio = DampingRatio;
    }
}
