using Microsoft.Xna.Framework.Graphics;

namespace Dunetrekka.Engine;

/// <summary>The graphics card's copies of textures, made and brought up to date when they are drawn.</summary>
sealed class CardTextures(GraphicsDevice device) : IDisposable
{
    const int BytesPerPixel = 4, Slots = 8;

    readonly Texture white = new(1, 1) { Pixels = [255, 255, 255, 255] };
    byte[] cutting = [];

    /// <summary>The card's copy of a texture; white for none.</summary>
    public Texture2D Get(Texture? texture)
    {
        texture ??= white;
        if (texture.IsTarget) return Target(texture);

        var native = (Texture2D)(texture.Native ??= Adopt(new Texture2D(device, texture.Width, texture.Height)));
        if (texture.Pixels is null || texture.Changes.Count == 0) return native;

        foreach (var area in texture.Changes)
            native.SetData(0, new(area.X, area.Y, area.Width, area.Height), PixelsIn(area, texture), 0, area.Width * area.Height * BytesPerPixel);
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

    byte[] PixelsIn(System.Drawing.Rectangle area, Texture texture)
    {
        if (area.Width == texture.Width && area.Y == 0) return texture.Pixels!;
        var stride = area.Width * BytesPerPixel;
        if (cutting.Length < stride * area.Height) cutting = new byte[stride * area.Height];
        for (var row = 0; row < area.Height; row++)
            Array.Copy(texture.Pixels!, ((area.Y + row) * texture.Width + area.X) * BytesPerPixel, cutting, row * stride, stride);
        return cutting;
    }

    /// <summary>A new texture takes a slot of the card behind the library's back, and would be drawn in place of the one that had it.</summary>
    Texture2D Adopt(Texture2D made)
    {
        for (var i = 0; i < Slots; i++) device.Textures[i] = null;
        return made;
    }
}
