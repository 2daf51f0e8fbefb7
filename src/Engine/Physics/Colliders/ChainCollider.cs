using System.Numerics;
using nkast.Aether.Physics2D.Collision.Shapes;
using nkast.Aether.Physics2D.Common;
using Vector2 = System.Numerics.Vector2;

namespace Dunetrekka.Engine;

/// <summary>A line of edges, for ground. Wheels roll over its joints smoothly.</summary>
public sealed class ChainCollider : CornerCollider
{
    // Metres. Long ground is held in pieces, each of which knows the next corner of its neighbours.
    const float PieceLength = 50;
    const float ShortestEdge = 0.01f;

    /// <summary>The corner before the first, if other ground leads up to this. Wheels then roll over that joint smoothly too.</summary>
    public Vector2? Before { get; init; }

    /// <summary>The corner after the last, if this leads up to other ground. Wheels then roll over that joint smoothly too.</summary>
    public Vector2? After { get; init; }

    internal override IEnumerable<Shape> Shapes(Matrix3x2 toBody, float density)
    {
        var corners = WithoutDoubles(Outline.ToVertices(toBody));
        for (int start = 0, end = 0; end < corners.Count - 1; start = end)
        {
            for (var length = 0f; end < corners.Count - 1 && length < PieceLength; end++)
                length += Vector2.Distance(corners[end].ToEngine(), corners[end + 1].ToEngine());
            var piece = new ChainShape(new Vertices(corners.GetRange(start, end - start + 1)));
            if (start > 0) piece.PrevVertex = corners[start - 1];
            else if (Before is { } before) piece.PrevVertex = Vector2.Transform(before, toBody).ToAether();
            if (end < corners.Count - 1) piece.NextVertex = corners[end + 1];
            else if (After is { } after) piece.NextVertex = Vector2.Transform(after, toBody).ToAether();
            yield return piece;
        }
    }

    static Vertices WithoutDoubles(Vertices corners)
    {
        var kept = new Vertices(corners.Count);
        foreach (var corner in corners)
            if (kept.Count == 0 || Vector2.Distance(kept[^1].ToEngine(), corner.ToEngine()) > ShortestEdge) kept.Add(corner);
        return kept;
    }
}
