using System.Diagnostics;

namespace Dunetrekka.RaceRunner;

/// <summary>Tells authors how the careful and the careless fare on their tracks, and where they come to harm.</summary>
static class FareSurvey
{
    /// <param name="words">Beginnings of missions' names, and perhaps the trials that matter.</param>
    public static void Run(string[] words, int seeds)
    {
        var watch = Stopwatch.StartNew();
        var trials = words.Where(IsTrial).Select(word => Enum.Parse<Trial>(word, ignoreCase: true)).ToList();
        var beginnings = words.Where(word => !IsTrial(word)).ToList();
        var missions = Proof.Missions.FindAll(mission => beginnings.Count == 0 || beginnings.Exists(mission.StartsWith));
        var fares = Drive(missions, trials.Count > 0 ? trials : [.. Fare.Careful, .. Fare.Careless], seeds, Console.WriteLine);
        if (trials.Count == 0 && fares.Count > 1) Console.WriteLine(Table(fares));
        Console.WriteLine($"driven in {watch.Elapsed.TotalSeconds:0} s");
    }

    /// <summary>Drives side by side, and each trial only as long as its result can change.</summary>
    /// <param name="tell">Hears of each mission as soon as it is through.</param>
    public static List<Fare> Drive(List<string> missions, IReadOnlyList<Trial> trials, int seeds, Action<Fare>? tell = null)
    {
        var fares = missions.ConvertAll(mission => new Fare(mission));
        var drives =
            from fare in fares
            let solution = Solution.Load(fare.Mission)
            from seed in Enumerable.Range(0, seeds)
            from trial in trials.Where(solution.Changes)
            select (Fare: fare, Solution: solution, Trial: trial, Seed: seed);
        var runs = drives.ToList();
        var left = runs.CountBy(run => run.Fare).ToDictionary();
        Bench.SideBySide(runs, run =>
        {
            if (!run.Fare.IsSettled(run.Trial))
                run.Fare.Add(run.Trial, Bench.Run(host => MissionRace.Start(run.Solution.Attempt(run.Trial, run.Seed)).Finish(host)));
            lock (left)
                if (--left[run.Fare] == 0) tell?.Invoke(run.Fare);
        });
        return fares;
    }

    /// <summary>How many missions after Terra are as they should be.</summary>
    public static string Table(List<Fare> all)
    {
        var fares = all.FindAll(fare => Excuses.AppliesTo(fare.Mission));
        return $"""
            of {fares.Count,2} missions after Terra                       goal for all 40
            {fares.Count(fare => fare.IsRobust),5}  the solution and its variants: 3 stars  40, with named exceptions
            {fares.Count(fare => fare.Of(Trial.Throttle) is { Stars: 3 }),5}  the held throttle: 3 stars              at most {Excuses.MostThrottles}
            {fares.Count(ArrivesCarelessly),5}  the held throttle: 1 or 2 stars         at least {Excuses.FewestArrivals}
            {fares.Count(fare => fare.Of(Trial.Recipe) is { Stars: 3 }),5}  the recipe: 3 stars                     at most {Excuses.MostRecipes}
            """;
    }

    public static bool ArrivesCarelessly(Fare fare) => fare.Of(Trial.Throttle) is { Stars: 1 or 2 };

    static bool IsTrial(string word) => Enum.TryParse<Trial>(word, ignoreCase: true, out _);
}
