using System.Numerics;
using System.Runtime.InteropServices;

namespace Dunetrekka.Engine;

/// <summary>A text with tags, laid out to a width. It is laid out again only when something has changed.</summary>
sealed partial class TextLayout
{
    /// <summary>From a line's middle down to its baseline, as a share of the size.</summary>
    const float BaselineBelowMiddle = 0.36f;

    /// <summary>Height of a picture as a share of the text's size.</summary>
    internal const float PictureHeight = 1.5f;

    const float SmallestShrink = 0.8f;
    const float Tolerance = 0.01f;

    readonly List<Letter> letters = [];
    readonly List<TextLine> lines = [];
    string text = "";
    TextStyle style = new();
    float width = float.PositiveInfinity;
    float shrink = 1;
    bool isVerbatim;

    /// <summary>The width of the longest line without any wrapping.</summary>
    public float NaturalWidth { get; private set; }

    /// <summary>The size that the text takes up.</summary>
    public Vector2 Size { get; private set; }

    public void Set(string newText, TextStyle newStyle, float newWidth = float.PositiveInfinity, bool verbatim = false)
    {
        if (!newStyle.Wraps && !newStyle.Shrinks) newWidth = float.PositiveInfinity;
        var changed = newText != text || newStyle != style || verbatim != isVerbatim;
        if (!changed && newWidth == width) return;
        text = newText;
        style = newStyle;
        width = newWidth;
        isVerbatim = verbatim;
        if (changed) Read();
        Break();
        drawnFor = null;
    }

    /// <summary>Where a letter begins, or the text ends: the way to the right and down to its line, and the height of a line.</summary>
    public (Vector2 Corner, float Height) PlaceOf(int letter)
    {
        var number = lines.FindLastIndex(line => line.First <= letter);
        var line = lines[number];
        var height = Size.Y / lines.Count;
        var before = Math.Min(letter, line.End) - 1;
        return (new(before < line.First ? 0 : letters[before].X + letters[before].Advance * shrink, number * height), height);
    }

    void Read()
    {
        letters.Clear();
        new Markup(text, style, letters).Read(withTags: !isVerbatim);
        shrink = 1;
        NaturalWidth = 0;
        for (var first = 0; first <= letters.Count;)
        {
            var end = letters.FindIndex(first, letter => letter.EndsLine);
            if (end < 0) end = letters.Count;
            NaturalWidth = Math.Max(NaturalWidth, Place(first, end));
            first = end + 1;
        }
    }

    void Break()
    {
        lines.Clear();
        Size = default;
        // Steps of a twentieth, so that not every text needs letters of its own size.
        var fits = NaturalWidth <= width + Tolerance;
        shrink = fits || !style.Shrinks ? 1 : Math.Max(SmallestShrink, MathF.Floor(width / NaturalWidth * 20) / 20);
        var wraps = style.Wraps && NaturalWidth * shrink > width + Tolerance;

        var first = 0;
        var x = 0f;
        var lastBreak = 0;
        var all = CollectionsMarshal.AsSpan(letters);
        for (var i = 0; i < all.Length; i++)
        {
            ref readonly var letter = ref all[i];
            x += letter.Advance * shrink;
            var overflows = wraps && x > width + Tolerance && !letter.IsSpace && lastBreak > first;
            if (overflows || letter.EndsLine)
            {
                Finish(first, overflows ? lastBreak : i);
                first = overflows ? lastBreak : i + 1;
                x = 0;
                i = first - 1;
            }
            else if (letter.AllowsBreak) lastBreak = i + 1;
        }
        Finish(first, letters.Count);
    }

    void Finish(int first, int end)
    {
        var size = first == end ? style.Size : 0;
        var height = size * style.LineSpacing;
        foreach (ref var letter in CollectionsMarshal.AsSpan(letters)[first..end])
        {
            size = Math.Max(size, letter.Size);
            height = Math.Max(height, letter.Size * (letter.Sprite is null ? style.LineSpacing : PictureHeight));
        }
        var line = new TextLine(first, end, Place(first, end), Size.Y + (height / 2 + size * BaselineBelowMiddle) * shrink);
        lines.Add(line);
        Size = new(Math.Max(Size.X, line.Width), Size.Y + height * shrink);
    }

    /// <summary>Sets letters side by side and returns their width without spaces at the end.</summary>
    float Place(int first, int end)
    {
        var x = 0f;
        var visible = 0f;
        foreach (ref var letter in CollectionsMarshal.AsSpan(letters)[first..end])
        {
            letter.X = x;
            x += letter.Advance * shrink;
            if (!letter.IsSpace) visible = x;
        }
        return visible;
    }
}

/// <summary>A line of a laid-out text: its letters from first up to end, and its baseline below the text's upper edge.</summary>
readonly record struct TextLine(int First, int End, float Width, float Baseline);
