using System.Numerics;
using System.Runtime.InteropServices;
using SkiaSharp;

namespace Dunetrekka.Engine;

/// <summary>A finished picture on its way into a texture: premultiplied, rows from top to bottom.</summary>
sealed record Pixels(byte[] Rgba, int Width, int Height)
{
    const int MostColumns = 64;

    /// <summary>The least pixel with full alpha.</summary>
    const uint Opaque = 0xFF000000;

    public static Pixels Paint(int width, int height, Action<SKCanvas> paint)
    {
        var rgba = new byte[width * height * 4];
        using var pinned = new PinnedGCHandle<byte[]>(rgba);
        using var bitmap = new SKBitmap();
        bitmap.InstallPixels(new(width, height, SKColorType.Rgba8888, SKAlphaType.Premul), Marshal.UnsafeAddrOfPinnedArrayElement(rgba, 0));
        using var canvas = new SKCanvas(bitmap);
        paint(canvas);
        canvas.Flush();
        return new(rgba, width, height);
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

    /// <summary>How high the opaque pixels on the lower edge reach, in columns from left to right, as shares of the height.</summary>
    public float[] FindSolidLine()
    {
        var heights = new float[Math.Min(MostColumns, Width)];
        for (var i = 0; i < heights.Length; i++)
        {
            // The pixels beside and above take part in the soft edge.
            var (left, right) = (Math.Max(i * Width / heights.Length - 1, 0), Math.Min((i + 1) * Width / heights.Length + 1, Width));
            var rows = 0;
            while (rows < Height && IsOpaque(Height - 1 - rows, left, right)) rows++;
            heights[i] = Math.Max(rows - 1, 0) / (float)Height;
        }
        return heights;
    }

    /// <summary>A large opaque rectangle around the middle, less its soft edge.</summary>
    /// <param name="place">Of the whole picture, y up.</param>
    public Bounds? FindSolid(Bounds place)
    {
        var (x, y) = (Width / 2, Height / 2);
        var left = Row(y)[..x].LastIndexOfAnyExceptInRange(Opaque, uint.MaxValue) + 1;
        var right = Row(y)[x..].IndexOfAnyExceptInRange(Opaque, uint.MaxValue) is var run and >= 0 ? x + run : Width;
        Bounds? best = null;
        var most = 0;
        // A narrower one gets past round corners.
        for (var inset = 0; inset < Math.Min(x - left, right - x); inset = inset * 2 + 1)
        {
            var (from, to, top, bottom) = (left + inset, right - inset, y, y);
            while (top > 0 && IsOpaque(top - 1, from, to)) top--;
            while (bottom < Height && IsOpaque(bottom, from, to)) bottom++;
            var size = Math.Max(to - from - 2, 0) * (bottom - top - 2);
            if (size > most)
            {
                best = new(At(from + 1, bottom - 1), At(to - 1, top + 1));
                most = size;
            }
            if (most >= (to - from - 2) * (Height - 4)) break;
        }
        return best;

        Vector2 At(int column, int row) => place.Min + new Vector2(column, Height - row) / new Vector2(Width, Height) * place.Size;
    }

    ReadOnlySpan<uint> Row(int row) => MemoryMarshal.Cast<byte, uint>(Rgba).Slice(row * Width, Width);

    bool IsOpaque(int row, int left, int right) => !Row(row)[left..right].ContainsAnyExceptInRange(Opaque, uint.MaxValue);
}
