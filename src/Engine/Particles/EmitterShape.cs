using System.Numerics;

namespace Dunetrekka.Engine;

/// <summary>Where particles appear around their object, and which way they leave.</summary>
public readonly record struct EmitterShape
{
    /// <summary>Size of a box; none for a circle.</summary>
    public Vector2 Size { get; init; }

    public float Radius { get; init; }

    /// <summary>The part of a circle that is used, counter-clockwise from <see cref="Rotation"/>.</summary>
    public float Arc { get; init; }

    public Vector2 Position { get; init; }

    public float Rotation { get; init; }

    /// <summary>Leaving one point in all directions.</summary>
    public static EmitterShape Point => Circle(0);

    /// <summary>Leaving a disc, or a sector of it, away from the middle.</summary>
    public static EmitterShape Circle(float radius, float arc = 360) => new() { Radius = radius, Arc = arc };

    /// <summary>Leaving one point within an angle around a direction.</summary>
    public static EmitterShape Cone(float direction, float angle, float radius = 0) =>
        new() { Radius = radius, Arc = angle, Rotation = direction - angle / 2 };

    /// <summary>Leaving a box upwards.</summary>
    public static EmitterShape Box(float width, float height) => new() { Size = new(width, height) };

    /// <summary>Leaving a line upwards.</summary>
    public static EmitterShape Edge(float length) => Box(length, 0);

    internal (Vector2 Position, Vector2 Direction) Pick(Random random)
    {
        if (Size != Vector2.Zero)
        {
            var place = (new Vector2(random.NextSingle(), random.NextSingle()) - new Vector2(0.5f)) * Size;
            return (Position + Angle.Rotate(place, Rotation), Angle.Direction(Rotation + 90));
        }
        var direction = Angle.Direction(Rotation + Arc * random.NextSingle());
        return (Position + direction * Radius * MathF.Sqrt(random.NextSingle()), direction);
    }
}
