using System.Numerics;

namespace Dunetrekka.Engine;

/// <summary>Everything that one picture shows, from world and interface alike: vertices and the sorted pieces they form.</summary>
public sealed class DrawList
{
    static readonly ushort[] QuadIndices = [0, 1, 2, 0, 2, 3];

    /// <summary>Room for quads: four vertices each, from the upper left corner clockwise. Fill all of them.</summary>
    public Span<Vertex> Quads(in DrawState state, int count = 1) => throw new NotImplementedException();

    /// <summary>Room for any triangles; the indices count from the first of these vertices.</summary>
    public Span<Vertex> Mesh(in DrawState state, int vertexCount, ReadOnlySpan<ushort> indices) => throw new NotImplementedException();
}
