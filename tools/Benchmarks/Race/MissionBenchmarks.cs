using Dunetrekka.Game;
using Dunetrekka.RaceRunner;

namespace Dunetrekka.Benchmarks;

/// <summary>What a mission's hazards add to a frame: its solution is driven there and on hills, with the camera following.</summary>
static class MissionBenchmarks
{
    public const string Survey = "--missions";

    /// <summary>The missions with the dearest frames, as <see cref="Survey"/> found them.</summary>
    static readonly string[] crowded = ["l5_m4", "l5_m7"];

    public static IEnumerable<Benchmark> All => crowded.Select(mission =>
        new Benchmark($"missions: a frame of {mission}, against one on bare hills", 1.6, () => Measure(mission, runs: 7).Ratio));

    /// <param name="beginnings">Of the missions' names; all without any.</param>
    public static void Print(string[] beginnings)
    {
        foreach (var mission in Proof.Missions.Where(mission => beginnings.Length == 0 || beginnings.Any(mission.StartsWith)))
            if (Measure(mission, runs: 3) is var cost)
                Console.WriteLine($"{mission} {cost.Ratio:0.00} times: {cost.Mission * 1000:0.000} ms against {cost.Hills * 1000:0.000}");
    }

    /// <summary>Drives the mission and bare hills in turns, so that both meet the same machine.</summary>
    static Cost Measure(string mission, int runs)
    {
        var races = Enumerable.Range(0, runs).Select(_ => (Mission: Drive(mission, isBare: false), Hills: Drive(mission, isBare: true))).ToList();
        return new(MeanFrame(races.Select(race => race.Mission)), MeanFrame(races.Select(race => race.Hills)));
    }

    /// <summary>All runs see the same frames, and a busy machine only ever adds to a time: each frame counts with its least.</summary>
    static double MeanFrame(IEnumerable<IEnumerable<double>> runs) => runs.Aggregate((least, run) => least.Zip(run, Math.Min)).Average();

    /// <returns>The seconds that each frame took.</returns>
    static List<double> Drive(string mission, bool isBare) => Bench.Run(host =>
    {
        const int LeastFrames = 15 * Clock.FramesPerSecond;
        var attempt = Solution.Load(mission).Attempt();
        var race = MissionRace.Start(isBare ? attempt with { Track = Hills(mission), Plan = [] } : attempt);
        var camera = GameManager.Instance.MainCamera;
        camera.Size = 8;
        camera.Object.Add(new TransformFollower(RoverBlackBox.Instance!.Object));
        host.StepUntil(() => GameModeManager.Instance.State == GameModeState.GAME_RUNING);

        var frames = new List<double>();
        while (race.Result is null) frames.Add(Rounds.Time(() => host.Step()));
        var isWhole = isBare ? frames.Count >= LeastFrames : race.Result.IsWin;
        return isWhole ? frames : throw new InvalidOperationException($"{mission}: {race.Result}");
    });

    /// <summary>Bare hills of the mission's planet, with only what grows there by itself.</summary>
    static TrackPlan Hills(string mission)
    {
        const int Count = 8, Width = 30, Approach = 10;
        var planet = Planet.Load(GameLocationsManager.Instance.GetLocationByMissionID(mission)!.Background);
        var file = new TrackFile { Idea = "Bare hills.", Stretches = [new HillStretch { Length = Width, Height = 1.2f, Count = Count }] };
        return TrackPlan.ForMission(file, planet, TrackPlan.LevelStart + Count * Width + Approach);
    }

    sealed record Cost(double Mission, double Hills)
    {
        public double Ratio => Mission / Hills;
    }
}
