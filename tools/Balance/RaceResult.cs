namespace Dunetrekka.Balance;

sealed record RaceResult(bool IsWin, double Metres, double Seconds)
{
    /// <summary>The share of the cargo's health that is left.</summary>
    public double Health { get; init; }

    public Dictionary<CurrencyTypes, int> Found { get; init; } = [];
}
