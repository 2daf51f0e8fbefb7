using System.Numerics;

namespace Dunetrekka.Engine;

public static class Noise
{
    const int RoughBits = 8;

    static readonly Vector2[] RoughDirections =
        [.. Enumerable.Range(0, 1 << RoughBits).Select(i => Angle.Direction((i + 0.5f) * 360 / (1 << RoughBits)))];

    /// <summary>Smooth 2D noise from 0 to 1, the same in every run; one half at whole numbers.</summary>
    /// <param name="isRough">Quicker and up to a hundredth off, for what is only seen.</param>
    public static float Perlin(float x, float y, bool isRough = false)
    {
        var (left, bottom) = ((int)MathF.Floor(x), (int)MathF.Floor(y));
        var (dx, dy) = (x - left, y - bottom);
        var lower = float.Lerp(Slope(left, bottom, dx, dy, isRough), Slope(left + 1, bottom, dx - 1, dy, isRough), Fade(dx));
        var upper = float.Lerp(Slope(left, bottom + 1, dx, dy - 1, isRough), Slope(left + 1, bottom + 1, dx - 1, dy - 1, isRough), Fade(dx));
        return Math.Clamp(0.5f + float.Lerp(lower, upper, Fade(dy)) / MathF.Sqrt(2), 0, 1);
    }

    static float Fade(float t) => t * t * t * (t * (t * 6 - 15) + 10);

    /// <summary>Height at a distance from a grid point whose ground slopes in a random direction.</summary>
    static float Slope(int x, int y, float dx, float dy, bool isRough)
    {
        if (isRough) return Vector2.Dot(new(dx, dy), RoughDirections[Scatter(x, y) >> 32 - RoughBits]);
        var (sin, cos) = MathF.SinCos(Scatter(x, y) * (MathF.Tau / uint.MaxValue));
        return dx * cos + dy * sin;
    }

    static uint Scatter(int x, int y)
    {
        var hash = (uint)x * 0x9E3779B1 ^ BitOperations.RotateLeft((uint)y * 0x85EBCA77, 13);
        hash = (hash ^ hash >> 15) * 0x2C1B3C6D;
        hash = (hash ^ hash >> 12) * 0x297A2D39;
        return hash ^ hash >> 15;
    }
}
