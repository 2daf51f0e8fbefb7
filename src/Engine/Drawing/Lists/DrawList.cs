using System.Numerics;
using System.Runtime.InteropServices;

namespace Dunetrekka.Engine;

/// <summary>Everything that one picture shows, from world and interface alike: vertices and the sorted pieces they form.</summary>
public sealed class DrawList
{
    const int SequenceBits = 24, OrderBits = 24, LayerBits = 16;

    Vertex[] vertices = new Vertex[4096];
    ushort[] meshIndices = new ushort[1024];
    int[] indices = new int[6144];
    Piece[] pieces = new Piece[1024], reordered = [];
    ulong[] keys = new ulong[1024];
    int vertexCount, meshIndexCount, indexCount, pieceCount, firstOfPass;
    readonly List<Batch> batches = [];
    readonly List<Pass> passes = [];
    readonly QuadCutter cutter = new();
    readonly Regrouper regrouper = new();
    bool isSorted = true;

    internal ArraySegment<Vertex> Vertices => new(vertices, 0, vertexCount);

    /// <summary>Triangles in the order of drawing.</summary>
    internal ArraySegment<int> Indices => new(indices, 0, indexCount);

    internal List<Batch> Batches => batches;

    internal List<Pass> Passes => passes;

    /// <summary>What the pass shows that is being listed; whatever lies beyond may be left out.</summary>
    internal Bounds View { get; set; } = Bounds.Around(default, new(1e9f));

    /// <summary>
    /// Room for quads: four vertices each, from the upper left corner clockwise. Fill all of them before asking for more room.
    /// </summary>
    public Span<Vertex> Quads(in DrawState state, int count = 1) => Add(state, count * 4, firstIndex: -1, count * 6);

    /// <summary>Room for any triangles; the indices count from the first of these vertices.</summary>
    public Span<Vertex> Mesh(in DrawState state, int vertexCount, ReadOnlySpan<ushort> indices)
    {
        var first = meshIndexCount;
        meshIndexCount += indices.Length;
        Grow(ref meshIndices, meshIndexCount);
        indices.CopyTo(meshIndices.AsSpan(first));
        return Add(state, vertexCount, first, indices.Length);
    }

    internal int PieceCount => pieceCount;

    /// <summary>Gives all pieces since the given one a common place in the picture; their own places count among themselves.</summary>
    internal void Unite(int firstPiece, in DrawState place)
    {
        var sorted = keys.AsSpan(firstPiece, pieceCount - firstPiece);
        sorted.Sort();
        Grow(ref reordered, sorted.Length);
        for (var i = 0; i < sorted.Length; i++) reordered[i] = pieces[PieceOf(sorted[i])];
        reordered.AsSpan(0, sorted.Length).CopyTo(pieces.AsSpan(firstPiece));
        for (var i = 0; i < sorted.Length; i++) sorted[i] = KeyOf(place, firstPiece + i);
        isSorted = false;
    }

    /// <summary>Takes upright rectangles out of the piece that was added last, if it is made of quads.</summary>
    internal void CutOut(ReadOnlySpan<Bounds> holes)
    {
        var piece = pieces[pieceCount - 1];
        if (holes.IsEmpty || piece.FirstIndex >= 0) return;
        var left = cutter.Cut(vertices.AsSpan(piece.FirstVertex, piece.VertexCount), holes);
        pieces[--pieceCount] = default;
        vertexCount = piece.FirstVertex;
        if (!left.IsEmpty) left.CopyTo(Quads(piece.State, left.Length / 4));
    }

    /// <summary>Just before the end of a pass: changes the order wherever that spares batches and can't be seen.</summary>
    /// <param name="leastChanges">Of the texture, from piece to piece: with fewer it doesn't pay.</param>
    internal void Regroup(int leastChanges = 40)
    {
        var sorted = keys.AsSpan(firstOfPass, pieceCount - firstOfPass);
        if (CountTextureChanges() < leastChanges) return;
        if (!isSorted) sorted.Sort();
        regrouper.Clear();
        for (var i = 0; i < sorted.Length; i++)
        {
            var index = PieceOf(sorted[i]);
            var group = regrouper.GroupOf(pieces[index], vertices.AsSpan(pieces[index].FirstVertex, pieces[index].VertexCount));
            sorted[i] = KeyOf(new(null, Layer: group, Order: i), index);
        }
        isSorted = false;
    }

