using Microsoft.Xna.Framework.Graphics;

namespace Dunetrekka.Engine;

/// <summary>The graphics card's copies of textures, made and brought up to date when they are drawn.</summary>
sealed class CardTextures(GraphicsDevice device) : IDisposable
{
    const int BytesPerPixel = 4, Slots = 8;

    readonly Texture white = new(1, 1) { Pixels = [255, 255, 255, 255] };

    /// <summary>White for none.</summary>
    public Texture2D Get(Texture? texture)
    {
        texture ??= white;
        if (texture.IsTarget) return Target(texture);

        var native = (Texture2D)(texture.Native ??= Adopt(new Texture2D(device, texture.Width, texture.Height)));
        var (first, end) = (texture.ChangedRows.Start.Value, texture.ChangedRows.End.Value);
        if (texture.Pixels is null || first == end) return native;

        var stride = texture.Width * BytesPerPixel;
        native.SetData(0, new(0, first, texture.Width, end - first), texture.Pixels, first * stride, (end - first) * stride);
        texture.MarkUploaded();
        return native;
    }

    public RenderTarget2D Target(Texture texture)
    {
        if (texture.Native is RenderTarget2D known) return known;
        var target = new RenderTarget2D(
            device, texture.Width, texture.Height, mipMap: false, SurfaceFormat.Color, DepthFormat.Depth24Stencil8, 0,
            RenderTargetUsage.PreserveContents);
        target.SetData(new byte[texture.Width * texture.Height * BytesPerPixel]); // the card may hand out used memory
        texture.Native = Adopt(target);
        return target;
    }

    public void Dispose() => white.Dispose();

    /// <summary>A new texture takes a slot of the card behind the library's back, and would be drawn in place of the one that had it.</summary>
    Texture2D Adopt(Texture2D made)
    {
        for (var i = 0; i < Slots; i++) device.Textures[i] = null;
        return made;
    }
}
