using System.Numerics;

namespace Dunetrekka.Engine;

/// <summary>Questions about simple polygons, convex or not, given by their corners in either direction.</summary>
public static class Polygon
{
    /// <summary>Polygons that go less deep than this into each other only touch.</summary>
    const float Touch = 0.001f;

    public static bool Contains(ReadOnlySpan<Vector2> corners, Vector2 point)
    {
        var inside = false;
        for (int i = 0, j = corners.Length - 1; i < corners.Length; j = i++)
        {
            var (a, b) = (corners[i], corners[j]);
            if (a.Y > point.Y != b.Y > point.Y && point.X < a.X + (point.Y - a.Y) / (b.Y - a.Y) * (b.X - a.X)) inside = !inside;
        }
        return inside;
    }

    /// <summary>Whether the polygons share an area; touching corners and edges don't count.</summary>
    public static bool Overlap(ReadOnlySpan<Vector2> a, ReadOnlySpan<Vector2> b) =>
        Bounds.Of(a).Overlaps(Bounds.Of(b))
        && (HasEdgeInside(a, b) || HasEdgeInside(b, a) || Contains(b, PointInside(a)) || Contains(a, PointInside(b)));

    /// <summary>Fills the polygon with triangles, as three numbers of corners each. What crosses itself is left open.</summary>
    public static ushort[] Triangulate(Vector2[] corners)
    {
        var left = Enumerable.Range(0, corners.Length).Select(index => (ushort)index).ToList();
        if (left.Sum(index => Cross(corners[index], corners[(index + 1) % corners.Length])) < 0) left.Reverse();
        var triangles = new List<ushort>();
        for (int at = 0, misses = 0; left.Count >= 3 && misses < left.Count; at = (at + 1) % left.Count)
        {
            var (a, b, c) = (left[(at + left.Count - 1) % left.Count], left[at], left[(at + 1) % left.Count]);
            misses++;
            if (!IsEar(corners[a], corners[b], corners[c])) continue;
            triangles.AddRange(a, b, c);
            left.RemoveAt(at);
            misses = 0;
        }
        return [.. triangles];

        bool IsEar(Vector2 a, Vector2 b, Vector2 c)
        {
            if (Cross(b - a, c - b) is var turn and <= 0) return turn == 0;
            foreach (var index in left)
                if (corners[index] is var point && point != a && point != b && point != c
                    && Cross(b - a, point - a) >= 0 && Cross(c - b, point - b) >= 0 && Cross(a - c, point - c) >= 0) return false;
            return true;
        }
    }

    /// <summary>Cuts the edges of one polygon where they cross the lines of the other's, and asks for each piece.</summary>
    static bool HasEdgeInside(ReadOnlySpan<Vector2> edges, ReadOnlySpan<Vector2> polygon)
    {
        Span<float> cuts = stackalloc float[polygon.Length + 2];
        for (int i = 0, j = edges.Length - 1; i < edges.Length; j = i++)
        {
            var (from, way) = (edges[j], edges[i] - edges[j]);
            var count = 0;
            cuts[count++] = 0;
            cuts[count++] = 1;
            for (int k = 0, l = polygon.Length - 1; k < polygon.Length; l = k++)
            {
                var side = polygon[k] - polygon[l];
                var cut = Cross(polygon[l] - from, side) / Cross(way, side);
                if (cut is > 0 and < 1) cuts[count++] = cut;
            }
            cuts[..count].Sort();
            for (var k = 1; k < count; k++)
                if (IsDeepInside(polygon, from + way * (cuts[k - 1] + cuts[k]) / 2)) return true;
        }
        return false;
    }

    static bool IsDeepInside(ReadOnlySpan<Vector2> corners, Vector2 point)
    {
        if (!Contains(corners, point)) return false;
        for (int i = 0, j = corners.Length - 1; i < corners.Length; j = i++)
        {
            var side = corners[i] - corners[j];
            var share = Math.Clamp(Vector2.Dot(point - corners[j], side) / side.LengthSquared(), 0, 1);
            if (Vector2.Distance(point, corners[j] + side * share) < Touch) return false;
        }
        return true;
    }

    /// <summary>The middle of the widest stretch inside, at a height between two corners.</summary>
    static Vector2 PointInside(ReadOnlySpan<Vector2> corners)
    {
        Span<float> values = stackalloc float[corners.Length];
        for (var i = 0; i < corners.Length; i++) values[i] = corners[i].Y;
        var height = WidestGap(values, step: 1);

        var count = 0;
        for (int i = 0, j = corners.Length - 1; i < corners.Length; j = i++)
        {
            var (a, b) = (corners[i], corners[j]);
            if (a.Y > height != b.Y > height) values[count++] = a.X + (height - a.Y) / (b.Y - a.Y) * (b.X - a.X);
        }
        return new(WidestGap(values[..count], step: 2), height);
    }

    static float WidestGap(Span<float> values, int step)
    {
        values.Sort();
        var widest = 1;
        for (var i = 1; i < values.Length; i += step)
            if (values[i] - values[i - 1] > values[widest] - values[widest - 1]) widest = i;
        return (values[widest] + values[widest - 1]) / 2;
    }

    static float Cross(Vector2 a, Vector2 b) => a.X * b.Y - a.Y * b.X;
}
