using System.Diagnostics;
using Dunetrekka.RaceRunner;

namespace Dunetrekka.Benchmarks;

/// <summary>A rover driven over the hills without a screen: how quickly tests can play.</summary>
static class RaceBenchmarks
{
    const int FramesInSecond = Clock.FramesPerSecond;

    public static IEnumerable<Benchmark> All =>
    [
        new("race: headless, against a fiftieth of real time", 1, TimeShare),
        new("race: bytes allocated in a frame, waiting at the start", 1024, () => Play(host => Rounds.BytesOf(() => host.Step()), Key.None)),
    ];

    static double TimeShare() => Play(host =>
    {
        const int Seconds = 30;
        host.Step(Seconds * FramesInSecond);
        var start = Stopwatch.GetTimestamp();
        host.Step(Seconds * FramesInSecond);
        return Stopwatch.GetElapsedTime(start).TotalSeconds / Seconds * 50;
    });

    static double Play(Func<HeadlessHost, double> measure, Key key = Key.Right)
    {
        using var host = new HeadlessHost(new("Benchmark", () => { }) { DataFolder = Path.GetTempPath() });
        _ = new TestRace(host, "courier", "l2_m4");
        App.Input.SetKey(key, true);
        return measure(host);
    }
}
