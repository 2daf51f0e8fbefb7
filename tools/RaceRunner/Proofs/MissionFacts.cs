namespace Dunetrekka.RaceRunner;

/// <summary>How races on a mission go with its solution, for the simulator of weeks of play.</summary>
/// <param name="Level">Of the rover's parts, counted from 0.</param>
/// <param name="Wins">The share of the runs that were won. The other values are means of those, or of all when there are none.</param>
/// <param name="Health">The share of the packages' health that is left.</param>
public sealed record MissionFacts(int Level, double Wins, double Seconds, double Metres, double Coins, double Crates, double Health)
{
    public static MissionFacts Of(int level, List<MissionResult> runs)
    {
        var wins = runs.FindAll(race => race.IsWin);
        var races = wins.Count > 0 ? wins : runs;
        return new(level, (double)wins.Count / runs.Count, Mean(race => race.Seconds), Mean(race => race.Metres),
            Mean(race => race.Coins.Length), Mean(race => race.Crates), Mean(race => race.Health));

        double Mean(Func<MissionResult, double> value) => Math.Round(races.Average(value), 2);
    }
}
