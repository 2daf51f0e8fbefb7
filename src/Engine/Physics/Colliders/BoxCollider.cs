using System.Numerics;
using nkast.Aether.Physics2D.Collision.Shapes;

namespace Dunetrekka.Engine;

public sealed class BoxCollider : Collider
{
    readonly Vector2[] corners = new Vector2[4];

    public Vector2 Size { get; set => Set(ref field, value); } = Vector2.One;

    /// <summary>The centre in the object's space.</summary>
    public Vector2 Offset { get; set => Set(ref field, value); }

    internal override ReadOnlySpan<Vector2> Outline
    {
        get
        {
            var (min, max) = (Offset - Size / 2, Offset + Size / 2);
            (corners[0], corners[1], corners[2], corners[3]) = (min, new(max.X, min.Y), max, new(min.X, max.Y));
            return corners;
        }
    }

    internal override IEnumerable<Shape> Shapes(Matrix3x2 toBody, float density) =>
        [new PolygonShape(Outline.ToVertices(toBody), density)];
}
