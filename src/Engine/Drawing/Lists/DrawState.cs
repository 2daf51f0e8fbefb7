namespace Dunetrekka.Engine;

/// <summary>Where a piece belongs in the picture and what it is drawn with.</summary>
/// <param name="Texture">None draws plain colour.</param>
/// <param name="Layer">Sorted first: the sorting layer of the world, the canvas of the interface.</param>
/// <param name="Order">Sorted next; equal pieces keep the order in which they were added.</param>
/// <param name="Shader">None is the ordinary sprite shader.</param>
/// <param name="Clip">Upright rectangle outside of which nothing shows, in the coordinates of the pass.</param>
/// <param name="IsUnfiltered">Takes the nearest pixel of the texture instead of blending four: half the time without a graphics card.</param>
public readonly record struct DrawState(
    Texture? Texture, int Layer = 0, int Order = 0, Shader? Shader = null, Bounds? Clip = null,
    StencilUse Stencil = StencilUse.None, byte Mask = 0, bool IsUnfiltered = false);
