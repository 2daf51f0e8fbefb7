namespace Dunetrekka.Contract;

public sealed class SubclassDailyDealsConfig
{
    /// <summary>When new deals come.</summary>
    public int complete_time;

    public int day_index;

    /// <summary>Slots still on sale.</summary>
    public required List<string> active_slots;

    public required List<SubclassItemPrice> slots_prices;

    /// <summary>What is in each slot; the reward's id is the slot's.</summary>
    public required List<Reward> slots;
}

/// <summary>The price of a slot; a count of 0 is free.</summary>
public sealed class SubclassItemPrice
{
    public required string ID;
    public required SubclassCurrency currency;
}
