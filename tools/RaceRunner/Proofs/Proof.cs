using System.Numerics;
using Dunetrekka.LocalCloud;
using Newtonsoft.Json;

namespace Dunetrekka.RaceRunner;

/// <summary>Shows that a track can be done with what a player has by then, and that a mission asks for a rover of its own.</summary>
/// <param name="track">Also an endless mission with a rival's rover, "l1_el:terra_twin", or a mission's hint alone, "l1_m6:hint".</param>
public sealed class Proof(string track, int seeds)
{
    public const int AllSeeds = 4;

    public const string HintAlone = ":hint";

    const string UsualCoinsFile = "tools/RaceRunner/Proofs/coins.json";
    const float Quickest = 25, Slowest = 75, LongestWithoutCheckpoint = 400;

    /// <summary>Counted from 0: the first missions in which the throttle alone loses a star, and that the plain rover doesn't master.</summary>
    const int FirstBeyondThrottle = 2, FirstBeyondPlain = 3;

    readonly Verdict verdict = new(track);

    /// <summary>The campaign's missions in their order.</summary>
    public static List<string> Missions =>
        [.. JsonConvert.DeserializeObject<OrderedDictionary<string, object>>(File.ReadAllText(SourceTree.PathOf("content/config/missions.json")))!.Keys];

    public static List<string> EndlessMissions => [.. Missions.Select(mission => MissionId.Endless(MissionId.Planet(mission))).Distinct()];

    /// <summary>The chunks of all endless tracks, such as "terra/ford".</summary>
    public static List<string> Chunks =>
    [
        .. Directory.GetDirectories(Path.Combine(SourceTree.Content, ResourcesManager.TRACK_PREFIX)).SelectMany(Directory.GetFiles)
            .Select(file => $"{Path.GetFileName(Path.GetDirectoryName(file))}/{Path.GetFileNameWithoutExtension(file)}").Order(),
    ];

    public Verdict Judge()
    {
        try
        {
            var solution = Solution.Load(track.Split(':')[0]);
            if (track.EndsWith(HintAlone, StringComparison.Ordinal)) JudgeHint(solution);
            else if (track.Split(':') is [var mission, var rover]) JudgeRival(solution, new(mission, rover));
            else if (track.Contains('/')) JudgeChunk(solution);
            else if (track == MissionId.Endless(MissionId.Planet(track))) JudgeEndless(solution);
            else JudgeMission(solution);
        }
        catch (Exception error) when (MistakeIn(error) is { } mistake)
        {
            verdict.Faults.Add(mistake);
        }
        return verdict;
    }

    /// <returns>What an author did wrong in a file; none if the fault is the program's.</returns>
    public static string? MistakeIn(Exception error) => error switch
    {
        AggregateException several => MistakeIn(several.InnerExceptions[0]),
        InvalidDataException or TrackMistake or JsonException or FormatException => error.Message,
        _ => null,
    };

    /// <summary>Where the parts stand, without the cargo, which no player chooses.</summary>
    static HashSet<(string, Vector2, int)> ShapeOf(Solution solution)
    {
        var parts = RoverDesigns.Open(solution.Design)
            .FindAll(part => !RoverPartsManager.IsPackage(RoverPartsManager.Instance.GetGameItemByID(part.ElementID)));
        var corner = parts.Select(part => part.Position).Aggregate(Vector2.Min);
        return [.. parts.Select(part => (part.ElementID, part.Position - corner, part.Rotation))];
    }

    void JudgeChunk(Solution solution)
    {
        var planet = Bench.Run(_ => GameLocationsManager.Instance.GetLocationByMissionID(solution.Mission)?.Background);
        if (solution.RoverOf is null || !track.StartsWith($"{planet}/", StringComparison.Ordinal))
            throw new InvalidDataException("\"roverOf\" must name a mission of its planet");
        verdict.Lines.Add($"places count from the start platform: the chunk begins at {TrackPlan.LevelStart} m");
        var runs = Drive(solution, Trial.Solution, seeds);
        verdict.Needs(Mostly(runs, run => run.IsWin), "it isn't passed with seed 0 and three of four seeds");
        JudgeCoins(solution, runs);
    }

    /// <summary>Each seed is another week.</summary>
    void JudgeEndless(Solution solution)
    {
        var runs = Drive(solution, Trial.Solution, seeds);
        verdict.Facts = MissionFacts.Of(MissionRover.LevelFor(track), runs);
        verdict.Distances.AddRange(runs.Select(run => run.Metres));
        var best = verdict.Distances.Max();
        var rivals = new ContentFolder(SourceTree.Content).Read<Rivals>(RivalSurvey.Table);
        verdict.Needs(rivals.Fields[track].BestDistance > best, $"its bestDistance in server/rivals.json should lie above {best:0} m");
    }

