using System.Numerics;
using System.Runtime.InteropServices;

namespace Dunetrekka.Engine;

/// <summary>
/// Lets a piece join an earlier batch if it touches nothing that is drawn in between. A row of tiles whose frames, pictures and letters lie
/// in different textures then takes as many batches as one tile.
/// </summary>
sealed class Regrouper
{
    const int FarthestBack = 32;

    readonly List<(Batch Batch, Bounds Area)> groups = [];

    public void Clear() => groups.Clear();

    /// <summary>To be asked from back to front. Groups are drawn in the order of their numbers.</summary>
    public int GroupOf(in Piece piece, ReadOnlySpan<Vertex> vertices)
    {
        var (min, max) = (new Vector2(float.MaxValue), new Vector2(float.MinValue));
        var hasEffects = false;
        foreach (ref readonly var vertex in vertices)
        {
            (min, max) = (Vector2.Min(min, vertex.Position), Vector2.Max(max, vertex.Position));
            hasEffects |= vertex.Effects.Any;
        }

        var known = CollectionsMarshal.AsSpan(groups);
        var area = new Bounds(min, max);
        var found = known.Length;
        for (var i = known.Length - 1; i >= Math.Max(known.Length - FarthestBack, 0); i--)
        {
            if (known[i].Batch.HasEffects == hasEffects && known[i].Batch.Takes(piece)) found = i;
            if (known[i].Area.Overlaps(area)) break;
        }
        if (found == known.Length) groups.Add((new(piece.State, firstIndex: 0) { HasEffects = hasEffects }, area));
        else
        {
            ref var group = ref known[found];
            group.Area = new(Vector2.Min(group.Area.Min, min), Vector2.Max(group.Area.Max, max));
            if (group.Batch.State.Texture is null) group.Batch.State = piece.State;
        }
        return found;
    }
}
