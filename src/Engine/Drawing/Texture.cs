using Rectangle = System.Drawing.Rectangle;

namespace Dunetrekka.Engine;

/// <summary>
/// Pixels for the graphics card, or a target that cameras draw into. Pixels are premultiplied RGBA; the card's copy
/// follows them when the texture is next drawn.
/// </summary>
public sealed class Texture(int width, int height, bool isTarget = false) : IDisposable
{
    public int Width => width;

    public int Height => height;

    public bool IsTarget => isTarget;

    /// <summary>Starts again beyond its edges instead of holding the outermost pixels.</summary>
    public bool Repeats { get; init; }

    /// <summary>Rows from top to bottom; none for targets and without a screen.</summary>
    public byte[]? Pixels { get; set; }

    /// <summary>The pixels won't change any more; they are let go once the card has its copy.</summary>
    internal bool IsFinished { get; init; }

    public bool IsDisposed { get; private set; }

    /// <summary>The graphics card's side of the texture.</summary>
    internal IDisposable? Native { get; set; }

    /// <summary>The pixels that the card's copy lacks.</summary>
    internal List<Rectangle> Changes { get; } = [new(0, 0, width, height)];

    /// <summary>Changes that lie close together go to the card as one.</summary>
    internal void MarkChanged(Rectangle area)
    {
        const int NeedlessPixels = 64 * 64;
        for (var i = 0; i < Changes.Count; i++)
        {
            var both = Rectangle.Union(Changes[i], area);
            if (PixelsIn(both) > PixelsIn(Changes[i]) + PixelsIn(area) + NeedlessPixels) continue;
            Changes[i] = both;
            return;
        }
        Changes.Add(area);

        static int PixelsIn(Rectangle box) => box.Width * box.Height;
    }

    internal void MarkUploaded()
    {
        Changes.Clear();
        if (IsFinished) Pixels = null;
    }

    public void Dispose()
    {
        IsDisposed = true;
        Native?.Dispose();
        Native = null;
        Pixels = null;
    }
}
