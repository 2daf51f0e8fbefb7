using System.Numerics;

namespace Dunetrekka.Engine.Tests.Geometry;

public class PolygonTests
{
    static readonly Vector2[] Square = [new(0, 0), new(1, 0), new(1, 1), new(0, 1)];
    static readonly Vector2[] Hook = [new(0, 0), new(3, 0), new(3, 3), new(2, 3), new(2, 1), new(0, 1)];

    static readonly Dictionary<string, (Vector2[] A, Vector2[] B, bool Overlap)> Pairs = new()
    {
        ["apart"] = (Square, Moved(Square, 2, 0), false),
        ["side by side"] = (Square, Moved(Square, 1, 0), false),
        ["side by side, shifted"] = (Square, Moved(Square, 1, 0.3f), false),
        ["corner on corner"] = (Square, Moved(Square, 1, 1), false),
        ["a hair too close"] = (Square, Moved(Square, 0.9995f, 0), false),
        ["a little overlap"] = (Square, Moved(Square, 0.99f, 0), true),
        ["the same"] = (Square, Square, true),
        ["the same, the other way round"] = (Square, [.. Square.Reverse()], true),
        ["inside"] = (Moved(Hook, -1, -0.2f), [new(0.2f, 0.2f), new(0.4f, 0.2f), new(0.4f, 0.4f)], true),
        ["crossed bars"] = ([new(-3, 0), new(3, 0), new(3, 1), new(-3, 1)], [new(0, -3), new(1, -3), new(1, 3), new(0, 3)], true),
        ["in the hook's hollow"] = (Hook, Moved(Square, 1, 1), false),
        ["into the hook's arm"] = (Hook, Moved(Square, 1.1f, 1), true),
        ["turned against its side"] = (Square, [new(1, 0.5f), new(2, -0.5f), new(3, 0.5f), new(2, 1.5f)], false),
    };

    public static TheoryData<string> Names => [.. Pairs.Keys];

    [Theory, MemberData(nameof(Names))]
    public void Polygons_overlap_when_they_share_an_area(string name)
    {
        var (a, b, overlap) = Pairs[name];
        Assert.Equal(overlap, Polygon.Overlap(a, b));
        Assert.Equal(overlap, Polygon.Overlap(b, a));
        // Parts are turned, so the same must hold off the grid.
        Vector2[] turnedA = [.. a.Select(point => Angle.Rotate(point, 37) + new Vector2(40, 7))];
        Vector2[] turnedB = [.. b.Select(point => Angle.Rotate(point, 37) + new Vector2(40, 7))];
        Assert.Equal(overlap, Polygon.Overlap(turnedA, turnedB));
    }

    static Vector2[] Moved(Vector2[] corners, float x, float y) => [.. corners.Select(corner => corner + new Vector2(x, y))];

    [Theory, InlineData(false), InlineData(true)]
    public void Triangles_cover_a_polygon_with_a_bay_and_nothing_else(bool isClockwise)
    {
        Vector2[] corners = [new(0, 0), new(2, 0), new(5, 0), new(5, 4), new(4, 4), new(4, 1), new(1, 1), new(1, 4), new(0, 4)];
        if (isClockwise) Array.Reverse(corners);
        var areas = Polygon.Triangulate(corners).Chunk(3).Select(triangle =>
            Vector3.Cross(new(corners[triangle[1]] - corners[triangle[0]], 0), new(corners[triangle[2]] - corners[triangle[0]], 0)).Length() / 2);
        Assert.Equal(11, areas.Sum());
    }
}
