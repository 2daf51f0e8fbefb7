using Dunetrekka.Gallery;
using Dunetrekka.Game;

namespace Dunetrekka.Benchmarks;

/// <summary>Reveals must leave nothing behind.</summary>
static class RewardBenchmarks
{
    const int Reveals = 50;

    static readonly Lazy<(int Objects, int Tweens)> growth = new(Measure);

    public static IEnumerable<Benchmark> All =>
    [
        new("rewards: more objects after fifty reveals than after one", 0, () => growth.Value.Objects),
        new("rewards: more tweens after fifty reveals than after one", 0, () => growth.Value.Tweens),
    ];

    static (int, int) Measure()
    {
        using var host = new HeadlessHost(new("Benchmark", () => Logging.SetLogger(new Silence())) { DataFolder = Path.GetTempPath() });
        Winner.Begin();
        var ui = App.Scenes.Active.Create("UI").Add<UIManager>();
        var config = Winner.Wins(Winner.Treasure, new RewardWindowConfig(), ChestType.Big, starPass: true);
        var counts = Enumerable.Range(0, Reveals).Select(_ => Reveal()).ToList();
        return (counts[^1].Objects - counts[0].Objects, counts[^1].Tweens - counts[0].Tweens);

        (int Objects, int Tweens) Reveal()
        {
            ui.OpenWindow(UiWindows.RewardWindow, config);
            do
            {
                host.StepSeconds(0.3);
                host.Press(Key.Space);
            }
            while (ui.HasOpenWindow);
            host.StepSeconds(2);
            return (App.Scenes.Loaded.SelectMany(scene => scene.Objects).Sum(root => root.Tree().Count()), App.Tweens.Count);
        }
    }
}
