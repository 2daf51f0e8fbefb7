using System.Diagnostics;

namespace Dunetrekka.RaceRunner;

/// <summary>Tells authors how the careful and the careless fare on their tracks, and where they come to harm.</summary>
static class FareSurvey
{
    /// <param name="words">Beginnings of missions' names, and perhaps the trials that matter.</param>
    public static void Run(string[] words, int seeds)
    {
        var watch = Stopwatch.StartNew();
        var wanted = words.Where(IsTrial).Select(word => Enum.Parse<Trial>(word, ignoreCase: true)).ToList();
        var beginnings = words.Where(word => !IsTrial(word)).ToList();
        var missions = Proof.Missions.FindAll(mission => beginnings.Count == 0 || beginnings.Exists(mission.StartsWith));

        var runs = (from mission in missions
            from trial in wanted.Count > 0 ? wanted : [.. Fare.Careful, .. Fare.Careless]
            where Solution.Load(mission).Changes(trial)
            from seed in Enumerable.Range(0, seeds)
            select (Mission: mission, Trial: trial, Seed: seed)).ToList();
        var left = runs.CountBy(run => run.Mission).ToDictionary();
        var fares = missions.ToDictionary(mission => mission, mission => new Fare(mission));
        Bench.SideBySide(runs, run =>
        {
            var result = Bench.Run(host => MissionRace.Start(Solution.Load(run.Mission).Attempt(run.Trial, run.Seed)).Finish(host));
            lock (fares)
            {
                fares[run.Mission].Add(run.Trial, result);
                if (--left[run.Mission] == 0) Console.WriteLine(fares[run.Mission]);
            }
        });
        if (wanted.Count == 0) Console.WriteLine(Table([.. fares.Values.Where(fare => MissionRover.LevelFor(fare.Mission) > 0)]));
        Console.WriteLine($"{runs.Count} runs in {watch.Elapsed.TotalSeconds:0} s");
    }

    static bool IsTrial(string word) => Enum.TryParse<Trial>(word, ignoreCase: true, out _);

    static string Table(List<Fare> fares) => $"""
        of {fares.Count,2} missions after Terra                     goal for all 40
        {fares.Count(fare => fare.IsRobust),5}  the solution and its variants: 3*   40, with named exceptions
        {fares.Count(fare => fare.Of(Trial.Throttle) is { Stars: 3 }),5}  the throttle held: 3*               at most 6
        {fares.Count(fare => fare.Of(Trial.Throttle) is { Stars: 1 or 2 }),5}  the throttle held: 1* or 2*         at least 12
        {fares.Count(fare => fare.Of(Trial.Recipe) is { Stars: 3 }),5}  the recipe: 3*                      at most 2
        """;
}
