namespace Dunetrekka.Engine;

/// <summary>Lets the connected body travel along an axis of this one without turning against it.</summary>
public sealed class SliderJoint : Joint
{
    AetherJoints.PrismaticJoint? native;

    /// <summary>Direction of travel, in degrees of this body's object.</summary>
    public float AxisAngle { get; set => Set(ref field, value); } = 90;

    /// <summary>How far the connected body may travel, in metres; anywhere when there are none.</summary>
    public (float Lower, float Upper)? Limits { get; set => Set(ref field, value); }

    /// <summary>Metres that the connected body has travelled along the axis.</summary>
    public float CurrentTranslation => native?.JointTranslation ?? 0;

    internal override float ReferenceAngle { get => native!.ReferenceAngle; set => native!.ReferenceAngle = value; }

    internal override AetherJoints.Joint Make(Aether.Body body, Aether.Body connected) =>
        native = new UntimedSlider(body, connected);

    internal override void Apply()
    {
        (native!.LocalAnchorA, native.LocalAnchorB) = (NativeAnchor, NativeConnectedAnchor);
        native.Axis = WorldAxis(native.BodyA, AxisAngle);
        native.LimitEnabled = Limits is not null;
        if (Limits is { } limits) native.SetLimits(limits.Lower, limits.Upper);
    }
}
