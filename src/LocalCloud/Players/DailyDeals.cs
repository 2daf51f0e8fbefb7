namespace Dunetrekka.LocalCloud;

sealed class DailyDeals
{
    public int Day { get; init; }
    public OrderedDictionary<string, DailyDeal> Slots { get; } = [];
}

/// <summary>Reward and price are texts like those of the configuration.</summary>
sealed class DailyDeal
{
    public string Reward { get; init; } = "";
    public string Price { get; init; } = "";
    public bool Bought { get; set; }
}
