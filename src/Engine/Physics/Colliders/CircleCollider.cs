using System.Numerics;
using nkast.Aether.Physics2D.Collision.Shapes;

namespace Dunetrekka.Engine;

public sealed class CircleCollider : Collider
{
    readonly Vector2[] outline = new Vector2[24];

    public float Radius { get; set => Set(ref field, value); } = 0.5f;

    /// <summary>The centre in the object's space.</summary>
    public Vector2 Offset { get; set => Set(ref field, value); }

    public override Bounds Bounds =>
        Bounds.Around(Object.LocalToWorld(Offset), new(Radius * 2 * LargerScale(Object.ToWorld)));

    internal override ReadOnlySpan<Vector2> Outline
    {
        get
        {
            for (var i = 0; i < outline.Length; i++) outline[i] = Offset + Radius * Angle.Direction(i * 360f / outline.Length);
            return outline;
        }
    }

    internal override IEnumerable<Shape> Shapes(Matrix3x2 toBody, float density) =>
        [new CircleShape(Radius * LargerScale(toBody), density) { Position = Vector2.Transform(Offset, toBody).ToAether() }];

    static float LargerScale(Matrix3x2 matrix) =>
        MathF.Max(new Vector2(matrix.M11, matrix.M12).Length(), new Vector2(matrix.M21, matrix.M22).Length());
}
