using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>Makes hilly ground to drive over.</summary>
public static class Hills
{
    const float FlatStart = 10;
    const float ShortestHill = 6, LongestHill = 13;
    const float Step = 0.5f;

    /// <summary>A height line in metres from 0, 0: level at first, then up and down, ever steeper towards the end.</summary>
    public static Vector2[] Make(int seed, float length)
    {
        var random = new Random(seed);
        var line = new List<Vector2> { Vector2.Zero };
        var foot = new Vector2(FlatStart, 0);
        for (var goesUp = true; foot.X < length; goesUp = !goesUp)
        {
            var (left, progress) = (length - foot.X, foot.X / length);
            var way = left < ShortestHill + LongestHill ? left : float.Lerp(LongestHill, ShortestHill, random.NextSingle() * progress);
            var rise = way * float.Lerp(0.06f, 0.34f, progress) * float.Lerp(0.6f, 1, random.NextSingle());
            var steps = (int)MathF.Ceiling(way / Step);
            for (var i = 0; i < steps; i++)
            {
                var share = (float)i / steps;
                line.Add(foot + new Vector2(way * share, (goesUp ? rise : -rise) * (1 - MathF.Cos(share * MathF.PI)) / 2));
            }
            foot += new Vector2(way, goesUp ? rise : -rise);
        }
        line.Add(foot);
        return [.. line];
    }
}
