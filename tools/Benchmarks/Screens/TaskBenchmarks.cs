using Dunetrekka.Gallery;
using Dunetrekka.Game;

namespace Dunetrekka.Benchmarks;

/// <summary>The daily tasks over the menu, with three gifts that wait and a countdown.</summary>
static class TaskBenchmarks
{
    public static IEnumerable<Benchmark> All => [new("tasks: bytes allocated in a frame with gifts wiggling", 1024, BytesInAFrame)];

    static double BytesInAFrame() => GarageBenchmarks.InMenu(host =>
    {
        TaskDealer.Deal(medals: 75);
        var window = UIManager.Instance.OpenWindow(UiWindows.DailyActivities)!;
        host.StepSeconds(1);
        if (window.Object.GetAllBelow<Image>().Count(image => image.Object.Name == "Glow") != 3)
            throw new InvalidOperationException("The gifts are not ready to be opened.");
        return Rounds.BytesOf(() =>
        {
            host.Step();
            App.Drawing.Gather();
        });
    });
}
