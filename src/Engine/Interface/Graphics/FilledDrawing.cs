using System.Numerics;

namespace Dunetrekka.Engine;

/// <summary>Draws the part of a sprite that a filled image shows, as one or two convex shapes cut out of it.</summary>
static class FilledDrawing
{
    static readonly ushort[] Fan = [0, 1, 2, 0, 2, 3, 0, 3, 4, 0, 4, 5];

    public static void AddFilled(
        this DrawList list, in DrawState place, Sprite sprite, Bounds area, in Matrix3x2 toWorld, Color color, Effects effects,
        FillFrom from, float amount)
    {
        if (sprite.Texture is null || amount <= 0) return;
        var cutter = new Cutter(list, place with { Texture = sprite.Texture }, sprite, area, toWorld, Vertex.Pack(color), effects);
        switch (from)
        {
            case FillFrom.Left: cutter.Add(new(area.Min.X + area.Width * amount, 0), -Vector2.UnitX); break;
            case FillFrom.Right: cutter.Add(new(area.Max.X - area.Width * amount, 0), Vector2.UnitX); break;
            case FillFrom.Bottom: cutter.Add(new(0, area.Min.Y + area.Height * amount), -Vector2.UnitY); break;
            case FillFrom.Top: cutter.Add(new(0, area.Max.Y - area.Height * amount), Vector2.UnitY); break;
            case FillFrom.Clock:
                var hand = Angle.Direction(90 - 360 * amount);
                var behindHand = new Vector2(-hand.Y, hand.X);
                if (amount > 0.5f) cutter.Add(area.Center, Vector2.UnitX);
                cutter.Add(area.Center, amount > 0.5f ? -Vector2.UnitX : Vector2.UnitX, behindHand);
                break;
        }
    }

    readonly struct Cutter(
        DrawList list, DrawState state, Sprite sprite, Bounds area, Matrix3x2 toWorld, uint tint, Effects effects)
    {
        /// <summary>Adds what lies on the inner side of one or two lines, given by a point on them and their inward directions.</summary>
        public void Add(Vector2 point, Vector2 inward, Vector2 alsoInward = default)
        {
            var covered = sprite.Covered;
            var (min, max) = (area.Min + covered.Min * area.Size, area.Min + covered.Max * area.Size);
            Span<Vector2> corners = [min, new(min.X, max.Y), max, new(max.X, min.Y), default, default];
            Span<Vector2> cut = stackalloc Vector2[6];
            var count = Cut(corners[..4], point, inward, cut);
            cut[..count].CopyTo(corners);
            count = Cut(corners[..count], point, alsoInward, cut);
            if (count < 3) return;

            var vertices = list.Mesh(state, count, Fan.AsSpan(0, (count - 2) * 3));
            for (var i = 0; i < count; i++)
                vertices[i] = new(Vector2.Transform(cut[i], toWorld), sprite.ToTexture((cut[i] - area.Min) / area.Size), tint, effects);
        }

        static int Cut(ReadOnlySpan<Vector2> corners, Vector2 point, Vector2 inward, Span<Vector2> result)
        {
            var count = 0;
            for (var i = 0; i < corners.Length; i++)
            {
                var (here, next) = (corners[i], corners[(i + 1) % corners.Length]);
                var (depth, nextDepth) = (Vector2.Dot(here - point, inward), Vector2.Dot(next - point, inward));
                if (depth >= 0) result[count++] = here;
                if (depth * nextDepth < 0) result[count++] = Vector2.Lerp(here, next, depth / (depth - nextDepth));
            }
            return count;
        }
    }
}
