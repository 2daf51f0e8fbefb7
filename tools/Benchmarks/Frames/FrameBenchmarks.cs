namespace Dunetrekka.Benchmarks;

/// <summary>Whole frames of the game at 1280 × 720, with the time that the card takes. They need a screen, if a virtual one.</summary>
static class FrameBenchmarks
{
    public const string Survey = "--frames";

    const string Plain = "l1_m1";

    /// <summary>The races are the dearest of their kind that <see cref="Survey"/> found.</summary>
    static readonly (string Scene, string Title)[] rows =
    [
        (PlayedScene.Garage, "the full garage"), ("l4_m4", "a crowded night (l4_m4)"), ("l4_el", "three ghosts (l4_el)"),
        (PlayedScene.Shop, "the shop"), (PlayedScene.Chest, "a chest opening"),
    ];

    static readonly Lazy<Dictionary<string, double>> seconds = new(() => Measure(rows.Select(row => row.Scene)));

    public static IEnumerable<Benchmark> All => rows.Select(row =>
        new Benchmark($"frames: {row.Title}, against {Plain}", 2, () => seconds.Value[row.Scene] / seconds.Value[Plain]));

    /// <param name="scenes">Those of the table without any.</param>
    public static void Print(string[] scenes)
    {
        var times = Measure(scenes.Length > 0 ? scenes : rows.Select(row => row.Scene), pictures: "artifacts/frames");
        foreach (var (scene, time) in times) Console.WriteLine($"{scene} {time / times[Plain]:0.00} times: {time * 1000:0.00} ms");
    }

    /// <summary>The mean frame of each. In turns, so that all meet the same machine.</summary>
    static Dictionary<string, double> Measure(IEnumerable<string> scenes, string? pictures = null)
    {
        var running = scenes.Prepend(Plain).Distinct()
            .ToDictionary(scene => scene, scene => new SceneProcess(scene, pictures is null ? null : $"{pictures}/{scene}.png"));
        var means = running.Keys.ToDictionary(scene => scene, _ => 0.0);
        try
        {
            foreach (var process in running.Values) process.WaitUntilReady();
            for (var turn = 0; turn < SceneProcess.Turns; turn++)
                foreach (var (scene, process) in running) means[scene] += process.TakeTurn() / SceneProcess.Turns;
            return means;
        }
        finally
        {
            foreach (var process in running.Values) process.Dispose();
        }
    }
}
