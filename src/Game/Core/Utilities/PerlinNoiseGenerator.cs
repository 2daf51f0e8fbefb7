using System.Numerics;

namespace Dunetrekka.Game;

public static class PerlinNoiseGenerator
{
    const int FarthestOffset = 100_000;

    /// <summary>A map of layered noise, stretched to reach from 0 to 1. Seed 0 gives another map each time.</summary>
    public static float[,] GenerateNoiseMap(
        int mapWidth, int mapHeight, float scale, int octaves, float persistance, float lacunarity, Vector2 offset, int seed = 0)
    {
        var random = seed == 0 ? App.Random : new Random(seed);
        var octaveOffsets = new Vector2[octaves];
        for (var i = 0; i < octaves; i++) octaveOffsets[i] = offset + new Vector2(Offset(), Offset());
        if (scale <= 0) scale = 0.001f;

        var map = new float[mapWidth, mapHeight];
        var middle = new Vector2(mapWidth, mapHeight) / 2;
        var (highest, lowest) = (float.MinValue, float.MaxValue);
        for (var y = 0; y < mapHeight; y++)
            for (var x = 0; x < mapWidth; x++)
            {
                var height = map[x, y] = HeightAt((new Vector2(x, y) - middle) / scale);
                if (height > highest) highest = height;
                else if (height < lowest) lowest = height;
            }

        for (var y = 0; y < mapHeight; y++)
            for (var x = 0; x < mapWidth; x++)
                map[x, y] = lowest == highest ? 0 : Math.Clamp((map[x, y] - lowest) / (highest - lowest), 0, 1);
        return map;

        int Offset() => random.Next(-FarthestOffset, FarthestOffset);

        float HeightAt(Vector2 place)
        {
            var height = 0f;
            var amplitude = 1f;
            var frequency = 1f;
            foreach (var octaveOffset in octaveOffsets)
            {
                var sample = place * frequency + octaveOffset;
                height += (Noise.Perlin(sample.X, sample.Y) * 2 - 1) * amplitude;
                amplitude *= persistance;
                frequency *= lacunarity;
            }
            return height;
        }
    }
}
