using Microsoft.Xna.Framework.Graphics;
using SkiaSharp;

namespace Dunetrekka.Engine;

static class Capture
{
    /// <summary>Writes what the screen is about to show as a PNG file.</summary>
    public static void Save(GraphicsDevice device, string file)
    {
        var screen = device.PresentationParameters;
        var info = new SKImageInfo(screen.BackBufferWidth, screen.BackBufferHeight, SKColorType.Rgba8888, SKAlphaType.Opaque);
        var pixels = new byte[info.BytesSize];
        device.GetBackBufferData(pixels);

        using var picture = SKImage.FromPixelCopy(info, pixels);
        using var png = picture.Encode(SKEncodedImageFormat.Png, 100);
        if (Path.GetDirectoryName(file) is { Length: > 0 } folder) Directory.CreateDirectory(folder);
        using var stream = File.Create(file);
        png.SaveTo(stream);
    }
}
