namespace Dunetrekka.LocalCloud;

sealed class DailyDeals
{
    public int Day { get; init; }
    public OrderedDictionary<string, DailyDeal> Slots { get; } = [];
}
