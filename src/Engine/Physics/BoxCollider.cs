using System.Numerics;
using nkast.Aether.Physics2D.Collision.Shapes;

namespace Dunetrekka.Engine;

public sealed class BoxCollider : Collider
{
    readonly Vector2[] corners = new Vector2[4];

    public BoxCollider() => RefreshCorners();

    public Vector2 Size
    {
        get;
        set
        {
            field = value;
            RefreshCorners();
        }
    } = Vector2.One;

    /// <summary>The box's centre in the object's space.</summary>
    public Vector2 Offset
    {
        get;
        set
        {
            field = value;
            RefreshCorners();
        }
    }

    internal override ReadOnlySpan<Vector2> Outline => corners;

    internal override IEnumerable<Shape> Shapes(Matrix3x2 toBody, float density)
    {
        yield return new PolygonShape(corners.ToVertices(toBody), density);
    }

    void RefreshCorners()
    {
        var box = Bounds.Around(Offset, Size);
        (corners[0], corners[1], corners[2], corners[3]) = (box.Min, new(box.Max.X, box.Min.Y), box.Max, new(box.Min.X, box.Max.Y));
        Rebuild();
    }
}
