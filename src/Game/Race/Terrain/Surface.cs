using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>The upper line of the ground from left to right, with rounded corners.</summary>
public sealed class Surface
{
    /// <summary>Metres beyond an end that are more than any view shows.</summary>
    public const float Margin = 40;

    const float Radius = 0.8f;
    const float SmallestCut = 0.02f;
    const float DegreesPerEdge = 8;

    readonly List<Vector2> points = [];

    /// <param name="heights">Corners in metres; x never decreases.</param>
    /// <param name="left">Metres of level ground before them; 0 where it meets a neighbour.</param>
    /// <param name="right">The same beyond them.</param>
    public Surface(ReadOnlySpan<Vector2> heights, float left = Margin, float right = Margin)
    {
        List<Vector2> corners = [.. heights];
        if (left > 0) corners.Insert(0, heights[0] - new Vector2(left, 0));
        if (right > 0) corners.Add(heights[^1] + new Vector2(right, 0));
        points.Add(corners[0]);
        for (var i = 1; i < corners.Count - 1; i++) Round(corners[i - 1], corners[i], corners[i + 1]);
        points.Add(corners[^1]);
    }

    public IReadOnlyList<Vector2> Points => points;

    public float HeightAt(float x)
    {
        var edge = EdgeAt(x);
        var (from, to) = (points[edge], points[edge + 1]);
        return from.X == to.X ? from.Y : float.Lerp(from.Y, to.Y, Math.Clamp((x - from.X) / (to.X - from.X), 0, 1));
    }

    /// <summary>In degrees; rising ground is positive.</summary>
    public float SlopeBetween(float left, float right) => Angle.Of(new(right - left, HeightAt(right) - HeightAt(left)));

    public float LowestBetween(float left, float right)
    {
        var lowest = MathF.Min(HeightAt(left), HeightAt(right));
        for (var i = EdgeAt(left) + 1; i < points.Count && points[i].X < right; i++) lowest = MathF.Min(lowest, points[i].Y);
        return lowest;
    }

    /// <summary>The height below which there is soil all the way between two places; far below where it ends.</summary>
    public float SolidBetween(float left, float right) =>
        left < points[0].X || right > points[^1].X ? float.MinValue : LowestBetween(left, right);

    /// <summary>Its corners between two places, no two of them alike. A wall right at one of the places belongs to what follows.</summary>
    public Vector2[] Between(float left, float right)
    {
        const float Alike = 0.005f;
        List<Vector2> line = [Reaching(left)];
        var end = Reaching(right);
        foreach (var point in points)
            if (point.X >= left && point.X < right && Vector2.Distance(point, line[^1]) > Alike && Vector2.Distance(point, end) > Alike)
                line.Add(point);
        return end == line[0] ? [] : [.. line, end];

        Vector2 Reaching(float x)
        {
            var next = Math.Max(points.FindIndex(point => point.X >= x), 1);
            var (from, to) = (points[next - 1], points[next]);
            return new(x, float.Lerp(from.Y, to.Y, (x - from.X) / (to.X - from.X)));
        }
    }

    /// <summary>Where the ground comes up to the height of a point above it, on its left and on its right.</summary>
    public (float Left, float Right) ShoresAround(Vector2 point)
    {
        var edge = EdgeAt(point.X);
        var (left, right) = (points.FindLastIndex(edge, IsDry), points.FindIndex(edge + 1, IsDry));
        if (left < 0 || right < 0 || HeightAt(point.X) >= point.Y) throw new ArgumentException($"No hollow holds {point}.");
        return (Shore(points[left], points[left + 1]), Shore(points[right], points[right - 1]));

        bool IsDry(Vector2 corner) => corner.Y >= point.Y;
        float Shore(Vector2 dry, Vector2 wet) => float.Lerp(dry.X, wet.X, (dry.Y - point.Y) / (dry.Y - wet.Y));
    }

    /// <summary>The index of the point where the edge above or below a place begins.</summary>
    int EdgeAt(float x)
    {
        var (low, high) = (0, points.Count - 1);
        while (high - low > 1)
        {
            var middle = (low + high) / 2;
            if (points[middle].X <= x) low = middle;
            else high = middle;
        }
        return low;
    }

    void Round(Vector2 before, Vector2 corner, Vector2 after)
    {
        var (back, on) = (before - corner, after - corner);
        var bend = 180 - MathF.Abs(Angle.Between(Angle.Of(back), Angle.Of(on)));
        var cut = MathF.Min(Radius * MathF.Tan(Angle.ToRadians(bend / 2)), MathF.Min(back.Length(), on.Length()) / 2);
        if (cut < SmallestCut)
        {
            points.Add(corner);
            return;
        }
        var (start, end) = (corner + Vector2.Normalize(back) * cut, corner + Vector2.Normalize(on) * cut);
        var edges = (int)MathF.Ceiling(bend / DegreesPerEdge);
        for (var i = 0; i <= edges; i++)
        {
            var share = (float)i / edges;
            points.Add(Vector2.Lerp(Vector2.Lerp(start, corner, share), Vector2.Lerp(corner, end, share), share));
        }
    }
}
