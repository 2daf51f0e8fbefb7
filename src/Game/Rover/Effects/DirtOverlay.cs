using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>The dirt on one body of a part. Its object lies in the middle of the body's pictures.</summary>
/// <param name="size">Of the pictures, in metres.</param>
sealed class DirtOverlay(SpriteRenderer[] pictures, Vector2 size, (Color Fluid, Color Outline) stain) : Component
{
    /// <summary>Pixels of the mask in a metre.</summary>
    const int Detail = 48;

    Camera? fluidCamera;

    public IReadOnlyList<SpriteRenderer> Pictures => pictures;

    /// <summary>While it's on, a camera gathers in a mask wherever it sees fluid behind the pictures.</summary>
    public void SetRenderEnabled(bool isEnabled) => (fluidCamera ??= AddCamera()).Enabled = isEnabled;

    /// <param name="hit">Where the acid is, from the middle.</param>
    public void Show(float frozenPower, float acidPower, Vector2 hit)
    {
        foreach (var picture in pictures) picture.Shader!.Values[DirtShader.PowersAndHitPos] = new(frozenPower, acidPower, hit.X, hit.Y);
    }

    protected override void OnCreated()
    {
        var fluid = stain.Fluid;
        var outline = stain.Outline;
        var kind = App.Random.NextSingle() * 100;
        foreach (var picture in pictures)
        {
            var values = (picture.Shader = DirtShader.Make()).Values;
            values[DirtShader.FluidColor] = new(fluid.R, fluid.G, fluid.B, 0);
            values[DirtShader.FluidColorOutline] = new(outline.R, outline.G, outline.B, 1);
            values[DirtShader.SizeAndKind] = new(size, kind, 0);
        }
    }

    // The masks would pile up on the graphics card from race to race.
    protected override void OnDestroyed() => fluidCamera?.Target?.Dispose();

    Camera AddCamera()
    {
        var mask = new Texture((int)size.X * Detail, (int)size.Y * Detail, isTarget: true);
        foreach (var picture in pictures)
        {
            picture.Shader!.Textures[0] = mask;
            picture.Shader.Values[DirtShader.FluidColor].W = 1;
        }
        return Object.Add(new Camera
        {
            Target = mask, Background = null, Depth = -1, CullingMask = LayerMask.Of(LayerPresets.Water), Size = size.Y / 2,
        });
    }
}
