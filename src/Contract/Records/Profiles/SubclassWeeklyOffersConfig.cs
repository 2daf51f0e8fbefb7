namespace Dunetrekka.Contract;

public sealed class SubclassWeeklyOffersConfig
{
    public int day_index;
    public required List<string> active_slots;
}
