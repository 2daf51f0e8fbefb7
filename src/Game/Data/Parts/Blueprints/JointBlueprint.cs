using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>Wheels and sliders travel downwards: pressed together, their travel is negative.</summary>
public sealed class JointBlueprint
{
    public JointKind Kind { get; init; }

    public string From { get; init; } = PartBlueprint.MainBody;

    public string To { get; init; } = "";

    /// <summary>Where the joint is; the middle of the second body unless it's said.</summary>
    public Vector2? At { get; init; }

    /// <summary>Where a spring ends on the second body.</summary>
    public Vector2? End { get; init; }

    /// <summary>Metres of a slider, degrees of a hinge.</summary>
    public (float Lower, float Upper)? Limits { get; init; }

    /// <summary>Frequency of a spring that nobody tunes while it works.</summary>
    public float Frequency { get; init; }

    public float Damping { get; init; }
}

public enum JointKind
{
    Fixed,
    Hinge,
    Slider,
    Spring,
    Wheel,
}
