using System.Diagnostics;
using Dunetrekka.Game;
using Dunetrekka.RaceRunner;

namespace Dunetrekka.Benchmarks;

/// <summary>A rover driven over the hills without a screen: how quickly tests can play.</summary>
static class RaceBenchmarks
{
    const int FramesInSecond = Clock.FramesPerSecond;

    public static IEnumerable<Benchmark> All =>
    [
        new("race: headless, against a fiftieth of real time", 0.65, TimeShare),
        new("race: the heaviest rover, against a tenth of real time", 0.65, HeaviestTimeShare),
        new("race: bytes allocated in a frame, waiting at the start", 1024, () => Play(host => Rounds.BytesOf(() => host.Step()), Key.None)),
        new("race: a frame beside other games, against one in a window", 1.02, () => Play(LookUpRatio, Key.None)),
        new("race: a frame in a swamp, against one on dry ground", 2, () => FrameTime(isWet: true) / FrameTime(isWet: false)),
    ];

    /// <summary>A frame's time with a rover of many wheels, each of which gathers stains, on a dressed track.</summary>
    static double FrameTime(bool isWet)
    {
        using var host = new HeadlessHost(new("Benchmark", () => { }) { DataFolder = Path.GetTempPath() });
        var basin = new TestGround("basin", [new(-10, 4), new(-8, 0), new(20, 0), new(22, 4), new(700, 4)], 700)
        {
            Pools = isWet ? [new(0, 2)] : [],
        };
        _ = new TestRace(host, RoverDesigns.Load("crawler"), basin);
        App.Scenes.Active.Create("Scenery").Add(new Ground(Planet.Load("terra"), [new(-10, -1), new(700, -1)])).Decorate(seed: 1);
        App.Scenes.Active.Create("Camera").Add<Camera>();
        return Rounds.LowerQuarter(60, () =>
        {
            var start = Stopwatch.GetTimestamp();
            host.Step(FramesInSecond);
            return Stopwatch.GetElapsedTime(start).TotalSeconds;
        });
    }

    static double TimeShare() => Play(host =>
    {
        const int Seconds = 30;
        host.Step(Seconds * FramesInSecond);
        var start = Stopwatch.GetTimestamp();
        host.Step(Seconds * FramesInSecond);
        return Stopwatch.GetElapsedTime(start).TotalSeconds / Seconds * 50;
    });

    /// <summary>Without a window, <see cref="App"/> has to find out whose run it is asked for.</summary>
    static double LookUpRatio(HeadlessHost host) => Rounds.Ratio(() => host.Step(FramesInSecond), () =>
    {
        App.Windowed = App.Current;
        host.Step(FramesInSecond);
        App.Windowed = null;
    });

    static double HeaviestTimeShare()
    {
        using var host = new HeadlessHost(new("Benchmark", () => { }) { DataFolder = Path.GetTempPath() });
        var design = Enumerable.Range(0, 20).Select(seed => RandomDesign.Of(RandomDesign.Shape.FullGrid, seed))
            .MaxBy(parts => parts.Sum(part => part.NearElementsNames.Count))!;
        return Soundness.Of(new(host, design, TestGround.Find("gentle"))).FrameTime / 1000 * FramesInSecond * 10;
    }

    static double Play(Func<HeadlessHost, double> measure, Key key = Key.Right)
    {
        using var host = new HeadlessHost(new("Benchmark", () => { }) { DataFolder = Path.GetTempPath() });
        _ = new TestRace(host, RoverDesigns.Load("courier"), TestGround.Waves("far", 900, height: 1.2f, width: 30));
        App.Input.SetKey(key, true);
        return measure(host);
    }
}
