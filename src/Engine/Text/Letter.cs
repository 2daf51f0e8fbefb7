namespace Dunetrekka.Engine;

/// <summary>One piece of a text: a character, a picture or the end of a line.</summary>
struct Letter
{
    public Character? Character;
    public Sprite? Sprite;
    public bool IsSpace;
    public bool EndsLine;

    /// <summary>Whether a new line may begin after it.</summary>
    public bool AllowsBreak;

    public float Size;
    public float Advance;
    public Color? Color;
    public bool Struck;

    /// <summary>Way from the start of its line.</summary>
    public float X;

    // Where and what to draw, in pixels.
    public int Pixel;
    public Glyph? Fill;
    public Glyph? Outline;
}
