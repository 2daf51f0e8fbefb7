namespace Dunetrekka.Game;

public sealed partial class RaceStatsWindowConfig
{
    /// <summary>What a race has brought of a currency.</summary>
    /// <param name="Max">How much lay on the track; 0 where nobody knows.</param>
    public sealed record CollectedReward(CurrencyItem Currency, InGameText Label, int Max = 0)
    {
        public CollectedReward(CurrencyItem currency) : this(currency, TextPresets.GetCurrencyName(currency.CurrencyType)) { }
    }
}
