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

    /// <summary>The box around all visible pixels and the clear ones next to them; a single pixel when there are none.</summary>
    public SKRectI FindVisible()
    {
        var box = new SKRectI(Width, Height, 0, 0);
        for (var y = 0; y < Height; y++)
            for (var x = 0; x < Width; x++)
                if (Rgba[(y * Width + x) * 4 + 3] > 0)
                    box = new(Math.Min(box.Left, x - 1), Math.Min(box.Top, y - 1), Math.Max(box.Right, x + 2), Math.Max(box.Bottom, y + 2));
        box.Intersect(new(0, 0, Width, Height));
        return box.IsEmpty ? new(0, 0, 1, 1) : box;
    }

    public Pixels Cut(SKRectI box)
    {
        var rgba = new byte[box.Width * box.Height * 4];
        for (var y = 0; y < box.Height; y++)
            Rgba.AsSpan(((box.Top + y) * Width + box.Left) * 4, box.Width * 4).CopyTo(rgba.AsSpan(y * box.Width * 4));
        return new(rgba, box.Width, box.Height);
    }

    /// <summary>How high the visible pixels reach, in columns from left to right, as shares of the height.</summary>
    public float[] FindSkyline()
    {
        const int MostColumns = 64;
        var heights = new float[Math.Min(MostColumns, Width)];
        for (var i = 0; i < heights.Length; i++)
        {
            var (left, right) = (i * Width / heights.Length, (i + 1) * Width / heights.Length);
            var row = 0;
            while (row < Height && !Rgba.AsSpan((row * Width + left) * 4, (right - left) * 4).ContainsAnyExcept((byte)0)) row++;
            // The row above the first one takes part in its soft edge.
            if (row < Height) heights[i] = 1 - Math.Max(row - 1, 0) / (float)Height;
        }
        return heights;
    }
}
