using System.Numerics;
using nkast.Aether.Physics2D.Collision.Shapes;
using nkast.Aether.Physics2D.Common.Decomposition;

namespace Dunetrekka.Engine;

/// <summary>A filled polygon, which may have dents but no holes.</summary>
public sealed class PolygonCollider : Collider
{
    Vector2[] points = [];

    /// <summary>The corners in order, in the object's space.</summary>
    public IReadOnlyList<Vector2> Points
    {
        get => points;
        set
        {
            points = [.. value];
            Rebuild();
        }
    }

    internal override ReadOnlySpan<Vector2> Outline => points;

    internal override IEnumerable<Shape> Shapes(Matrix3x2 toBody, float density) => points.Length < 3 ? [] :
        from piece in Triangulate.ConvexPartition(Outline.ToVertices(toBody), TriangulationAlgorithm.Bayazit)
        select new PolygonShape(piece, density);
}
