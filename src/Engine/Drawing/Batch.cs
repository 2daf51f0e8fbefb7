namespace Dunetrekka.Engine;

/// <summary>Neighbouring pieces that the graphics card draws in one go.</summary>
readonly record struct Batch(DrawState State, int FirstIndex, int IndexCount)
{
    /// <summary>The batch with one more piece, or nothing when the piece needs another state.</summary>
    public Batch? Join(in Piece piece)
    {
        var (mine, other) = (State, piece.State);
        if (mine.Shader != other.Shader || mine.Stencil != other.Stencil || mine.Mask != other.Mask || mine.Clip != other.Clip) return null;
        if (mine.Texture != other.Texture && !piece.IsPlain && (mine.Texture is not null || mine.Shader is not null)) return null;
        return new(mine with { Texture = mine.Texture ?? other.Texture }, FirstIndex, IndexCount + piece.IndexCount);
    }
}
