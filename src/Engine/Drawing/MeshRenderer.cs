using System.Numerics;

namespace Dunetrekka.Engine;

/// <summary>Shows triangles that are made at run time, in plain colour or filled with a sprite.</summary>
public sealed class MeshRenderer : Renderer
{
    Vector2[] points = [], texturePoints = [];
    ushort[] triangles = [];
    Bounds bounds;

    /// <summary>What fills the triangles; without a sprite they have a plain colour.</summary>
    public Sprite? Sprite { get; set; }

    /// <summary>Moves the sprite over the triangles, as a share of its size.</summary>
    public Vector2 TextureOffset { get; set; }

    /// <summary>Only for a strip of pairs of corners from left to right: those that are drawn, as far as a camera sees them.</summary>
    public Range? ShownCorners { get; set; }

    public override Bounds WorldBounds => bounds.Transform(Object.ToWorld);

    /// <summary>Sets the shape anew.</summary>
    /// <param name="points">Corners in the object's space.</param>
    /// <param name="texturePoints">The sprite's point at each corner, from 0, 0 at its lower left to 1, 1; a pattern goes on beyond.</param>
    /// <param name="triangles">Three corners each.</param>
    public void SetShape(ReadOnlySpan<Vector2> points, ReadOnlySpan<Vector2> texturePoints, ReadOnlySpan<ushort> triangles)
    {
        this.texturePoints = texturePoints.ToArray();
        this.triangles = triangles.ToArray();
        this.points = new Vector2[points.Length];
        MovePoints(points);
    }

    /// <summary>Moves the corners of the present shape.</summary>
    public void MovePoints(ReadOnlySpan<Vector2> newPoints)
    {
        newPoints.CopyTo(points);
        bounds = Bounds.Of(newPoints[ShownCorners ?? Range.All]);
    }

    public override void Draw(DrawList list, in DrawState place)
    {
        if (Sprite is { Texture: null }) return;
        var toWorld = Object.ToWorld;
        var tint = Vertex.Pack(Color);
        var (first, count) = ShownCorners is { } shown ? InView(shown, list.View) : (0, points.Length);
        var vertices = list.Mesh(place with { Texture = Sprite?.Texture }, count, triangles.AsSpan(..^(3 * (points.Length - count))));
        for (var i = first; i < first + count; i++)
        {
            var texturePoint = i < texturePoints.Length ? texturePoints[i] + TextureOffset : default;
            vertices[i - first] = new(
                Vector2.Transform(points[i], toWorld), Sprite?.ToTexture(texturePoint) ?? texturePoint, tint, Effects);
        }
    }

    (int First, int Count) InView(Range corners, Bounds view)
    {
        var (first, count) = corners.GetOffsetAndLength(points.Length);
        if (!Matrix3x2.Invert(Object.ToWorld, out var toOwn)) return (first, count);
        view = view.Transform(toOwn);
        while (count > 4 && points[first + 2].X < view.Min.X) (first, count) = (first + 2, count - 2);
        while (count > 4 && points[first + count - 4].X > view.Max.X) count -= 2;
        return (first, count);
    }
}
