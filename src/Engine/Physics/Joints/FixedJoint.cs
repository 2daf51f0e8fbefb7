namespace Dunetrekka.Engine;

/// <summary>Welds two bodies together.</summary>
public sealed class FixedJoint : Joint
{
    AetherJoints.WeldJoint? native;

    internal override float ReferenceAngle { get => native!.ReferenceAngle; set => native!.ReferenceAngle = value; }

    internal override AetherJoints.Joint Make(Aether.Body body, Aether.Body connected) =>
        native = new UntimedWeld(body, connected);

    internal override void Apply()
    {
        (native!.LocalAnchorA, native.LocalAnchorB) = (NativeAnchor, NativeConnectedAnchor);
    }
}
