namespace Dunetrekka.RaceRunner;

/// <param name="End">A <see cref="RaceEndReason"/>, or "Stuck".</param>
/// <param name="Health">The share of the packages' health that is left.</param>
/// <param name="Energy">The share that is left.</param>
public sealed record MissionResult(string End, double Seconds, double Metres, double Coins, double Health, double Energy)
{
    public bool IsWin => End == nameof(RaceEndReason.Finish);
}
