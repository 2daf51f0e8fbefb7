using System.Numerics;
using System.Runtime.InteropServices;

namespace Dunetrekka.Engine;

sealed partial class TextLayout
{
    const float StrikeHeight = 0.07f;

    Atlas? drawnFor;
    float drawnDensity;

    /// <summary>The part of an area that the text covers, without outlines.</summary>
    public Bounds Cover(Bounds area)
    {
        var corner = area.Min + (area.Size - Size) * style.Align;
        return new(corner, corner + Size);
    }

    /// <summary>Draws the text into an area of an object's space.</summary>
    /// <param name="density">Pixels in a unit of that space, for sharp letters.</param>
    public void Draw(DrawList list, in DrawState place, Bounds area, in Matrix3x2 toWorld, float density, Color color, Effects effects = default)
    {
        if (color.A <= 0 || letters.Count == 0) return;
        DrawLetters(density);

        // From here on everything is in pixels from the start of a line.
        var pen = Matrix3x2.CreateScale(1 / drawnDensity) * toWorld;
        var upright = MathF.Abs(pen.M11 - 1) + MathF.Abs(pen.M12) + MathF.Abs(pen.M21) + MathF.Abs(pen.M22 - 1) < 0.001f;
        var top = Cover(area).Max.Y;
        for (var outline = style.Outline is null ? 0 : 1; outline >= 0; outline--)
            foreach (var line in lines)
            {
                var start = Vector2.Transform(new(area.Min.X + (area.Width - line.Width) * style.Align.X, top - line.Baseline), toWorld);
                pen.Translation = upright ? new(MathF.Round(start.X), MathF.Round(start.Y)) : start;
                AddGlyphs(list, place, line, pen, color, effects, outline > 0);
                if (outline == 0) AddPicturesAndStrikes(list, place, line, pen, color, effects);
            }
    }

    /// <summary>Does nothing when they are there already. While the window is being resized the old ones do.</summary>
    public void DrawLetters(float density)
    {
        if (drawnFor == App.Assets.Atlas && (density == drawnDensity || !App.Assets.IsSettled)) return;
        drawnFor = App.Assets.Atlas;
        drawnDensity = density;
        foreach (ref var letter in CollectionsMarshal.AsSpan(letters))
        {
            if (letter.Character is null) continue;
            var x = (int)MathF.Round(letter.X * density * Fonts.PixelSteps);
            var size = letter.Size * shrink * density;
            var step = x & Fonts.PixelSteps - 1;
            letter.Pixel = x / Fonts.PixelSteps;
            letter.Fill = App.Fonts.Draw(letter.Character, size, step, outline: false);
            letter.Outline = style.Outline is null ? null : App.Fonts.Draw(letter.Character, size, step, outline: true);
        }
    }

    void AddGlyphs(DrawList list, in DrawState place, TextLine line, in Matrix3x2 pen, Color color, Effects effects, bool outline)
    {
        var row = CollectionsMarshal.AsSpan(letters)[line.First..line.End];
        var usual = TintOf(style.Color);
        while (row.Length > 0)
        {
            // Neighbours whose glyphs share a texture are added in one go.
            Texture? texture = null;
            var count = 0;
            var end = 0;
            for (; end < row.Length; end++)
            {
                if ((outline ? row[end].Outline : row[end].Fill) is not { } glyph) continue;
                texture ??= glyph.Texture;
                if (texture != glyph.Texture) break;
                count++;
            }
            if (count == 0) return;

            var quads = list.Quads(place with { Texture = texture }, count);
            foreach (ref var letter in row[..end])
            {
                if ((outline ? letter.Outline : letter.Fill) is not { } glyph) continue;
                var tint = letter.Color is { } own ? TintOf(own) : usual;
                var offset = new Vector2(letter.Pixel, 0);
                Quad.Fill(quads, new(glyph.Box.Min + offset, glyph.Box.Max + offset), pen, glyph.TopLeft, glyph.BottomRight, tint, effects);
                quads = quads[4..];
            }
            row = row[end..];
        }

        uint TintOf(Color own) => Vertex.Pack(outline ? style.Outline!.Value * Color.White.WithAlpha(own.A * color.A) : own * color);
    }

    void AddPicturesAndStrikes(DrawList list, in DrawState place, TextLine line, in Matrix3x2 pen, Color color, Effects effects)
    {
        foreach (ref var letter in CollectionsMarshal.AsSpan(letters)[line.First..line.End])
        {
            var size = letter.Size * shrink * drawnDensity;
            var (left, right) = (letter.X * drawnDensity, (letter.X + letter.Advance * shrink) * drawnDensity);
            Bounds Bar(float height) => new(new(left, size * BaselineBelowMiddle - height / 2), new(right, size * BaselineBelowMiddle + height / 2));

            if (letter.Sprite is not null) list.Add(place, letter.Sprite, Bar(size * PictureHeight), pen, letter.Color!.Value * color, effects);
            if (!letter.Struck) continue;
            if (style.StrikeColor is Color strike)
            {
                Strike(Bar(size * StrikeHeight * 2), strike * color, place, pen);
                continue;
            }
            var own = letter.Color ?? style.Color;
            if (style.Outline is Color outline) Strike(Bar(size * StrikeHeight * 2.5f), outline * Color.White.WithAlpha(own.A * color.A), place, pen);
            Strike(Bar(size * StrikeHeight), own * color, place, pen);
        }

        void Strike(Bounds bar, Color tint, in DrawState place, in Matrix3x2 pen) =>
            Quad.Fill(list.Quads(place with { Texture = null }), bar, pen, default, default, Vertex.Pack(tint), effects);
    }
}
