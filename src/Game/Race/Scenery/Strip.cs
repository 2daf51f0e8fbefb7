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
            (mesh.Sprite, mesh.SortingLayer, mesh.SortingOrder) = (sprite, layer, order);
            mesh.SetShape(points.AsSpan(piece), texturePoints.AsSpan(piece), Triangles(piece.End.Value - first));
        }
    }

    /// <summary>Of a band between so many points, which come in pairs.</summary>
    public static ushort[] Triangles(int points)
    {
        var triangles = new ushort[(points - 2) * 3];
        for (var i = 0; i < triangles.Length; i++) triangles[i] = (ushort)(i / 3 + i % 3);
        return triangles;
    }
}
