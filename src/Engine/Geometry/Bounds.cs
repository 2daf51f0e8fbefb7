using System.Numerics;

namespace Dunetrekka.Engine;

/// <summary>An upright rectangle, y up.</summary>
public readonly record struct Bounds(Vector2 Min, Vector2 Max)
{
    public Vector2 Size => Max - Min;

    public Vector2 Center => (Min + Max) / 2;

    public float Width => Max.X - Min.X;

    public float Height => Max.Y - Min.Y;

    public static Bounds Around(Vector2 center, Vector2 size) => new(center - size / 2, center + size / 2);

    public static Bounds Of(ReadOnlySpan<Vector2> points)
    {
        if (points.IsEmpty) return default;
        var (min, max) = (points[0], points[0]);
        foreach (var point in points) (min, max) = (Vector2.Min(min, point), Vector2.Max(max, point));
        return new(min, max);
    }

    /// <summary>The upright box around this one after a transformation.</summary>
    public Bounds Transform(in Matrix3x2 matrix)
    {
        var (center, half) = ((Min + Max) * 0.5f, (Max - Min) * 0.5f);
        var x = center.X * matrix.M11 + center.Y * matrix.M21 + matrix.M31;
        var y = center.X * matrix.M12 + center.Y * matrix.M22 + matrix.M32;
        var reachX = half.X * MathF.Abs(matrix.M11) + half.Y * MathF.Abs(matrix.M21);
        var reachY = half.X * MathF.Abs(matrix.M12) + half.Y * MathF.Abs(matrix.M22);
        return new(new(x - reachX, y - reachY), new(x + reachX, y + reachY));
    }

    public bool Contains(Vector2 point) => point.X >= Min.X && point.X <= Max.X && point.Y >= Min.Y && point.Y <= Max.Y;

    public bool Overlaps(Bounds other) =>
        Min.X < other.Max.X && other.Min.X < Max.X && Min.Y < other.Max.Y && other.Min.Y < Max.Y;

    public Bounds Union(Bounds other) => new(Vector2.Min(Min, other.Min), Vector2.Max(Max, other.Max));

    /// <summary>What both have in common; empty at a legal place when they lie apart.</summary>
    public Bounds Intersect(Bounds other)
    {
        var min = Vector2.Max(Min, other.Min);
        return new(min, Vector2.Max(min, Vector2.Min(Max, other.Max)));
    }

    public Bounds Grow(float by) => new(Min - new Vector2(by), Max + new Vector2(by));
}
