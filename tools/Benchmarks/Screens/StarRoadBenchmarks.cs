using Dunetrekka.Game;

namespace Dunetrekka.Benchmarks;

/// <summary>The star road over the menu, scrolled up and down at the speed of the arrow keys.</summary>
static class StarRoadBenchmarks
{
    const float UnitsPerFrame = 44;
    const int FramesPerRound = 640;

    public static IEnumerable<Benchmark> All =>
        [new("star road: a frame of scrolling, against a road of 6 stages", 4, () => FrameTime(int.MaxValue) / FrameTime(6))];

    static double FrameTime(int stages) => GarageBenchmarks.InMenu(host =>
    {
        var road = RewardRoadManager.Instance.StarRoadResources;
        while (road.Count > stages) road.RemoveAt(road.Count - 1);
        var window = UIManager.Instance.OpenWindow(UiWindows.StarRoad)!;
        host.StepSeconds(1);
        var scroll = window.Object.GetBelow<StrongScrollRect>()!;
        var frame = 0;
        var way = scroll.Content!.Height - scroll.ViewRect.Height;
        return Rounds.LowerQuarter(12, () => Rounds.Time(() =>
        {
            for (var i = 0; i < FramesPerRound; i++)
            {
                scroll.VerticalNormalizedPosition = Math.Abs(frame++ * UnitsPerFrame / way % 2 - 1);
                host.Step();
                App.Drawing.Gather();
            }
        })) / FramesPerRound;
    });
}
