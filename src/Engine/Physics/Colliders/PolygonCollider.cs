using System.Numerics;
using nkast.Aether.Physics2D.Collision.Shapes;
using nkast.Aether.Physics2D.Common.Decomposition;

namespace Dunetrekka.Engine;

/// <summary>A filled polygon, which may have dents but no holes, and touches itself nowhere.</summary>
public sealed class PolygonCollider : CornerCollider
{
    internal override IEnumerable<Shape> Shapes(Matrix3x2 toBody, float density) => Points.Count < 3 ? [] :
        from piece in Triangulate.ConvexPartition(Outline.ToVertices(toBody), TriangulationAlgorithm.Bayazit)
        select new PolygonShape(piece, density);
}