    void JudgeRival(Solution solution, RivalRover rival)
    {
        verdict.Faults.AddRange(Bench.Run(_ => rival.Objections()));
        if (verdict.Faults.Count > 0) return;
        verdict.Lines.Add(Bench.Run(_ => $"parts of level {rival.Owner.Level + 1}"));
        verdict.Distances.AddRange(Drive(solution, Trial.Solution, seeds, rival).Select(run => run.Metres));
    }

    void JudgeMission(Solution solution)
    {
        var missions = Missions;
        var number = Missions.IndexOf(track);
        if (number < 0) throw new InvalidDataException("it is no mission of the campaign");
        verdict.Faults.AddRange(Bench.Run(_ => new Belongings(track).Objections(solution.Design).Distinct().ToList()));
        if (verdict.Faults.Count > 0) return;
        verdict.Lines.Add("the garage accepts the rover, and a player has its parts");

        var runs = Drive(solution, Trial.Solution, seeds);
        verdict.Facts = MissionFacts.Of(MissionRover.LevelFor(track), runs);
        verdict.Needs(Mostly(runs, run => run.Stars == 3), "no three stars with seed 0 and three of four seeds");

        if (MissionRover.LevelFor(track) > 0)
        {
            verdict.Faults.AddRange(Bench.Run(_ => new Belongings(track).Luck(solution.Design).ToList()));
            verdict.Needs(Mostly(Drive(solution, Trial.Unlucky, seeds), run => run.IsWin), "it isn't won without cards that are drawn");
        }

        if (number >= FirstBeyondPlain)
            verdict.Needs(Drive(solution, Trial.Plain, seeds).TrueForAll(run => run.Stars < 3),
                "the plain rover gets three stars by the same plan");
        if (Excuses.AppliesTo(track)) JudgeFare(runs);
        else
        {
            var newcomer = Drive(solution, Trial.Newcomer, 1)[0];
            if (number < FirstBeyondThrottle) verdict.Needs(newcomer.IsWin, "the plain rover fails with the throttle alone");
            else verdict.Needs(newcomer.Stars < 3, "the plain rover gets three stars with the throttle alone");
        }
        if (number >= FirstBeyondThrottle && missions[number - 1] is var before)
            verdict.Needs(Bench.Run(_ => !ShapeOf(solution).SetEquals(ShapeOf(Solution.Load(before)))), $"its rover is that of {before}");

        if (Hint.IsGiven(track)) JudgeHint(solution);

        var coins = JudgeCoins(solution, runs);
        var planned = JsonConvert.DeserializeObject<Dictionary<string, int>>(File.ReadAllText(SourceTree.PathOf(UsualCoinsFile)))!;
        if (!planned.TryGetValue(track, out var usual)) verdict.Faults.Add($"{UsualCoinsFile} lacks it");
        else verdict.Needs(Math.Abs(coins - usual) * 5 <= usual, $"prices reckon with {usual} coins here, give or take a fifth");
        if (verdict.Facts.Wins > 0) verdict.Faults.AddRange(Bench.Run(_ => Misfits(verdict.Facts.Seconds).ToList()));
    }

    /// <summary>With few seeds it tries the careless alone.</summary>
    void JudgeFare(List<MissionResult> solved)
    {
        var isThorough = seeds >= AllSeeds;
        var fare = FareSurvey.Drive([track], isThorough ? [.. Fare.Careful[1..], .. Fare.Careless] : Fare.Careless, seeds)[0];
        solved.ForEach(run => fare.Add(Trial.Solution, run));
        verdict.Fare = fare;
        verdict.Lines.Add($"{fare}");
        verdict.Faults.AddRange(Bench.Run(_ => new Belongings(track).Objections(RecipeRover.For(track)).Select(fault => $"the recipe: {fault}").ToList()));
        Excuses.Judge(fare, isThorough, verdict);
    }

