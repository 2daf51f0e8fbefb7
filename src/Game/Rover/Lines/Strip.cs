using System.Numerics;

namespace Dunetrekka.Game;

static class Strip
{
    const int QuadsPerPiece = 60;

    /// <summary>Adds a band of quads between pairs of points, filled with a sprite, in pieces that the camera can leave out.</summary>
    public static void Add(SceneObject to, Sprite sprite, Vector2[] points, Vector2[] texturePoints, string layer, int order = 0)
    {
        for (var first = 0; first < points.Length - 2; first += QuadsPerPiece * 2)
        {
            var piece = first..Math.Min(first + QuadsPerPiece * 2 + 2, points.Length);
            var mesh = to.Add<MeshRenderer>();
            mesh.Sprite = sprite;
            mesh.SortingLayer = layer;
            mesh.SortingOrder = order;
            mesh.SetShape(points.AsSpan(piece), texturePoints.AsSpan(piece), Triangles(piece.End.Value - first));
        }
    }

    /// <summary>Cuts a line into edges that are short enough for a band to follow it.</summary>
    public static Vector2[] Divide(IReadOnlyList<Vector2> corners)
    {
        const float LongestStep = 0.25f, ShortestStep = 0.001f;
        var line = new List<Vector2> { corners[0] };
        for (var i = 1; i < corners.Count; i++)
        {
            var steps = (int)MathF.Ceiling((Vector2.Distance(corners[i - 1], corners[i]) - ShortestStep) / LongestStep);
            for (var step = 1; step <= steps; step++) line.Add(Vector2.Lerp(corners[i - 1], corners[i], (float)step / steps));
        }
        return [.. line];
    }

    /// <summary>The triangles of a band between so many points, which come in pairs.</summary>
    public static ushort[] Triangles(int points)
    {
        var triangles = new ushort[(points - 2) * 3];
        for (var i = 0; i < triangles.Length; i++) triangles[i] = (ushort)(i / 3 + i % 3);
        return triangles;
    }
}
