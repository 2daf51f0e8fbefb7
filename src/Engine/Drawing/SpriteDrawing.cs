using System.Numerics;

namespace Dunetrekka.Engine;

public static class SpriteDrawing
{
    /// <summary>Draws a sprite into an area of an object's space. A sprite whose pixels have not arrived yet is left out.</summary>
    /// <param name="unitsPerMetre">Art units in a unit of that space: what the unstretched edges of a sliced sprite are measured by.</param>
    /// <param name="additive">Adds the sprite's light to what lies below.</param>
    public static void Add(
        this DrawList list, in DrawState place, Sprite sprite, Bounds area, in Matrix3x2 toWorld, Color color, Effects effects = default,
        SpriteFit fit = SpriteFit.Stretched, float unitsPerMetre = 1, bool additive = false)
    {
        if (sprite.Texture is null || color.A <= 0 || area.Width <= 0 || area.Height <= 0) return;
        var state = place with { Texture = sprite.Texture };
        var brush = new Brush(toWorld, Vertex.Pack(color, additive), effects);
        if (fit == SpriteFit.Sliced && sprite.Slice != default) AddSliced(list, state, sprite, area, brush, unitsPerMetre);
        else if (fit == SpriteFit.Tiled) AddTiled(list, state, sprite, area, brush, unitsPerMetre);
        else brush.Fill(list.Quads(state), area, sprite.Area.TopLeft, sprite.Area.BottomRight);
    }

    static void AddSliced(DrawList list, in DrawState state, Sprite sprite, Bounds area, in Brush brush, float unitsPerMetre)
    {
        var slice = sprite.Slice;
        var shrink = Math.Min(1 / unitsPerMetre, Math.Min(area.Width / slice.Horizontal, area.Height / slice.Vertical));
        ReadOnlySpan<float> x = [area.Min.X, area.Min.X + slice.Left * shrink, area.Max.X - slice.Right * shrink, area.Max.X];
        ReadOnlySpan<float> y = [area.Max.Y, area.Max.Y - slice.Top * shrink, area.Min.Y + slice.Bottom * shrink, area.Min.Y];

        var (first, last) = sprite.Area;
        var texel = (last - first) / sprite.Size;
        ReadOnlySpan<float> u = [first.X, first.X + slice.Left * texel.X, last.X - slice.Right * texel.X, last.X];
        ReadOnlySpan<float> v = [first.Y, first.Y + slice.Top * texel.Y, last.Y - slice.Bottom * texel.Y, last.Y];

        var quads = list.Quads(state, 9);
        for (var row = 0; row < 3; row++)
            for (var column = 0; column < 3; column++)
                brush.Fill(
                    quads[((row * 3 + column) * 4)..], new(new(x[column], y[row + 1]), new(x[column + 1], y[row])),
                    new(u[column], v[row]), new(u[column + 1], v[row + 1]));
    }

    /// <summary>Repeats the sprite from the lower left corner; the last row and column may be cut.</summary>
    static void AddTiled(DrawList list, in DrawState state, Sprite sprite, Bounds area, in Brush brush, float unitsPerMetre)
    {
        var tile = sprite.Size / unitsPerMetre;
        var (columns, rows) = ((int)MathF.Ceiling(area.Width / tile.X - 0.001f), (int)MathF.Ceiling(area.Height / tile.Y - 0.001f));
        if (columns <= 0 || rows <= 0) return;

        var (first, last) = sprite.Area;
        var quads = list.Quads(state, columns * rows);
        for (var i = 0; i < columns * rows; i++)
        {
            var min = area.Min + new Vector2(i % columns, i / columns) * tile;
            var max = Vector2.Min(min + tile, area.Max);
            var shown = (max - min) / tile;
            brush.Fill(
                quads[(i * 4)..], new(min, max),
                new(first.X, last.Y + (first.Y - last.Y) * shown.Y), new(first.X + (last.X - first.X) * shown.X, last.Y));
        }
    }

    /// <summary>What all quads of a sprite have in common.</summary>
    readonly struct Brush(Matrix3x2 toWorld, uint tint, Effects effects)
    {
        public void Fill(Span<Vertex> quad, Bounds area, Vector2 topLeft, Vector2 bottomRight)
        {
            var corner = Vector2.Transform(new(area.Min.X, area.Max.Y), toWorld);
            var right = new Vector2(toWorld.M11, toWorld.M12) * area.Width;
            var down = new Vector2(toWorld.M21, toWorld.M22) * -area.Height;
            quad[3] = new(corner + down, new(topLeft.X, bottomRight.Y), tint, effects);
            quad[2] = new(corner + right + down, bottomRight, tint, effects);
            quad[1] = new(corner + right, new(bottomRight.X, topLeft.Y), tint, effects);
            quad[0] = new(corner, topLeft, tint, effects);
        }
    }
}
