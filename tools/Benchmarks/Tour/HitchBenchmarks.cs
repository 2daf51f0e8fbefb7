using Dunetrekka.Game;
using Dunetrekka.RaceRunner;
using static Dunetrekka.Game.GameModeState;

namespace Dunetrekka.Benchmarks;

/// <summary>
/// What is done for the first time in a run must not stop the picture. Each way is gone by new processes, in a real window: as a newcomer,
/// and as somebody who has played before.
/// </summary>
static class HitchBenchmarks
{
    public const string Survey = "--hitches", Tour = "--hitch-tour";

    const string Newcomer = "newcomer", Race = "race", Windows = "windows";

    static Dictionary<string, FrameCost> longest = [];

    public static IEnumerable<Benchmark> All =>
    [
        new("first times: the longest frame of races and windows, in ms", 38, Measure)
        {
            Remark = () => longest.MaxBy(frame => frame.Value.Whole).Key,
        },
    ];

    /// <param name="ways">"newcomer", "race", "windows" or the id of one window; the first three without any.</param>
    public static void Print(string[] ways)
    {
        Console.WriteLine($"{"the most in a frame, in ms",-50} {"whole",8} {"busy",8} {"compiling",10} {"collecting",10}");
        foreach (var (subject, cost) in (ways is [] ? [Newcomer, Race, Windows] : ways).SelectMany(way => InNewProcesses(way, 1)))
            Console.WriteLine($"{subject,-50} {cost.Whole,8:0} {cost.Busy,8:0} {cost.Compiling,10:0} {cost.Collecting,10:0}");
    }

    /// <summary>What a new process does for <see cref="Tour"/>.</summary>
    public static int Go(string way, string folder) => Tourist.Go(folder, async tourist =>
    {
        if (way == Newcomer) await Sights.AsNewcomer(tourist);
        else
        {
            await tourist.Arrive(IN_MAIN_MENU);
            tourist.Watch.Subject = "the garage";
            await tourist.Wait(1);
            await (way == Race ? Sights.InRace(tourist)
                : Sights.InWindows(tourist, way == Windows ? Sights.Windows.Keys : [Enum.Parse<UiWindows>(way)]));
        }
        Tourist.Report(folder, tourist.Watch.Longest);
    });

    /// <summary>A busy machine only ever adds to a time: each subject counts with the better of two processes.</summary>
    static double Measure()
    {
        longest = new[] { Newcomer, Race, Windows }.SelectMany(way => InNewProcesses(way, 2))
            .GroupBy(frame => frame.Key, frame => frame.Value).ToDictionary(runs => runs.Key, runs => runs.MinBy(cost => cost.Whole));
        var unseen = Bench.Run(_ => Enum.GetValues<UiWindows>()
            .Where(id => UIManager.Instance.WindowMaker(id) is not null && !longest.Keys.Any(seen => seen.EndsWith($": {id}"))).ToList());
        return unseen is [] ? longest.Values.Max(cost => cost.Whole) : throw new InvalidOperationException($"Nobody opens {unseen[0]}.");
    }

    static IEnumerable<KeyValuePair<string, FrameCost>> InNewProcesses(string way, int count)
    {
        var reports = way == Newcomer
            ? Enumerable.Range(0, count).SelectMany(_ => Tourist.Send<Dictionary<string, FrameCost>>([Tour, way], isEquipped: false))
            : Tourist.Send<Dictionary<string, FrameCost>>([Tour, way], isEquipped: true, times: 1 + count).Skip(1);
        return reports.SelectMany(report => report).Select(frame => KeyValuePair.Create($"{way}: {frame.Key}", frame.Value));
    }
}
