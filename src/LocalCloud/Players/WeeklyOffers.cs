namespace Dunetrekka.LocalCloud;

sealed class WeeklyOffers
{
    public int Week { get; init; }
    public List<string> Bought { get; } = [];
}
