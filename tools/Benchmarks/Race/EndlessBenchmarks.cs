using Dunetrekka.Game;
using Dunetrekka.RaceRunner;

namespace Dunetrekka.Benchmarks;

/// <summary>An endless track must not grow dearer with the way that lies behind.</summary>
static class EndlessBenchmarks
{
    const string Chunk = """
        { "kind": "level", "length": 10, "things": [{ "kind": "crate", "at": 8 }] },
        { "kind": "hill", "length": 20, "height": 1.5, "things": [{ "kind": "coins", "at": 10 }] },
        { "kind": "pool", "length": 10, "depth": 0.5, "fluid": "swamp" },
        { "kind": "level", "length": 10, "things": [{ "kind": "energy", "at": 2 }, { "kind": "coins", "at": 6 }] }
        """;

    public static IEnumerable<Benchmark> All => [new("endless: a frame at 5,000 m, against one at 200 m", 1.25, FarAgainstNear)];

    /// <summary>Measures far and near in turns, so that both meet the same machine.</summary>
    static double FarAgainstNear()
    {
        var ratios = Enumerable.Range(0, 7).Select(_ => FrameTimeAt(5000) / FrameTimeAt(200)).Order().ToList();
        return ratios[ratios.Count / 2];
    }

    /// <summary>All chunks are alike, and the rover stands at the beginning of the one at that place, in a running race.</summary>
    static double FrameTimeAt(float place)
    {
        using var host = new HeadlessHost(new("Benchmark", () => { }) { DataFolder = Path.GetTempPath() });
        Workshop.Visit("l1_m1", level: 0);
        Workshop.VisitEndless("l1_el", seed: 1);
        App.Drawing.SortingLayers.Set(DrawOrder.All);
        var camera = GameManager.Instance.MainCamera = App.Scenes.Active.Create("Camera").Add<Camera>();
        var planet = Planet.Load("terra");
        var track = TrackController.Instance;
        var library = new ChunkLibrary(planet, Enumerable.Range(0, 4).Select(difficulty =>
            TrackFile.Parse("chunk", $$"""{ "idea": "Busy.", "difficulty": {{difficulty}}, "stretches": [{{Chunk}}] }""")));
        track.InitTrack(TrackPlan.ForEndless(TrackFile.Load("l1_el"), planet, library).Template);
        track.SetTrackMode(TrackMode.Start);
        track.SetTrackMode(TrackMode.Racing);
        // Until there is a rover, the track follows the garage.
        for (var x = 0; x <= place; x += 10)
        {
            RoverConstructor.Instance.SetConstructorWorldPos(new(x, 0));
            host.Step();
        }
        var stand = track.Generator!.SpawnedChunks.Last(chunk => chunk.Object.Position.X < place).Object.Position.X + 4;
        RoverBuilder.Instance.Object.Position = camera.Object.Position = new(stand, 2);
        RoverBuilder.Instance.BuildRealRover(RoverDesigns.Load("courier"));
        host.StepSeconds(10);
        return Rounds.LowerQuarter(40, () => Rounds.Time(() => host.Step(Clock.FramesPerSecond)));
    }
}
