namespace Dunetrekka.RaceRunner;

/// <summary>How the careful and the careless got on in a mission, each with some seeds.</summary>
sealed class Fare(string mission)
{
    /// <summary>The best of their runs counts, as a player repeats what once went well.</summary>
    public static readonly Trial[] Careless = [Trial.Throttle, Trial.Recipe];

    /// <summary>A solution that leaves room to err. The worst of their runs counts.</summary>
    public static readonly Trial[] Careful = [Trial.Solution, Trial.Early, Trial.Late, Trial.Slower, Trial.Faster, Trial.Weaker];

    const int Widest = 9;

    readonly Dictionary<Trial, MissionResult> results = [];

    public string Mission => mission;

    /// <summary>Whether all that was tried of the solution and its variants brought three stars.</summary>
    public bool IsRobust => Careful.All(trial => Of(trial) is null or { Stars: 3 });

    /// <returns>None if it wasn't tried.</returns>
    public MissionResult? Of(Trial trial) => results.GetValueOrDefault(trial);

    public void Add(Trial trial, MissionResult result)
    {
        if (Of(trial) is not { } known || Careless.Contains(trial) == Merit(result).CompareTo(Merit(known)) > 0) results[trial] = result;
    }

    public override string ToString()
    {
        var line = mission;
        foreach (var trial in results.Keys.Where(trial => trial == Trial.Solution || !Careful.Contains(trial)).Order())
            line += $"  {NameOf(trial)} {Short(results[trial]),-Widest}";
        var variants = Careful[1..].Where(results.ContainsKey).ToList();
        if (variants.Count > 0) line += $"  variants {(variants.TrueForAll(trial => results[trial].Stars == 3) ? "3*" : "! "),-2}";
        var reasons = results.Where(run => run.Value.Stars < 3).OrderBy(run => run.Key).Select(run => $"{NameOf(run.Key)}: {Reason(run.Value)}");
        return $"{line}  {string.Join("; ", reasons)}".TrimEnd();
    }

    static (int, double, double) Merit(MissionResult result) => (result.Stars, result.Health, result.Metres);

    static string NameOf(Trial trial) => $"{trial}".ToLowerInvariant();

    static string Short(MissionResult result) => result.IsWin ? $"{result.Stars}* {result.Health:0%}" : $"lost {result.Last.Place.X:0}";

    static string Reason(MissionResult result)
    {
        const int Most = 2;
        var cargo = result.Mishaps.Where(mishap => mishap.Damage > 0).OrderByDescending(mishap => mishap.Damage).Take(Most).ToList();
        if (result.IsWin) return string.Join(", ", cargo);
        if (Array.Find(result.Mishaps, mishap => mishap.To == "pilot") is { } blow) return $"{blow}";
        var end = $"{result.Ending} at {result.Last.Place.X:0}";
        return result.End == nameof(RaceEndReason.MissingCargoOrPackage) ? string.Join(", ", cargo.Select(hit => $"{hit}").Prepend(end)) : end;
    }
}