    /// <summary>Whether everybody can build what the hint shows, and wins by what it says rather than without.</summary>
    void JudgeHint(Solution solution)
    {
        var hint = Hint.Load(solution.Mission);
        verdict.Faults.AddRange(Bench.Run(_ => hint.MissingSigns(TrackFile.Load(solution.Mission))
            .Select(sign => $"the hint has orders for a sign that doesn't stand on the track: {$"{sign}".ToLowerInvariant()}").ToList()));
        var objections = Bench.Run(_ =>
        {
            var owner = new Belongings(solution.Mission);
            var design = RoverDrawing.Read(hint.Rover);
            return owner.Objections(design).Concat(owner.Luck(design)).Distinct().Select(fault => $"the hint's rover: {fault}").ToList();
        });
        verdict.Faults.AddRange(objections);
        verdict.Needs(hint.IsDrawn, "the hint's picture shows another rover: dotnet run tools/MakeHints.cs");
        if (objections.Count > 0) return;
        var runs = Drive(solution, Trial.Hint, seeds);
        verdict.Needs(Mostly(runs, run => run.IsWin), "who does what the hint says doesn't win");
        // Nothing does better than three stars.
        if (runs.TrueForAll(run => run.Stars == 3)) return;
        verdict.Needs(Drive(solution, Trial.Heedless, seeds).Sum(run => run.Stars) <= runs.Sum(run => run.Stars),
            "the hint's rover gets more stars by usual driving than by what the hint says");
    }

    static bool LiesAbove(double? limit, double measured) => limit >= measured + 1 && limit <= measured * 1.35;

    static bool Mostly(List<MissionResult> runs, Func<MissionResult, bool> isGood) =>
        isGood(runs[0]) && runs.Count(isGood) * 4 >= runs.Count * 3;

    List<MissionResult> Drive(Solution solution, Trial trial, int count, RivalRover? rival = null)
    {
        List<MissionResult> results = [.. Enumerable.Range(0, count).AsParallel().AsOrdered().Select(seed => Bench.Run(host =>
        {
            var attempt = solution.Attempt(trial, seed);
            return MissionRace.Start(rival?.Taking(attempt) ?? attempt).Finish(host);
        }))];
        verdict.Lines.AddRange(results.Select((result, seed) => $"{$"{trial}".ToLowerInvariant(),-8} {seed}  {result}"));
        return results;
    }

    /// <summary>What doesn't go with the mission's length, or with the time of a careful run.</summary>
    IEnumerable<string> Misfits(double seconds)
    {
        var mission = GameMissionsManager.Instance.GetGameItemByID(track);
        if (seconds is < Quickest or > Slowest) yield return $"a careful run takes {seconds:0} s, not {Quickest} to {Slowest}";
        if (mission.Length >= LongestWithoutCheckpoint
            && !TrackFile.Load(track).Stretches.Any(stretch => stretch.Things.Any(thing => thing is CheckpointThing)))
            yield return "a mission so long needs a checkpoint";
        foreach (var (id, task) in Workshop.Config.Agendas
            .Where(task => task.Value.TaskType == TaskTypes.TimeMission && task.Value.MissionId == track))
            if (!LiesAbove(task.Timer, seconds))
                yield return $"the timer of {id} in config/agendas.json should lie a little above {seconds:0} s";
        if (mission.PartPackagesIDs.Contains("part_package_bomb") && !LiesAbove(mission.BombTimer, seconds))
            yield return $"its bombTimer in catalogue/missions.json should lie a little above {seconds:0} s";
    }

    /// <summary>A coin can be reached if a run took it, or if it hangs above ground no higher than a rover can be built.</summary>
    /// <returns>How many there are.</returns>
    int JudgeCoins(Solution solution, List<MissionResult> runs)
    {
        var taken = runs.Concat(solution.Daring is null ? [] : Drive(solution, Trial.Daring, seeds)).SelectMany(run => run.Coins).ToHashSet();
        return Bench.Run(host =>
        {
            MissionRace.Start(solution.Attempt());
            host.Step(2);
            var coins = TrackController.Instance.TrackObjectsController!.Currency.OfType<CoinLootObst>().ToList();
            var left = coins.FindAll(coin => !taken.Contains(coin.Index));
            verdict.Lines.Add($"{coins.Count} coins{(left.Count == 0 ? ", all taken" : $", none of the runs took those at {Places(left)}")}");
            var astray = left.FindAll(coin => !HangsLow(coin.Object.Position));
            // Behind a lost run everything is left.
            verdict.Needs(astray.Count == 0 || !runs[0].IsWin,
                $"the coins at {Places(astray)} may be out of reach: let a \"daring\" plan take them");
            return coins.Count;
        });

        static string Places(List<CoinLootObst> coins) => string.Join(' ', coins.Select(coin => $"{coin.Object.Position.X:0}").Distinct());

        static bool HangsLow(Vector2 place)
        {
            var hits = new List<RayHit>();
            App.Physics.RayCast(place, -Vector2.UnitY, hits, Lattice.Rows, TrackController.TerrainMaskLayer);
            return hits is [{ Normal.Y: > 0 }, ..];
        }
    }
}
