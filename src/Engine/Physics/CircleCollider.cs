using System.Numerics;
using nkast.Aether.Physics2D.Collision.Shapes;

namespace Dunetrekka.Engine;

public sealed class CircleCollider : Collider
{
    const int Corners = 24;

    readonly Vector2[] outline = new Vector2[Corners];

    public CircleCollider() => RefreshOutline();

    public float Radius
    {
        get;
        set
        {
            field = value;
            RefreshOutline();
        }
    } = 0.5f;

    public Vector2 Offset
    {
        get;
        set
        {
            field = value;
            RefreshOutline();
        }
    }

    public override Bounds Bounds =>
        Bounds.Around(Object.LocalToWorld(Offset), new(Radius * 2 * LargerScale(Object.ToWorld)));

    internal override ReadOnlySpan<Vector2> Outline => outline;

    internal override IEnumerable<Shape> Shapes(Matrix3x2 toBody, float density)
    {
        yield return new CircleShape(Radius * LargerScale(toBody), density) { Position = Vector2.Transform(Offset, toBody).ToAether() };
    }

    static float LargerScale(Matrix3x2 matrix) =>
        MathF.Max(new Vector2(matrix.M11, matrix.M12).Length(), new Vector2(matrix.M21, matrix.M22).Length());

    void RefreshOutline()
    {
        for (var i = 0; i < Corners; i++) outline[i] = Offset + Radius * Angle.Direction(i * 360f / Corners);
        Rebuild();
    }
}