    internal void Clear()
    {
        vertexCount = meshIndexCount = indexCount = firstOfPass = 0;
        Array.Clear(pieces, 0, pieceCount);
        pieceCount = 0;
        batches.Clear();
        passes.Clear();
    }

    /// <summary>Ends a pass: sorts what was added since the last one and joins it into batches.</summary>
    internal void EndPass(Matrix3x2 toClip, Vector2 pixelSize, Texture? target = null, Color? background = null)
    {
        var firstBatch = batches.Count;
        var sorted = keys.AsSpan(firstOfPass, pieceCount - firstOfPass);
        if (!isSorted) sorted.Sort();
        isSorted = true;
        foreach (var key in sorted) Append(pieces[PieceOf(key)], firstBatch);
        firstOfPass = pieceCount;
        passes.Add(new(toClip, pixelSize, target, background, firstBatch, batches.Count - firstBatch));
    }

    int CountTextureChanges()
    {
        var changes = 0;
        Texture? last = null;
        foreach (ref readonly var piece in pieces.AsSpan(firstOfPass..pieceCount))
            if (piece.State.Texture is { } texture && texture != last)
            {
                changes++;
                last = texture;
            }
        return changes;
    }

    Span<Vertex> Add(in DrawState state, int count, int firstIndex, int indexCount)
    {
        if (pieceCount == pieces.Length)
        {
            Grow(ref pieces, pieceCount + 1);
            Grow(ref keys, pieceCount + 1);
        }
        pieces[pieceCount] = new(state, vertexCount, count, firstIndex, indexCount);
        var key = KeyOf(state, pieceCount);
        isSorted &= pieceCount == firstOfPass || key > keys[pieceCount - 1];
        keys[pieceCount] = key;
        pieceCount++;

        var first = vertexCount;
        vertexCount += count;
        Grow(ref vertices, vertexCount);
        return vertices.AsSpan(first, count);
    }

    void Append(in Piece piece, int firstBatch)
    {
        var first = indexCount;
        indexCount += piece.IndexCount;
        Grow(ref indices, indexCount);
        FillIndices(indices.AsSpan(first, piece.IndexCount), piece);

        if (batches.Count == firstBatch || !batches[^1].Takes(piece)) batches.Add(new(piece.State, first));
        ref var batch = ref CollectionsMarshal.AsSpan(batches)[^1];
        batch.IndexCount += piece.IndexCount;
        if (batch.State.Texture is null && piece.State.Texture is not null) batch.State = piece.State;
        var own = vertices.AsSpan(piece.FirstVertex, piece.VertexCount);
        batch.HasEffects = batch.HasEffects || HaveEffects(own);
        if (!piece.IsPlain) return;
        foreach (ref var vertex in own) vertex.Texture = Vertex.Plain;
    }

    static bool HaveEffects(Span<Vertex> vertices)
    {
        foreach (ref readonly var vertex in vertices)
            if (vertex.Effects.Any) return true;
        return false;
    }

    void FillIndices(Span<int> place, in Piece piece)
    {
        if (piece.FirstIndex >= 0)
        {
            for (var i = 0; i < place.Length; i++) place[i] = piece.FirstVertex + meshIndices[piece.FirstIndex + i];
            return;
        }
        for (var vertex = piece.FirstVertex; place.Length > 0; vertex += 4)
        {
            (place[5], place[0], place[1], place[2]) = (vertex + 3, vertex, vertex + 1, vertex + 2);
            (place[3], place[4]) = (vertex, vertex + 2);
            place = place[6..];
        }
    }

    static ulong KeyOf(in DrawState place, int piece) =>
        Share(place.Layer, LayerBits) << OrderBits + SequenceBits | Share(place.Order, OrderBits) << SequenceBits | (uint)piece;

    static int PieceOf(ulong key) => (int)(key & (1 << SequenceBits) - 1);

    /// <summary>A number as a part of the sorting key, where all parts count from zero up.</summary>
    static ulong Share(int value, int bits) => (ulong)(Math.Clamp(value, -1 << bits - 1, (1 << bits - 1) - 1) + (1 << bits - 1));

    static void Grow<T>(ref T[] array, int count)
    {
        if (count > array.Length) Array.Resize(ref array, Math.Max(count, array.Length * 2));
    }
}
