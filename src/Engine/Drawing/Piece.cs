namespace Dunetrekka.Engine;

/// <summary>What one call added to a <see cref="DrawList"/>.</summary>
/// <param name="FirstIndex">Negative for quads, which need no indices of their own.</param>
readonly record struct Piece(DrawState State, int FirstVertex, int VertexCount, int FirstIndex, int IndexCount)
{
    /// <summary>Plain colour fits into a batch of any texture.</summary>
    public bool IsPlain => State.Texture is null && State.Shader is null;
}
