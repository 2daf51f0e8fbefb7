using SkiaSharp;

namespace Dunetrekka.Engine;

/// <summary>A finished picture on its way into a texture: premultiplied, rows from top to bottom.</summary>
sealed record Pixels(byte[] Rgba, int Width, int Height)
{
    public static Pixels Paint(int width, int height, Action<SKCanvas> paint)
    {
        using var bitmap = new SKBitmap(new(width, height, SKColorType.Rgba8888, SKAlphaType.Premul));
        using var canvas = new SKCanvas(bitmap);
        paint(canvas);
        canvas.Flush();
        return new(bitmap.GetPixelSpan().ToArray(), width, height);
    }
}
