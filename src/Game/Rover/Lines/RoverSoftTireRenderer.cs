using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>Draws a tyre or a band of any shape, which moves with its object.</summary>
/// <param name="path">Closed, in the object's space.</param>
/// <param name="pattern">Is repeated along the path, its upper side to the left of it.</param>
public sealed class RoverSoftTireRenderer(Spline path, Sprite pattern, float trackWidth) : Component
{
    /// <summary>Metres, more or less.</summary>
    const float SegmentLength = 0.1f;

    public MeshRenderer Mesh { get; } = new() { Sprite = pattern };

    public void UpdateMesh()
    {
        var count = (int)MathF.Ceiling(path.Length / SegmentLength);
        var repeats = MathF.Round(path.Length / (trackWidth * pattern.Size.X / pattern.Size.Y));
        // The first pair of corners comes again at the end, where the pattern has run further.
        var points = new Vector2[(count + 1) * 2];
        var texturePoints = new Vector2[(count + 1) * 2];
        for (var i = 0; i <= count; i++)
        {
            var along = Vector2.Normalize(PointAt(i + 1) - PointAt(i - 1));
            var side = new Vector2(-along.Y, along.X) * trackWidth / 2;
            (points[i * 2], points[i * 2 + 1]) = (PointAt(i) + side, PointAt(i) - side);
            (texturePoints[i * 2], texturePoints[i * 2 + 1]) = (new(repeats * i / count, 1), new(repeats * i / count, 0));
        }
        Mesh.SetShape(points, texturePoints, Strip.Triangles(points.Length));

        Vector2 PointAt(int index) => path.At(path.Length * ((index + count) % count) / count);
    }

    protected override void OnCreated()
    {
        Object.Add(Mesh);
        UpdateMesh();
    }
}
