using System.Text.RegularExpressions;
using Dunetrekka.LocalCloud;

namespace Dunetrekka.RaceRunner;

/// <summary>Drives the rivals' rovers on the endless tracks of four weeks, and holds the boards against what they did.</summary>
static class RivalSurvey
{
    public const string Table = "server/rivals.json";

    /// <param name="beginnings">Of the missions' names; all without any.</param>
    /// <param name="renews">Whether the boards get the distances first.</param>
    public static bool Run(string[] beginnings, bool renews)
    {
        var missions = Proof.EndlessMissions.FindAll(mission => beginnings.Length == 0 || beginnings.Any(mission.StartsWith));
        var rovers = RivalRover.All.Where(rover => missions.Contains(rover.Mission)).ToLookup(rover => rover.Mission);
        var drives = Jury.Judge([.. missions.SelectMany(mission => rovers[mission].Select(rover => $"{rover}").Prepend(mission))],
            Proof.AllSeeds, drive => Console.WriteLine(string.Join("\n  ", drive.Lines.Prepend(drive.Track))));
        var verdicts = missions.ConvertAll(mission =>
            Bench.Run(_ => Judge(drives[mission], rovers[mission].ToDictionary(rover => rover, rover => drives[$"{rover}"]), renews)));
        verdicts.ForEach(Console.WriteLine);
        return missions.Count > 0 && verdicts.TrueForAll(verdict => verdict.Faults.Count == 0);
    }

    static Verdict Judge(Verdict solution, Dictionary<RivalRover, Verdict> drives, bool renews)
    {
        const int Weeks = 20, FirstMonday = 1_704_067_200, Week = 7 * 86400, Leeway = 4;
        const double Beyond = 1.02, WinnersShare = 0.85, FewestCopyable = 0.35, MostCopyable = 0.65;
        var mission = solution.Track;
        var verdict = new Verdict($"the boards of {solution.Track}");
        var undriven = drives.Values.Prepend(solution).Where(drive => drive.Distances.Count == 0);
        verdict.Faults.AddRange(undriven.SelectMany(drive => drive.Faults.Select(fault => $"{drive.Track}: {fault}")));
        if (verdict.Faults.Count > 0) return verdict;

        var reach = new OrderedDictionary<string, int>(drives.Select(drive => KeyValuePair.Create(drive.Key.Name, (int)drive.Value.Distances.Max())));
        var copyable = drives.Keys.Where(rover => rover.IsCopyable).Select(rover => rover.Name).ToList();
        var usual = (int)drives.Single(drive => drive.Key.IsOpening).Value.Distances.Average();
        var plain = copyable.Select(rover => reach[rover]).Append((int)solution.Distances.Max()).Max();
        var upgraded = reach.Values.Max();
        var best = Math.Max(plain * Beyond, drives.Values.Max(drive => drive.Distances.Average()) * WinnersShare);
        if (renews) Renew(mission, new(reach, usual, (int)best));

        var files = new ContentFolder(SourceTree.Content);
        var content = new GameContent(files, ConfigurationDocument.Compose(files));
        var boards = Enumerable.Range(0, Weeks)
            .Select(week => new Boards(content).Paid(new(), LocalCloud.Tournament.Id(mission, FirstMonday + week * Week), int.MaxValue)).ToList();
        var rows = boards.SelectMany(board => board).Select(row => (Metres: row.mileage / 100, Rover: RoverOf(row))).ToList();
        var place = boards.Average(board => board.Count(row => row.mileage > usual * 100) + 1);
        var (least, most) = (boards.Min(board => board[0].mileage) / 100, boards.Max(board => board[0].mileage) / 100);
        var share = (double)rows.Count(row => copyable.Contains(row.Rover)) / rows.Count;

        Aim(Math.Abs(place - RivalWeek.UsualPlace) <= Leeway, $"the opening rover's {usual} m end at place {place:0}");
        Aim(least > plain && most <= upgraded, $"winners come {least} to {most} m; without upgrades it is {plain} m at most, with them {upgraded} m");
        Aim(share is >= FewestCopyable and <= MostCopyable, $"{share:0%} of a board can be copied");
        var boasting = rows.Count(row => row.Metres > reach[row.Rover]);
        Aim(boasting == 0, $"{boasting} of {rows.Count} rows lie farther than their rover came");
        return verdict;

        string RoverOf(TournamentPlayer row) => content.RivalRovers.First(rover => rover.Value == row.garage).Key;

        void Aim(bool holds, string finding) => (holds ? verdict.Lines : verdict.Faults).Add(finding);
    }

    static void Renew(string mission, RivalField field)
    {
        var path = Path.Combine(SourceTree.Content, Table);
        File.WriteAllText(path, Regex.Replace(File.ReadAllText(path), $$"""(?s)"{{mission}}": \{.*?"bestDistance": \d+""", $$"""
            "{{mission}}": {
                  "rovers": { {{string.Join(", ", field.Rovers.Select(rover => $"\"{rover.Key}\": {rover.Value}"))}} },
                  "usualDistance": {{field.UsualDistance}},
                  "bestDistance": {{field.BestDistance}}
            """));
    }
}
