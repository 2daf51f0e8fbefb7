using Newtonsoft.Json;

namespace Dunetrekka.RaceRunner;

/// <summary>
/// From the second planet on, a solution has to leave room to err, and the careless lose a star. A file names the missions where it
/// is otherwise, and why.
/// </summary>
public static class Excuses
{
    /// <summary>Of the missions after the first planet.</summary>
    public const int MostThrottles = 6, MostRecipes = 2, FewestArrivals = 12;

    const string File = "tools/RaceRunner/Proofs/excuses.json";

    static readonly Dictionary<string, Dictionary<Trial, string>> reasons =
        JsonConvert.DeserializeObject<Dictionary<string, Dictionary<Trial, string>>>(System.IO.File.ReadAllText(SourceTree.PathOf(File)))!;

    public static bool AppliesTo(string mission) => MissionRover.LevelFor(mission) > 0;

    /// <param name="isThorough">Whether all was tried, so that an excuse without need shows.</param>
    public static void Judge(Fare fare, bool isThorough, Verdict verdict)
    {
        var excused = reasons.GetValueOrDefault(fare.Mission) ?? [];
        foreach (var (trial, isBad, what) in new[]
        {
            (Trial.Solution, !fare.IsRobust, "the solution or a variant of it loses a star"),
            (Trial.Throttle, fare.Of(Trial.Throttle) is { Stars: 3 }, "the held throttle wins three stars"),
            (Trial.Recipe, fare.Of(Trial.Recipe) is { Stars: 3 }, "the recipe wins three stars"),
        })
        {
            var isExcused = excused.ContainsKey(trial);
            if (isBad) verdict.Needs(isExcused, $"{what}, and {File} gives no reason");
            else if (isThorough) verdict.Needs(!isExcused, $"{File} excuses the {$"{trial}".ToLowerInvariant()} without need");
        }
    }

    /// <summary>Whether too many missions are excused, or in too few of them a careless run gets a star or two.</summary>
    /// <param name="arrivals">How many missions the held throttle ends with one or two stars.</param>
    public static IEnumerable<string> Excesses(int arrivals = FewestArrivals)
    {
        foreach (var (trial, most) in new[] { (Trial.Throttle, MostThrottles), (Trial.Recipe, MostRecipes) })
            if (reasons.Values.Count(mission => mission.ContainsKey(trial)) is var count && count > most)
                yield return $"{File} excuses the {$"{trial}".ToLowerInvariant()} in {count} missions, and {most} are enough";
        if (arrivals < FewestArrivals)
            yield return $"the held throttle arrives with one or two stars in {arrivals} missions, and should in {FewestArrivals}";
    }
}
