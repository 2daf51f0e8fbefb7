using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>The flat shapes that only the minimap sees. Each is a child of the thing that it stands for, and moves and goes with it.</summary>
public static class MinimapShapes
{
    /// <summary>Metres.</summary>
    const float ShortestStep = 1, EdgeWidth = 0.75f, Deepest = 60;

    /// <summary>Long ground comes in pieces that the camera can leave out.</summary>
    const int StepsInPiece = 32;

    const int EdgeOrder = (int)MinimapShapeKind.Ground + 1;

    /// <summary>In the order of <see cref="MinimapShapeKind"/>.</summary>
    static readonly Color[] Fills = [Color.Hex("#8A5CE6"), Color.Hex("#2576FD"), Colors.Warning, Colors.Neutral, Colors.Secondary];

    /// <param name="outline">The corners of a shape that doesn't cross itself, in the thing's own space.</param>
    public static void ShowOnMinimap(this SceneObject thing, MinimapShapeKind kind, IReadOnlyList<Vector2> outline)
    {
        var isTerrain = kind is MinimapShapeKind.Ground or MinimapShapeKind.Ceiling;
        var shape = AddShape(thing);
        var corners = isTerrain ? Thin(outline) : [.. outline];
        AddMesh(shape, corners, Polygon.Triangulate(corners), Fills[(int)kind], (int)kind);
        if (kind == MinimapShapeKind.Ground) AddEdge(shape, [.. corners, corners[0]]);
    }

    public static void ShowOnMinimap(this SceneObject thing, MinimapShapeKind kind, Bounds box) =>
        thing.ShowOnMinimap(kind, [box.Min, new(box.Max.X, box.Min.Y), box.Max, new(box.Min.X, box.Max.Y)]);

    /// <param name="surface">From left to right; all below it is ground.</param>
    public static void ShowGroundOnMinimap(this SceneObject thing, IReadOnlyList<Vector2> surface)
    {
        var shape = AddShape(thing);
        var line = Thin(surface);
        for (var first = 0; first < line.Length - 1; first += StepsInPiece)
        {
            var piece = line[first..Math.Min(first + StepsInPiece + 1, line.Length)];
            Vector2[] band = [.. piece.SelectMany(point => new[] { point, point with { Y = point.Y - Deepest } })];
            AddMesh(shape, band, Strip.Triangles(band.Length), Fills[(int)MinimapShapeKind.Ground], (int)MinimapShapeKind.Ground);
            AddEdge(shape, piece);
        }
    }

    static SceneObject AddShape(SceneObject thing) => new("Minimap", thing) { Layer = LayerPresets.Minimap };

    static void AddEdge(SceneObject shape, Vector2[] line)
    {
        var band = new Vector2[line.Length * 2];
        for (var i = 0; i < line.Length; i++)
        {
            var along = Angle.Of(line[Math.Min(i + 1, line.Length - 1)] - line[Math.Max(i - 1, 0)]);
            var across = Angle.Direction(along + 90) * EdgeWidth / 2;
            (band[i * 2], band[i * 2 + 1]) = (line[i] + across, line[i] - across);
        }
        AddMesh(shape, band, Strip.Triangles(band.Length), Colors.Text, EdgeOrder);
    }

    static void AddMesh(SceneObject shape, Vector2[] points, ushort[] triangles, Color color, int order) =>
        shape.Add(new MeshRenderer { Color = color, SortingOrder = order, IsExclusive = true }).SetShape(points, [], triangles);

    /// <summary>Leaves out corners too close to be told apart, but not those at the ends of a long side.</summary>
    static Vector2[] Thin(IReadOnlyList<Vector2> corners)
    {
        var kept = new List<Vector2> { corners[0] };
        for (var i = 1; i < corners.Count; i++)
            if (i == corners.Count - 1 || IsFar(corners[i], kept[^1]) || IsFar(corners[i], corners[i + 1])) kept.Add(corners[i]);
        return [.. kept];

        static bool IsFar(Vector2 a, Vector2 b) => Vector2.Distance(a, b) >= ShortestStep;
    }
}

/// <summary>What the minimap tells apart, from back to front.</summary>
public enum MinimapShapeKind { Zone, Pool, Obstacle, Ceiling, Ground }
