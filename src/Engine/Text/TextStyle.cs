using System.Numerics;

namespace Dunetrekka.Engine;

/// <summary>How a text looks and how it fills its area.</summary>
public sealed record TextStyle
{
    /// <summary>What outlined text stands out with on coloured ground.</summary>
    public static readonly Color DarkOutline = Color.Hex("#1B2033");

    public Face Face { get; init; }

    /// <summary>Height of the letters' square in art units.</summary>
    public float Size { get; init; } = 28;

    public Color Color { get; init; } = Color.White;

    public Color? Outline { get; init; }

    /// <summary>Colour of the line through struck-out text; none is that of the letters.</summary>
    public Color? StrikeColor { get; init; }

    /// <summary>Where the text lies in its area: 0, 0 is its lower left corner, 1, 1 the upper right.</summary>
    public Vector2 Align { get; init; } = new(0.5f);

    /// <summary>Goes on in the next line where the area ends.</summary>
    public bool Wraps { get; init; }

    /// <summary>Becomes up to a fifth smaller to fit the width, before it wraps.</summary>
    public bool Shrinks { get; init; }

    /// <summary>The way from line to line, as a share of the size.</summary>
    public float LineSpacing { get; init; } = 1.2f;
}

/// <summary>The two cuts of our typeface: upright for labels, the heavy italic for titles, buttons and numbers.</summary>
public enum Face { Upright, Italic }
