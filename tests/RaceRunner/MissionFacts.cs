namespace Dunetrekka.RaceRunner;

/// <summary>How races on a mission go with a rover of its time.</summary>
/// <param name="Level">Of the rover's parts, counted from 0.</param>
/// <param name="Wins">The share of careful runs that were won. The other values are means of those, or of all when there are none.</param>
/// <param name="Health">The share of the packages' health that is left.</param>
/// <param name="Energy">The share that is left.</param>
/// <param name="Throttle">How the race ends for somebody who only holds the throttle.</param>
/// <param name="Ends">How it ended for the others.</param>
sealed record MissionFacts(
    int Level, double Wins, double Seconds, double Metres, double Coins, double Health, double Energy, string Throttle, string Ends)
{
    public const string Head = "mission level wins seconds metres coins health energy  throttle alone; others";

    public static MissionFacts Of(int level, MissionResult throttle, List<MissionResult> careful)
    {
        var wins = careful.FindAll(race => race.IsWin);
        var races = wins.Count > 0 ? wins : careful;
        return new(level, (double)wins.Count / careful.Count, Mean(race => race.Seconds), Mean(race => race.Metres), Mean(race => race.Coins),
            Mean(race => race.Health), Mean(race => race.Energy), $"{throttle.End} at {throttle.Metres:0}",
            string.Join(", ", careful.Except(wins).Select(race => $"{race.End} at {race.Metres:0}")));

        double Mean(Func<MissionResult, double> value) => Math.Round(races.Average(value), 2);
    }

    public override string ToString() =>
        $"{Level,7} {Wins,4:0.00} {Seconds,7:0} {Metres,6:0} {Coins,5:0} {Health,6:0.00} {Energy,6:0.00}  {Throttle}; {Ends}";
}
