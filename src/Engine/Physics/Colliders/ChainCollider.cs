using System.Numerics;
using nkast.Aether.Physics2D.Collision.Shapes;
using nkast.Aether.Physics2D.Common;
using Vector2 = System.Numerics.Vector2;

namespace Dunetrekka.Engine;

/// <summary>A line of edges, for ground. Wheels roll over its joints smoothly.</summary>
public sealed class ChainCollider : CornerCollider
{
    // Metres.
    const float ShortestEdge = 0.01f;

    /// <summary>The corner before the first, if other ground leads up to this. Wheels then roll over that joint smoothly too.</summary>
    public Vector2? Before { get; init; }

    /// <summary>The corner after the last, if other ground goes on from this.</summary>
    public Vector2? After { get; init; }

    internal override IEnumerable<Shape> Shapes(Matrix3x2 toBody, float density)
    {
        var chain = new ChainShape(WithoutDoubles(Outline.ToVertices(toBody)));
        if (Before is { } before) chain.PrevVertex = Vector2.Transform(before, toBody).ToAether();
        if (After is { } after) chain.NextVertex = Vector2.Transform(after, toBody).ToAether();
        // Each edge knows its neighbours. The library could take the whole chain, but works out the contacts of all chains in one place,
        // whichever world they are in.
        for (var i = 0; i < chain.ChildCount; i++) yield return chain.GetChildEdge(i);
    }

    static Vertices WithoutDoubles(Vertices corners)
    {
        var kept = new Vertices(corners.Count);
        foreach (var corner in corners)
            if (kept.Count == 0 || Vector2.Distance(kept[^1].ToEngine(), corner.ToEngine()) > ShortestEdge) kept.Add(corner);
        return kept;
    }
}
