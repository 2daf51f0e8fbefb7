using System.Numerics;

namespace Dunetrekka.Engine;

/// <summary>Keeps a picture inside an area that a track may need: straight up at both ends, with any slopes above and below.</summary>
static class Confiner
{
    /// <summary>Moves the middle of a picture so that nothing outside shows; a picture too large overlaps both sides alike.</summary>
    /// <param name="reach">Half the picture's size.</param>
    public static Vector2 Confine(Vector2 center, Vector2 reach, ReadOnlySpan<Vector2> corners)
    {
        if (corners.IsEmpty) return center;
        var (min, max) = Bounds.Of(corners);
        center.X = Fit(center.X, reach.X, min.X, max.X);
        var (leftBottom, leftTop) = Heights(corners, MathF.Max(center.X - reach.X, min.X));
        var (rightBottom, rightTop) = Heights(corners, MathF.Min(center.X + reach.X, max.X));
        center.Y = Fit(center.Y, reach.Y, MathF.Max(leftBottom, rightBottom), MathF.Min(leftTop, rightTop));
        return center;
    }

    static float Fit(float middle, float reach, float min, float max) =>
        max - min <= reach * 2 ? (min + max) / 2 : Math.Clamp(middle, min + reach, max - reach);

    /// <summary>Where an upright line enters and leaves the area.</summary>
    static (float Bottom, float Top) Heights(ReadOnlySpan<Vector2> corners, float x)
    {
        var (bottom, top) = (float.MaxValue, float.MinValue);
        for (int i = 0, j = corners.Length - 1; i < corners.Length; j = i++)
        {
            var (a, b) = corners[i].X < corners[j].X ? (corners[i], corners[j]) : (corners[j], corners[i]);
            if (x < a.X || x > b.X) continue;
            var y = a.X == b.X ? a.Y : float.Lerp(a.Y, b.Y, (x - a.X) / (b.X - a.X));
            (bottom, top) = (MathF.Min(bottom, y), MathF.Max(top, y));
        }
        return (bottom, top);
    }
}
