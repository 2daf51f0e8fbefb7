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

    /// <summary>The rows that the card's copy lacks.</summary>
    internal Range ChangedRows { get; private set; } = 0..height;

    public void MarkChanged() => MarkChanged(0, height);

    public void MarkChanged(int firstRow, int rowCount)
    {
        var (first, end) = (ChangedRows.Start.Value, ChangedRows.End.Value);
        ChangedRows = first == end ? firstRow..(firstRow + rowCount) : Math.Min(first, firstRow)..Math.Max(end, firstRow + rowCount);
    }

    internal void MarkUploaded()
    {
        ChangedRows = 0..0;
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
