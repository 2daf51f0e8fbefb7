using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>What others touch of a body: a circle, a box or a polygon.</summary>
public sealed class ShapeBlueprint
{
    /// <summary>Its middle, measured from the body's.</summary>
    public Vector2 At { get; init; }

    /// <summary>Radius.</summary>
    public float? Circle { get; init; }

    /// <summary>Size.</summary>
    public Vector2? Box { get; init; }

    /// <summary>Corners.</summary>
    public Vector2[]? Polygon { get; init; }

    /// <summary>Corners, measured from the middle of the body.</summary>
    public IEnumerable<Vector2> Outline => (this switch
    {
        { Circle: { } radius } => Enumerable.Range(0, 24).Select(i => radius * Angle.Direction(i * 15)),
        { Box: { } size } => [size / 2, size / 2 * new Vector2(-1, 1), -size / 2, size / 2 * new Vector2(1, -1)],
        _ => Polygon!,
    }).Select(corner => corner + At);

    public Collider MakeCollider() => this switch
    {
        { Circle: { } radius } => new CircleCollider { Radius = radius, Offset = At },
        { Box: { } size } => new BoxCollider { Size = size, Offset = At },
        _ => new PolygonCollider { Points = [.. Polygon!.Select(corner => corner + At)] },
    };

    internal bool IsComplete => new object?[] { Circle, Box, Polygon }.Count(form => form is not null) == 1;
}
