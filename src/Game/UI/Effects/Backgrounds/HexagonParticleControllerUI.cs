using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>Lets patches of a honeycomb shimmer all over its rectangle. Every lit cell is a particle.</summary>
/// <param name="particles">On the same object; it gives the cells their look and their life.</param>
public sealed class HexagonParticleControllerUI(ParticleSystem particles) : Component
{
    /// <summary>Seconds until another map is tried when one has no patch.</summary>
    const float RetrySeconds = 1;

    IDisposable? nextCycle;

    public Vector2 ParticleSize { get; init; } = new(76, 86);

    /// <summary>The gap between cells; rows reach into each other.</summary>
    public Vector2 Space { get; init; } = new(8, -14);

    public float NoiseCutValue { get; init; } = 0.7f;
    public float NoiseScale { get; init; } = 8;
    public int Octaves { get; init; } = 3;
    public float Persistance { get; init; } = 0.5f;
    public float Lacunarity { get; init; } = 2;

    /// <summary>How many patches show from the start: at least the lower count, and fewer than the upper one.</summary>
    public int PrewarmParticleCountLower { get; init; } = 2;

    public int PrewarmParticleCountUpper { get; init; } = 4;

    /// <summary>Seconds between two rings of a patch.</summary>
    public float ShapeWaveTime { get; init; } = 0.35f;

    public float TimeBetweenShapesSpawnLower { get; init; }
    public float TimeBetweenShapesSpawnUpper { get; init; } = 1.5f;

    /// <summary>A random lifetime, another one each time.</summary>
    public float ParticleStartLifeTime => particles.Settings.Lifetime.Pick();

    Vector2 Pitch => ParticleSize + Space;

    /// <summary>Begins a cycle of new patches now.</summary>
    public void GenerateNoise()
    {
        var shapes = NewShapes();
        var gaps = Array.ConvertAll(shapes, _ => new FloatRange(TimeBetweenShapesSpawnLower, TimeBetweenShapesSpawnUpper).Pick());
        var seconds = shapes is [.., var last] ? ShapeWaveTime * last.MaxDistanceFromAnimCenter + gaps.Sum() : RetrySeconds;
        nextCycle?.Dispose();
        nextCycle = this.After(seconds, GenerateNoise);
        StartRoutine(DrawAllFigures(shapes, gaps));
    }

    protected override void OnEnabled()
    {
        foreach (var shape in NewShapes().Take(App.Random.Next(PrewarmParticleCountLower, PrewarmParticleCountUpper)))
            StartRoutine(DrawShape(shape, isPrewarm: true));
        GenerateNoise();
    }

    protected override void OnDisabled() => nextCycle?.Dispose();

    /// <summary>Finds new patches. It measures anew each time, as the window may have been resized.</summary>
    HexagonShapeParticleUI[] NewShapes()
    {
        var cells = (Vector2.Max(Object.Rect!.Size, default) + ParticleSize / 2) / Pitch;
        var (rows, columns) = ((int)MathF.Ceiling(cells.Y), (int)MathF.Ceiling(cells.X));
        var map = PerlinNoiseGenerator.GenerateNoiseMap(rows, columns, NoiseScale, Octaves, Persistance, Lacunarity, Vector2.Zero);
        return HexagonShapeParticleUI.FindIn(map, NoiseCutValue, particles.Settings.MaxCount);
    }

    IEnumerator<Wait> DrawAllFigures(HexagonShapeParticleUI[] shapes, float[] gaps)
    {
        foreach (var (shape, gap) in shapes.Zip(gaps))
        {
            StartRoutine(DrawShape(shape, isPrewarm: false));
            yield return Wait.Seconds(gap);
        }
    }

    /// <summary>A prewarm shows the patch as if it had been there for a while: a ring a frame, the outer ones living longer.</summary>
    IEnumerator<Wait> DrawShape(HexagonShapeParticleUI shape, bool isPrewarm)
    {
        var life = ParticleStartLifeTime;
        for (var wave = 0; wave <= shape.MaxDistanceFromAnimCenter; wave++)
        {
            foreach (var (row, column) in shape.GetHexagonsIndexesByWave(wave))
                particles.Emit(GetPositionByIndex(row, column), isPrewarm ? life / 2 + wave * ShapeWaveTime : life);
            yield return isPrewarm ? Wait.NextFrame : Wait.Seconds(ShapeWaveTime);
        }
    }

    Vector2 GetPositionByIndex(int row, int column)
    {
        var area = Object.Rect!.Area;
        return new Vector2(area.Min.X, area.Max.Y) + Pitch * new Vector2(column + row % 2 / 2f, -row);
    }
}
