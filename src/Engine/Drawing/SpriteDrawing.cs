using System.Numerics;

namespace Dunetrekka.Engine;

public static class SpriteDrawing
{
    /// <summary>Draws a sprite into an area of an object's space. A sprite whose pixels are still to come is left out.</summary>
    /// <param name="unitsPerMetre">Art units in a unit of that space: what the unstretched edges of a sliced sprite are measured by.</param>
    /// <param name="additive">Adds the sprite's light to what lies below.</param>
    public static void Add(
        this DrawList list, in DrawState place, Sprite sprite, Bounds area, in Matrix3x2 toWorld, Color color, Effects effects = default,
        SpriteFit fit = SpriteFit.Stretched, float unitsPerMetre = 1, bool additive = false)
    {
        if (sprite.Texture is null || color.A <= 0 || area.Width <= 0 || area.Height <= 0) return;
        var state = place with { Texture = sprite.Texture };
        var brush = new Brush(sprite, toWorld, Vertex.Pack(color, additive), effects);
        if (fit == SpriteFit.Sliced && sprite.Slice != default) AddSliced(list, state, sprite, area, brush, unitsPerMetre);
        else if (fit == SpriteFit.Tiled) AddTiled(list, state, sprite, area, brush, unitsPerMetre);
        else brush.Fill(list.Quads(state), area);
    }

    /// <summary>Where <see cref="Sprite.Solid"/> comes to lie in an area of art units.</summary>
    internal static Bounds? SolidIn(this Sprite sprite, Bounds area, SpriteFit fit)
    {
        if (sprite.Solid is not { } solid || fit == SpriteFit.Tiled || area.Width <= 0 || area.Height <= 0) return null;
        var slice = fit == SpriteFit.Sliced ? sprite.Slice : default;
        var (before, after) = (new Vector2(slice.Left, slice.Bottom), new Vector2(slice.Right, slice.Top));
        var scale = EdgeScale(slice, area, 1);
        var middle = sprite.Size - before - after;
        var stretch = (area.Size - (before + after) * scale) / Vector2.Max(middle, new(1e-6f));
        return new(Place(solid.Min), Place(solid.Max));

        Vector2 Place(Vector2 share)
        {
            var inMiddle = Vector2.Clamp(share * sprite.Size - before, Vector2.Zero, middle);
            return area.Min + inMiddle * stretch + (share * sprite.Size - inMiddle) * scale;
        }
    }

    /// <summary>The edges of a sliced sprite shrink where they have too little room.</summary>
    static float EdgeScale(Margins slice, Bounds area, float unitsPerMetre) =>
        Math.Min(1 / unitsPerMetre, Math.Min(area.Width / slice.Horizontal, area.Height / slice.Vertical));

    static void AddSliced(DrawList list, in DrawState state, Sprite sprite, Bounds area, in Brush brush, float unitsPerMetre)
    {
        var slice = sprite.Slice;
        var size = sprite.Size;
        var scale = EdgeScale(slice, area, unitsPerMetre);
        ReadOnlySpan<float> x = [area.Min.X, area.Min.X + slice.Left * scale, area.Max.X - slice.Right * scale, area.Max.X];
        ReadOnlySpan<float> y = [area.Min.Y, area.Min.Y + slice.Bottom * scale, area.Max.Y - slice.Top * scale, area.Max.Y];
        ReadOnlySpan<float> partX = [0, slice.Left / size.X, 1 - slice.Right / size.X, 1];
        ReadOnlySpan<float> partY = [0, slice.Bottom / size.Y, 1 - slice.Top / size.Y, 1];

        var quads = list.Quads(state, 9);
        for (var i = 0; i < 9; i++)
        {
            var (column, row) = (i % 3, i / 3);
            brush.Fill(
                quads[(i * 4)..], new(new(x[column], y[row]), new(x[column + 1], y[row + 1])),
                new(new(partX[column], partY[row]), new(partX[column + 1], partY[row + 1])));
        }
    }

    /// <summary>Repeats the sprite from the lower left corner; the last row and column may be cut.</summary>
    static void AddTiled(DrawList list, in DrawState state, Sprite sprite, Bounds area, in Brush brush, float unitsPerMetre)
    {
        const float Crumb = 0.001f;
        var tile = sprite.Size / unitsPerMetre;
        var (columns, rows) = ((int)MathF.Ceiling(area.Width / tile.X - Crumb), (int)MathF.Ceiling(area.Height / tile.Y - Crumb));
        if (columns <= 0 || rows <= 0) return;

        var quads = list.Quads(state, columns * rows);
        for (var i = 0; i < columns * rows; i++)
        {
            var min = area.Min + new Vector2(i % columns, i / columns) * tile;
            var max = Vector2.Min(min + tile, area.Max);
            brush.Fill(quads[(i * 4)..], new(min, max), new(Vector2.Zero, (max - min) / tile));
        }
    }

    /// <summary>What all quads of a sprite have in common.</summary>
    readonly struct Brush(Sprite sprite, Matrix3x2 toWorld, uint tint, Effects effects)
    {
        /// <summary>Shows the whole picture in an area.</summary>
        public void Fill(Span<Vertex> quad, Bounds area)
        {
            var covered = sprite.Covered;
            var filled = new Bounds(area.Min + covered.Min * area.Size, area.Min + covered.Max * area.Size);
            Put(quad, filled, sprite.Area.TopLeft, sprite.Area.BottomRight);
        }

        /// <summary>Shows a part of the picture, given as shares of its size, in an area.</summary>
        public void Fill(Span<Vertex> quad, Bounds area, Bounds part)
        {
            var covered = sprite.Covered;
            var texture = sprite.Area;
            var shown = part.Intersect(covered);
            var scale = area.Size / Vector2.Max(part.Size, new(1e-6f));
            var texels = (texture.BottomRight - texture.TopLeft) / covered.Size;
            Put(
                quad, new(area.Min + (shown.Min - part.Min) * scale, area.Min + (shown.Max - part.Min) * scale),
                texture.TopLeft + new Vector2(shown.Min.X - covered.Min.X, covered.Max.Y - shown.Max.Y) * texels,
                texture.TopLeft + new Vector2(shown.Max.X - covered.Min.X, covered.Max.Y - shown.Min.Y) * texels);
        }

        void Put(Span<Vertex> quad, Bounds area, Vector2 topLeft, Vector2 bottomRight) =>
            Quad.Fill(quad, area, toWorld, topLeft, bottomRight, tint, effects);
    }
}

/// <summary>How a sprite fills a larger or smaller area.</summary>
public enum SpriteFit { Stretched, Sliced, Tiled }
