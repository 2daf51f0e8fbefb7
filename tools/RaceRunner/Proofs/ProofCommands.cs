using Newtonsoft.Json;

namespace Dunetrekka.RaceRunner;

/// <summary>What a designer asks of the race runner.</summary>
static class ProofCommands
{
    static readonly string table = SourceTree.PathOf("tools/Balance/races.json");

    /// <param name="beginnings">Of the names of those to prove; all without any.</param>
    /// <param name="renews">Whether the simulator of weeks of play gets the measures.</param>
    public static bool Prove(List<string> all, string[] beginnings, int seeds, bool renews)
    {
        var tracks = all.FindAll(track => beginnings.Length == 0 || beginnings.Any(track.StartsWith));
        var verdicts = Jury.Judge(tracks, seeds, Console.WriteLine);
        var failed = tracks.FindAll(track => verdicts[track].Faults.Count > 0);
        Console.WriteLine($"{tracks.Count - failed.Count} of {tracks.Count} proven{(failed.Count > 0 ? $"; not {string.Join(' ', failed)}" : "")}");
        if (renews) Renew(verdicts.Values);

        List<Fare> fares = [.. verdicts.Values.Select(verdict => verdict.Fare).OfType<Fare>()];
        if (seeds >= Proof.AllSeeds && fares.Count > 1) Console.WriteLine(FareSurvey.Table(fares));
        var isWhole = seeds >= Proof.AllSeeds && fares.Count == Proof.Missions.Count(Excuses.AppliesTo);
        List<string> excesses = isWhole ? [.. Excuses.Excesses(fares.Count(FareSurvey.ArrivesCarelessly))] : [];
        excesses.ForEach(fault => Console.WriteLine($"FAULT {fault}"));
        return tracks.Count > 0 && failed.Count == 0 && excesses.Count == 0;
    }

    public static void Trace(string track, Trial trial, int seed, float every, float from, float to)
    {
        var (rows, result) = Bench.Run(host =>
        {
            var race = MissionRace.Start(Solution.Load(track).Attempt(trial, seed));
            race.RowEvery = every;
            return (race.Rows, race.Finish(host));
        });
        Console.WriteLine(RaceRow.Head);
        foreach (var row in rows.Where(row => row.Place.X >= from && row.Place.X <= to)) Console.WriteLine(row);
        Console.WriteLine(result);
    }

    /// <summary>Where each stretch comes to lie, also while the track is too short or too long.</summary>
    public static void Lay(string track)
    {
        foreach (var (index, (stretch, start, end)) in LaidStretch.AllOf(Bench.Run(_ => TrackFile.Load(track))).Index())
        {
            var things = stretch.Things.Select(thing => $"{KindOf(thing, "Thing")} {start.X + thing.At:0}");
            Console.WriteLine($"{index + 1,3} {start.X,6:0.0} to {end.X,5:0.0}, ends {end.Y,5:0.0} high  "
                + $"{KindOf(stretch, "Stretch"),-8} {string.Join(", ", things)}");
        }

        static string KindOf(object piece, string ending) => piece.GetType().Name[..^ending.Length].ToLowerInvariant();
    }

    static void Renew(IEnumerable<Verdict> verdicts)
    {
        var known = JsonConvert.DeserializeObject<OrderedDictionary<string, MissionFacts>>(File.ReadAllText(table))!;
        foreach (var verdict in verdicts.Where(verdict => verdict.Facts is not null)) known[verdict.Track] = verdict.Facts!;
        var lines = known.Select(race => $"  \"{race.Key}\": {JsonConvert.SerializeObject(race.Value)}");
        File.WriteAllText(table, $"{{\n{string.Join(",\n", lines)}\n}}\n");
    }
}
