using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>What others touch of a body: a circle, a box or a polygon.</summary>
public sealed class ShapeBlueprint
{
    /// <summary>Its centre, measured from the body's.</summary>
    public Vector2 At { get; init; }

    /// <summary>Radius.</summary>
    public float? Circle { get; init; }

    /// <summary>Size.</summary>
    public Vector2? Box { get; init; }

    public Vector2[]? Polygon { get; init; }
}
