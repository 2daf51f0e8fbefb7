namespace Dunetrekka.Engine;

/// <summary>Keeps the two anchors a length apart, stiffly or on a spring.</summary>
public sealed class SpringJoint : Joint
{
    AetherJoints.DistanceJoint? native;

    /// <summary>Metres at rest; the distance at the start until it is set.</summary>
    public float? Length { get; set => Set(ref field, value); }

    /// <summary>Stiffness as the spring's swings a second; 0 is a rod.</summary>
    public float Frequency { get; set => Set(ref field, value); } = 2;

    /// <summary>0 lets the spring swing on, 1 brings it to rest without a swing.</summary>
    public float DampingRatio { get; set => Set(ref field, value); } = 0.7f;

    internal override AetherJoints.Joint Make(Aether.Body body, Aether.Body connected) =>
        native = new UntimedSpring(body, connected, NativeAnchor, NativeConnectedAnchor);

    internal override void Apply()
    {
        (native!.LocalAnchorA, native.LocalAnchorB) = (NativeAnchor, NativeConnectedAnchor);
        native.Frequency = Frequency;
        native.DampingRatio = DampingRatio;
        if (Length is { } length) native.Length = length;
    }
}
