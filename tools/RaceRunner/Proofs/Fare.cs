namespace Dunetrekka.RaceRunner;

/// <summary>How the careful and the careless got on in a mission.</summary>
public sealed class Fare(string mission)
{
    /// <summary>The solution and its variants, which leave room to err. The worst of their runs counts.</summary>
    public static readonly Trial[] Careful = [Trial.Solution, Trial.Early, Trial.Late, Trial.Slower, Trial.Faster, Trial.Weaker];

    /// <summary>The best of their runs counts, as a player repeats what once went well.</summary>
    public static readonly Trial[] Careless = [Trial.Throttle, Trial.Recipe];

    readonly Dictionary<Trial, MissionResult> results = [];

    public string Mission => mission;

    /// <summary>Whether the solution and all its variants brought three stars.</summary>
    public bool IsRobust => Careful.All(trial => Of(trial) is null or { Stars: 3 });

    /// <returns>None if it wasn't tried.</returns>
    public MissionResult? Of(Trial trial)
    {
        lock (results) return results.GetValueOrDefault(trial);
    }

    /// <summary>Whether another run can't change more than details.</summary>
    public bool IsSettled(Trial trial) => Of(trial) is { } known && known.Stars == 3 == Careless.Contains(trial);

    public void Add(Trial trial, MissionResult result)
    {
        lock (results)
            if (Of(trial) is not { } known || Merit(result).CompareTo(Merit(known)) > 0 == Careless.Contains(trial)) results[trial] = result;
    }

    public override string ToString()
    {
        const int Widest = 8;
        var variants = Careful[1..].Where(results.ContainsKey).ToList();
        var columns = results.Keys.Except(variants).Order().Select(trial => $"{NameOf(trial)} {Short(results[trial]),-Widest}").ToList();
        if (variants.Count > 0) columns.Add($"variants {variants.Min(trial => results[trial].Stars)}*");
        var reasons = results.Where(run => run.Value.Stars < 3).OrderBy(run => run.Key).Select(run => $"{NameOf(run.Key)}: {Reason(run.Value)}");
        return $"{mission}  {string.Join("  ", columns)}  {string.Join("; ", reasons)}".TrimEnd();
    }

    static (int, double, double) Merit(MissionResult result) => (result.Stars, result.Health, result.Metres);

    static string NameOf(Trial trial) => $"{trial}".ToLowerInvariant();

    static string Short(MissionResult result) => result.IsWin ? $"{result.Stars}* {result.Health:0%}" : $"lost {result.Last.Place.X:0}";

    static string Reason(MissionResult result)
    {
        const int Most = 3;
        var worst = result.Mishaps.Where(mishap => mishap.Damage > 0).OrderByDescending(mishap => mishap.Damage).Take(Most);
        var harm = string.Join(", ", worst.OrderBy(mishap => mishap.At));
        if (result.IsWin) return harm;
        var end = $"{result.Ending} at {result.Last.Place.X:0}";
        if (result.End == nameof(RaceEndReason.MissingCargoOrPackage)) end += $", {harm}";
        else if (Array.Find(result.Mishaps, mishap => mishap.To == "pilot") is { } blow) end = $"{blow}";
        return $"{end} (tip: {result.Cause})";
    }
}
