namespace Dunetrekka.Engine;

/// <summary>What one call added to a <see cref="DrawList"/>.</summary>
/// <param name="firstIndex">Negative for quads, which need no indices of their own.</param>
readonly struct Piece(in DrawState state, int firstVertex, int vertexCount, int firstIndex, int indexCount)
{
    public readonly DrawState State = state;
    public readonly int FirstVertex = firstVertex, VertexCount = vertexCount, FirstIndex = firstIndex, IndexCount = indexCount;

    /// <summary>Plain colour fits into a batch of any texture.</summary>
    public bool IsPlain => State.Texture is null && State.Shader is null;
}
