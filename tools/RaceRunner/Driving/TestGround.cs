using System.Numerics;

namespace Dunetrekka.RaceRunner;

/// <summary>A ground to race on. The rover starts at the left on a level stretch.</summary>
/// <param name="Heights">Corners from left to right, in metres.</param>
/// <param name="Finish">How far the cockpit has to come.</param>
public sealed record TestGround(string Name, Vector2[] Heights, float Finish)
{
    const float LevelStart = 12, RunOut = 60;

    /// <summary>Where the middle of the construction grid stands.</summary>
    public float Start { get; init; } = 5;

    public float Gravity { get; init; } = -9.81f;

    /// <summary>A point of each pool's surface. What they hold goes by the planet.</summary>
    public Vector2[] Pools { get; init; } = [];

    public static IReadOnlyList<TestGround> All { get; } =
    [
        Waves("flat", 250, height: 0, width: 30),
        Waves("gentle", 250, height: 1.2f, width: 30),
        Waves("bumps", 250, height: 0.25f, width: 4),
        Waves("hills", 400, height: 3, width: 26),
        Slope("slope20", 20),
        Slope("slope30", 30),
        Slope("slope40", 40),
        Drop("drop1", 1),
        Drop("drop3", 3),
        Drop("drop6", 6),
        Drop("wall", -3),
        Hollows("pools", 0.7f, 1.3f, 2),
        Hollows("lake", 5),
    ];

    static Vector2[] WallBehind => [new(-8, 8), new(-8, 0)];

    public static TestGround Find(string name) => All.FirstOrDefault(ground => ground.Name == name)
        ?? OfMission(name)
        ?? throw new ArgumentException($"There is no ground \"{name}\"; there are missions and {string.Join(", ", All.Select(ground => ground.Name))}.");

    /// <summary>A campaign mission's bare road, straight across gaps and pools, with the start platform's deck for ground.</summary>
    static TestGround? OfMission(string id)
    {
        Workshop.StockMissions();
        if (!GameMissionsManager.Instance.TryGetGameItemByID(id, out var mission) || mission.Length <= 0) return null;
        var heights = ResourcesManager.Instance.LoadPlan(id)!.Road.Points;
        return new(id, [new(-12, 8), new(-11, 0), new(0.5f, 0), new(2, -0.6f), .. heights.Where(point => point.X > 2)], mission.Length)
        {
            Start = -5, Gravity = mission.GetLocationConfig().Gravity,
        };
    }

    public static TestGround Waves(string name, float length, float height, float width)
    {
        const float Step = 0.5f;
        var steps = (int)((length + RunOut - LevelStart) / Step);
        return new(name, [.. WallBehind, .. Enumerable.Range(0, steps).Select(i =>
            new Vector2(LevelStart + i * Step, height * (1 - MathF.Cos(i * Step / width * MathF.Tau)) / 2))], length);
    }

    /// <summary>Level ground with a pool of each depth.</summary>
    static TestGround Hollows(string name, params float[] depths)
    {
        const float Gap = 16, Step = 0.5f, Bank = 0.25f;
        var heights = WallBehind.ToList();
        var pools = new List<Vector2>();
        var x = LevelStart + Gap / 2;
        foreach (var depth in depths)
        {
            var width = 10 + depth * 6;
            for (var way = 0f; way <= width; way += Step)
                heights.Add(new(x + way, -(depth + Bank) * (1 - MathF.Cos(way / width * MathF.Tau)) / 2));
            pools.Add(new(x + width / 2, -Bank));
            x += width + Gap;
        }
        return new(name, [.. heights, new(x + RunOut, 0)], x) { Pools = [.. pools] };
    }

    static TestGround Slope(string name, float degrees)
    {
        const float Length = 60;
        var top = new Vector2(LevelStart, 0) + Length * Angle.Direction(degrees);
        return new(name, [.. WallBehind, new(LevelStart, 0), top, top + new Vector2(RunOut, 0)], top.X);
    }

    /// <summary>A step down, taken at whatever speed the rover has by then; below zero, a wall.</summary>
    static TestGround Drop(string name, float height)
    {
        const float Edge = 30;
        return new(name, [.. WallBehind, new(Edge, 0), new(Edge + 0.01f, -height), new(Edge + RunOut * 2, -height)], Edge + RunOut);
    }
}
