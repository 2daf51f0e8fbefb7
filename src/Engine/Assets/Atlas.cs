using System.Numerics;
using System.Runtime.InteropServices;

namespace Dunetrekka.Engine;

/// <summary>Keeps pictures in textures: small ones share pages, large ones have a texture of their own.</summary>
sealed class Atlas : IDisposable
{
    // Around each picture its outermost pixels are repeated, so that no neighbour shines in at its edge.
    const int Padding = 2;
    const int LargestShared = 512;

    readonly List<AtlasPage> pages = [];
    readonly HashSet<Texture> alone = [];

    /// <summary>Stores a picture; texture coordinates are of its upper left and lower right corner.</summary>
    public (Texture Texture, (Vector2 TopLeft, Vector2 BottomRight) Area) Add(Pixels picture, bool isPattern = false)
    {
        if (isPattern || picture.Width > LargestShared || picture.Height > LargestShared)
        {
            var texture = new Texture(picture.Width, picture.Height) { Pixels = picture.Rgba, Repeats = isPattern, IsFinished = true };
            alone.Add(texture);
            return (texture, (Vector2.Zero, Vector2.One));
        }

        var (width, height) = (picture.Width + 2 * Padding, picture.Height + 2 * Padding);
        AtlasPage? page = null;
        var (x, y) = (0, 0);
        foreach (var candidate in pages)
            if (candidate.TryTake(width, height, out x, out y))
            {
                page = candidate;
                break;
            }
        if (page is null)
        {
            // A large one would stop the picture; they are made ahead.
            pages.Add(page = new(pages is [] ? AtlasPage.Large : AtlasPage.Small));
            page.TryTake(width, height, out x, out y);
        }
        Copy(picture, page.Texture, x, y);

        var corner = new Vector2(x + Padding, y + Padding);
        return (page.Texture, (corner / page.Size, (corner + new Vector2(picture.Width, picture.Height)) / page.Size));
    }

    public bool HasEmptyPage => pages is [.., { IsEmpty: true }];

    public void AddPage(AtlasPage page) => pages.Add(page);

    public bool IsAlone(Texture texture) => alone.Contains(texture);

    /// <summary>Frees a texture that holds a single picture.</summary>
    public void Remove(Texture texture)
    {
        alone.Remove(texture);
        texture.Dispose();
    }

    public void Dispose()
    {
        foreach (var texture in alone) texture.Dispose();
        foreach (var page in pages) page.Texture.Dispose();
    }

    static void Copy(Pixels picture, Texture page, int left, int top)
    {
        var from = MemoryMarshal.Cast<byte, uint>(picture.Rgba);
        var to = MemoryMarshal.Cast<byte, uint>(page.Pixels.AsSpan());
        var width = picture.Width;
        for (var row = -Padding; row < picture.Height + Padding; row++)
        {
            var source = from.Slice(Math.Clamp(row, 0, picture.Height - 1) * width, width);
            var target = to.Slice((top + Padding + row) * page.Width + left, width + 2 * Padding);
            target[..Padding].Fill(source[0]);
            source.CopyTo(target[Padding..]);
            target[^Padding..].Fill(source[^1]);
        }
        page.MarkChanged(new(left, top, picture.Width + 2 * Padding, picture.Height + 2 * Padding));
    }
}
