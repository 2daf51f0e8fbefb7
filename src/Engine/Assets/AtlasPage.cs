namespace Dunetrekka.Engine;

/// <summary>A texture that many small pictures share. It fills from the top, following the lower edge of what is there.</summary>
sealed class AtlasPage
{
    public const int Large = 2048, Small = 1024;

    // Each step of the lower edge: where it begins and how far down it lies.
    readonly List<(int X, int Y)> edge = [(0, 0)];

    public AtlasPage(int size)
    {
        Texture = new(size, size) { Pixels = new byte[size * size * 4] };
        // What is still empty needn't go to the graphics card.
        Texture.MarkUploaded();
    }

    public Texture Texture { get; }

    /// <summary>A page whose memory has been taken from the system already, which takes longer than to fill it. Works on any thread.</summary>
    public static AtlasPage MakeReady(int size)
    {
        var page = new AtlasPage(size);
        page.Texture.Pixels.AsSpan().Clear();
        return page;
    }

    public int Size => Texture.Width;

    public bool IsEmpty => edge is [(0, 0)];

    /// <summary>Finds the highest free place for a picture and takes it.</summary>
    public bool TryTake(int width, int height, out int x, out int y)
    {
        (x, y) = (0, int.MaxValue);
        var first = -1;
        for (var i = 0; i < edge.Count && edge[i].X + width <= Size; i++)
        {
            var top = 0;
            for (var j = i; top < y && j < edge.Count && edge[j].X < edge[i].X + width; j++) top = Math.Max(top, edge[j].Y);
            if (top >= y) continue;
            first = i;
            (x, y) = (edge[i].X, top);
        }
        if (first < 0 || y + height > Size) return false;

        var right = x + width;
        var below = 0;
        var last = first;
        for (; last < edge.Count && edge[last].X < right; last++) below = edge[last].Y;
        var endsOnStep = right == Size || last < edge.Count && edge[last].X == right;
        edge.RemoveRange(first, last - first);
        edge.Insert(first, (x, y + height));
        if (!endsOnStep) edge.Insert(first + 1, (right, below));
        return true;
    }
}
