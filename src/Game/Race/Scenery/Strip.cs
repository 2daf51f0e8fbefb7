using System.Numerics;

namespace Dunetrekka.Game;

static class Strip
{
    /// <summary>Adds a band of quads between pairs of points, filled with a sprite.</summary>
    public static void Add(SceneObject to, Sprite sprite, Vector2[] points, Vector2[] texturePoints, string layer, int order = 0)
    {
        var triangles = new ushort[(points.Length - 2) * 3];
        for (var i = 0; i < triangles.Length; i++) triangles[i] = (ushort)(i / 3 + i % 3);

        var mesh = to.Add<MeshRenderer>();
        (mesh.Sprite, mesh.Shader, mesh.SortingLayer, mesh.SortingOrder) = (sprite, Shader.Plain, layer, order);
        mesh.SetShape(points, texturePoints, triangles);
    }
}
