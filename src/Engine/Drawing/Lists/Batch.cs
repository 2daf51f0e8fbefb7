namespace Dunetrekka.Engine;

/// <summary>Neighbouring pieces that the graphics card draws in one go.</summary>
struct Batch(in DrawState state, int firstIndex)
{
    public DrawState State = state;
    public int FirstIndex = firstIndex, IndexCount;
    public bool HasEffects;

    /// <summary>Whether a piece can be drawn together with those before it.</summary>
    public readonly bool Takes(in Piece piece)
    {
        ref readonly var other = ref piece.State;
        return State.Shader == other.Shader && State.Stencil == other.Stencil && State.Mask == other.Mask
            && (State.Texture == other.Texture && State.IsUnfiltered == other.IsUnfiltered
                || piece.IsPlain || State.Texture is null && State.Shader is null)
            && State.Clip == other.Clip;
    }
}
