using System.Numerics;

namespace Dunetrekka.Engine;

/// <summary>Keeps a picture inside an area that a track may need: straight up at both ends, with any slopes above and below.</summary>
static class Confiner
{
    /// <summary>Moves the middle of a picture so that nothing outside shows; a picture too large overlaps both sides alike.</summary>
    /// <param name="reach">Half the picture's size.</param>
    /// <param name="ease">Over how many metres it slows down before either end, which it only just reaches then.</param>
    public static Vector2 Confine(Vector2 center, Vector2 reach, ReadOnlySpan<Vector2> corners, float ease = 0)
    {
        if (corners.IsEmpty) return center;
        var (min, max) = Bounds.Of(corners);
        if (max.X - min.X > 2 * (reach.X + ease))
            center.X = SlowDown(SlowDown(center.X, max.X - reach.X, ease), min.X + reach.X, -ease);
        center.X = Fit(center.X, reach.X, min.X, max.X);
        var (leftBottom, leftTop) = Heights(corners, MathF.Max(center.X - reach.X, min.X));
        var (rightBottom, rightTop) = Heights(corners, MathF.Min(center.X + reach.X, max.X));
        center.Y = Fit(center.Y, reach.Y, MathF.Max(leftBottom, rightBottom), MathF.Min(leftTop, rightTop));
        return center;
    }

    /// <param name="ease">Below zero for an end at the left.</param>
    static float SlowDown(float middle, float end, float ease)
    {
        var into = ease == 0 ? 0 : (middle - end) / ease + 1;
        return into <= 0 ? middle : end - ease * MathF.Exp(-into);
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
