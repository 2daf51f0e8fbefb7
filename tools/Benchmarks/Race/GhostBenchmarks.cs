using Dunetrekka.Contract;
using Dunetrekka.Game;
using Dunetrekka.RaceRunner;

namespace Dunetrekka.Benchmarks;

/// <summary>A rover of 20 parts is driven to and fro, and recorded while three ghosts of such a run are in view around it.</summary>
static class GhostBenchmarks
{
    const int Parts = 20, Seconds = 40;

    public static IEnumerable<Benchmark> All =>
    [
        new("ghosts: a frame with three of 20 parts, against one without", 1.4, () => Compare((with, without) => with.Time / without.Time)),
        new("ghosts: bytes that recording and three add to a frame", 512, () => Compare((with, without) => with.Bytes - without.Bytes)),
    ];

    /// <summary>Races with and without ghosts in turns, so that both meet the same machine.</summary>
    static double Compare(Func<Cost, Cost, double> figure)
    {
        var replay = Race(isRecorded: true, null).Replay;
        var figures = Enumerable.Range(0, 7).Select(_ => figure(Race(isRecorded: true, replay), Race(isRecorded: false, null))).Order().ToList();
        return figures[figures.Count / 2];
    }

    static Cost Race(bool isRecorded, ReplayStream? ghost)
    {
        using var host = new HeadlessHost(new("Benchmark", () => { }) { DataFolder = Path.GetTempPath() });
        Workshop.Visit("l1_m1", level: 0);
        CoreData.BasicUserProfile = new();
        var design = Design();
        _ = new TestRace(host, design, new TestGround("level", [new(-200, 0), new(700, 0)], 700));
        var camera = App.Scenes.Active.Create("Camera").Add(new Camera { Size = 8 });
        camera.Object.Add(new TransformFollower(RoverBlackBox.Instance!.Object));
        RoverConstructor.Instance.Object.Position = RoverBuilder.Instance.Object.Position;
        var recorder = App.Scenes.Active.Create("Recorder").Add<RoverShadowRecorder>();
        for (var i = 0; ghost is not null && i < 3; i++) ReplayController.Instance.StartNewPlayer(ghost, "Rival");
        host.StepSeconds(1);
        if (isRecorded) recorder.InitRecording(RoverBuilder.Instance.GetRoverRealShadowItems());
        ReplayController.Instance.StartAppPlayers();

        var second = 0;
        var bytes = GC.GetAllocatedBytesForCurrentThread();
        var time = Rounds.LowerQuarter(Seconds, () =>
        {
            var isForwards = second++ % 4 < 2;
            App.Input.SetKey(Key.Right, isForwards);
            App.Input.SetKey(Key.Left, !isForwards);
            return Rounds.Time(() => host.Step(Clock.FramesPerSecond));
        });
        bytes = GC.GetAllocatedBytesForCurrentThread() - bytes;
        if (GameModeManager.Instance.State != GameModeState.GAME_RUNING || App.Scenes.FindAll<RoverShadowPlayer>().Count() != (ghost is null ? 0 : 3))
            throw new InvalidOperationException("The race has ended, or a ghost is missing.");
        var replay = recorder.StopRecording();
        replay?.Rover = design.ConvertAll(part => part.ToSubclassRME());
        return new(time, (double)bytes / (Seconds * Clock.FramesPerSecond), replay);
    }

    /// <summary>The courier, with frames on top until it has enough parts.</summary>
    static List<RoverDataModelElement> Design()
    {
        var parts = RoverDesigns.Load("courier").ConvertAll(part => part.ToSubclassRME());
        (int X, int Y)[] free = [(250, 0), (250, 100), (350, 0), (350, -100), (350, 100), (-250, 100), (-350, 0), (-350, 100), (450, 0)];
        parts.AddRange(free.Take(Parts - parts.Count).Select(place => new SubclassRoverModelElement
        {
            ID = "part_terra_frame_1x1", name = $"frame_{place.X}_{place.Y}", position = new() { x = place.X, y = place.Y },
        }));
        return RoverDesigns.Open(parts);
    }

    sealed record Cost(double Time, double Bytes, ReplayStream? Replay);
}
