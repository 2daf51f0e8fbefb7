using System.Numerics;
using SkiaSharp;

namespace Dunetrekka.Engine;

/// <summary>Our typeface with the system's fonts behind it, and the pictures that texts can hold.</summary>
public sealed class Fonts
{
    /// <summary>Width of an outline as a share of the text's size; half of it lies under the letter.</summary>
    const float OutlineWidth = 0.17f;

    /// <summary>System fonts below this weight are thickened to go with our own.</summary>
    const int LightestBold = 600;

    /// <summary>Places within a pixel that a letter can begin at.</summary>
    internal const int PixelSteps = 4;

    // Read when the first text asks for them: a window without any opens sooner.
    readonly Lazy<SKFont[]> faces = new(() => [Load("OpenSans_Condensed-Bold.ttf"), Load("OpenSans_Condensed-ExtraBoldItalic.ttf")]);
    readonly List<SKFont> systemFonts = [];
    readonly Dictionary<(Face, int), Character> characters = [];
    readonly Dictionary<GlyphKey, Glyph?> glyphs = [];
    readonly Dictionary<string, Sprite> sprites = [];
    Atlas? atlas;

    /// <summary>Lets texts show a picture as &lt;sprite name="coins"&gt; or &lt;sprite=7&gt;.</summary>
    public void AddSprite(string name, int index, Sprite sprite) => sprites[name] = sprites[index.ToString()] = sprite;

    internal Sprite? FindSprite(string nameOrIndex) => sprites.GetValueOrDefault(nameOrIndex);

    internal Character Find(Face face, int codepoint)
    {
        if (characters.TryGetValue((face, codepoint), out var known)) return known;
        var font = faces.Value[(int)face];
        if (!font.ContainsGlyph(codepoint)) font = FindSystemFont(codepoint) ?? font;
        var id = font.GetGlyph(codepoint);
        return characters[(face, codepoint)] = new(font.Typeface, id, font.GetGlyphWidths([id])[0] / font.Size);
    }

    /// <summary>The picture of a character that is drawn at this size in pixels; none if there is nothing to see.</summary>
    internal Glyph? Draw(Character character, float size, int step, bool outline)
    {
        if (atlas != App.Assets.Atlas)
        {
            glyphs.Clear();
            atlas = App.Assets.Atlas;
        }
        var key = new GlyphKey(character, size, step, outline);
        if (!glyphs.TryGetValue(key, out var glyph)) glyphs.Add(key, glyph = Paint(character, size, step / (float)PixelSteps, outline));
        return glyph;
    }

    Glyph? Paint(Character character, float size, float shift, bool outline)
    {
        using var font = new SKFont(character.Font, size) { Hinting = SKFontHinting.None, Embolden = character.Font.FontWeight < LightestBold };
        using var path = font.GetGlyphPath(character.Id);
        if (path is null || path.IsEmpty) return null;

        var stroke = outline ? size * OutlineWidth : 0;
        // A clear pixel on each side keeps the edges smooth when the text is turned.
        var shape = path.TightBounds;
        shape.Offset(shift, 0);
        shape.Inflate(stroke / 2 + 1, stroke / 2 + 1);
        var (left, top) = ((int)MathF.Floor(shape.Left), (int)MathF.Floor(shape.Top));
        var (right, bottom) = ((int)MathF.Ceiling(shape.Right), (int)MathF.Ceiling(shape.Bottom));
        var box = new Bounds(new(left, -bottom), new(right, -top));
        if (!App.Platform.HasScreen) return new(App.Assets.Blank, Vector2.Zero, Vector2.One, box);

        using var paint = new SKPaint { Color = SKColors.White, IsAntialias = true, StrokeWidth = stroke, StrokeJoin = SKStrokeJoin.Round };
        if (outline) paint.Style = SKPaintStyle.StrokeAndFill;
        var (texture, area) = atlas!.Add(Pixels.Paint(right - left, bottom - top, canvas =>
        {
            canvas.Translate(shift - left, -top);
            canvas.DrawPath(path, paint);
        }));
        return new(texture, area.TopLeft, area.BottomRight, box);
    }

    SKFont? FindSystemFont(int codepoint)
    {
        if (systemFonts.Find(font => font.ContainsGlyph(codepoint)) is { } known) return known;
        var manager = SKFontManager.Default;
        var found = manager.FontFamilies.OrderByDescending(family => family.Contains("Sans"))
            .Select(family => manager.MatchFamily(family, SKFontStyle.Bold))
            .Prepend(manager.MatchCharacter(null, SKFontStyle.Bold, null, codepoint))
            .OfType<SKTypeface>().Select(Measured).FirstOrDefault(font => font.ContainsGlyph(codepoint));
        if (found is not null) systemFonts.Add(found);
        return found;
    }

    static SKFont Load(string file) => Measured(SKTypeface.FromFile(Path.Combine(AppContext.BaseDirectory, "content", "fonts", file)));

    static SKFont Measured(SKTypeface typeface) => new(typeface, 1000) { LinearMetrics = true, Hinting = SKFontHinting.None };

    // A type of its own is compared much faster than a tuple with a reference in it.
    readonly record struct GlyphKey(Character Character, float Size, int Step, bool IsOutline);
}

/// <summary>A character in the font that has it. There is one of each, so that it is quickly found again.</summary>
sealed class Character(SKTypeface font, ushort id, float advance)
{
    public SKTypeface Font => font;

    public ushort Id => id;

    /// <summary>Way to the next character at size 1.</summary>
    public float Advance => advance;
}

/// <summary>The picture of a character or of its outline, white, at one size.</summary>
/// <param name="Box">In pixels from the pen's place on the baseline.</param>
sealed record Glyph(Texture Texture, Vector2 TopLeft, Vector2 BottomRight, Bounds Box);
