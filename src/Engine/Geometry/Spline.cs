using System.Numerics;

namespace Dunetrekka.Engine;

/// <summary>A path through points, smooth or straight from one to the next, measured by the way along it.</summary>
public sealed class Spline
{
    const int PiecesPerBend = 16;

    readonly List<Vector2> places = [];
    readonly List<float> distances = [];

    public Spline(IReadOnlyList<Vector2> points, bool smooth = true, bool closed = false)
    {
        IsSmooth = smooth;
        IsClosed = closed;
        Rebuild(points);
    }

    public event Action? Rebuilt;

    public bool IsSmooth { get; }

    public bool IsClosed { get; }

    public IReadOnlyList<Vector2> Points { get; private set; } = [];

    public float Length => distances[^1];

    /// <summary>Leads the path through other points.</summary>
    public void Rebuild(IReadOnlyList<Vector2> points)
    {
        Points = points;
        places.Clear();
        distances.Clear();
        Add(points[0]);
        for (var i = 0; i < (IsClosed ? points.Count : points.Count - 1); i++)
        {
            if (IsSmooth)
                for (var piece = 1; piece < PiecesPerBend; piece++) Add(Bend(i, (float)piece / PiecesPerBend));
            Add(PointBeside(i + 1));
        }
        Rebuilt?.Invoke();
    }

    /// <summary>The point at a distance from the start; beyond the ends it is the end.</summary>
    public Vector2 At(float distance)
    {
        var index = distances.BinarySearch(distance);
        if (index >= 0) return places[index];
        if (~index == 0) return places[0];
        if (~index == places.Count) return places[^1];
        var (from, to) = (~index - 1, ~index);
        return Vector2.Lerp(places[from], places[to], (distance - distances[from]) / (distances[to] - distances[from]));
    }

    void Add(Vector2 place)
    {
        distances.Add(places.Count == 0 ? 0 : Length + Vector2.Distance(places[^1], place));
        places.Add(place);
    }

    /// <summary>A point of the curve that leaves each point in the direction from its neighbour before to the one after.</summary>
    Vector2 Bend(int index, float t)
    {
        var (before, from, to, after) = (PointBeside(index - 1), PointBeside(index), PointBeside(index + 1), PointBeside(index + 2));
        return from + 0.5f * t * (to - before + t * (2 * before - 5 * from + 4 * to - after + t * (3 * (from - to) + after - before)));
    }

    Vector2 PointBeside(int index) =>
        Points[IsClosed ? (index + Points.Count) % Points.Count : Math.Clamp(index, 0, Points.Count - 1)];
}
