namespace Dunetrekka.Game;

/// <summary>How a race went, for the windows at its end.</summary>
public sealed class RaceStatsWindowConfig : BaseWindowConfig
{
    /// <summary>The finish, or a record on an endless track.</summary>
    public bool IsWin { get; set; }

    public required RaceEndReason EndReason { get; init; }

    public FailCause Cause { get; init; }

    public required string MissionID { get; init; }

    public int StarsCount { get; set; }

    /// <summary>Metres, rounded up.</summary>
    public int Mileage { get; init; }

    public TimeSpan RaceTime { get; init; }

    /// <summary>In percent of the cargo's health.</summary>
    public int PackageDamage { get; init; }

    public List<CollectedReward> Collected { get; } = [];

    /// <summary>What the mission gives once, and whether this race has earned it.</summary>
    public List<(RewardInfo Reward, bool IsEarned)> OneTimeRewards { get; } = [];

    public RaceStatsFinalAction? RightUpperAction { get; set; }
    public RaceStatsFinalAction? RightDownerAction { get; set; }
    public RaceStatsFinalAction? LeftAction { get; set; }
    public RaceStatsFinalAction? FastRestart { get; set; }

    /// <summary>What a race has brought of a currency.</summary>
    /// <param name="Max">How much lay on the track; 0 where nobody knows.</param>
    public sealed record CollectedReward(CurrencyItem Currency, InGameText Label, int Max = 0)
    {
        public CollectedReward(CurrencyItem currency) : this(currency, TextPresets.GetCurrencyName(currency.CurrencyType)) { }
    }
}
