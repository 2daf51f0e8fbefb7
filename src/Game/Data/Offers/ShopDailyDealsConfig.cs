namespace Dunetrekka.Game;

/// <summary>The shop's deals of a day.</summary>
public sealed class ShopDailyDealsConfig(SubclassDailyDealsConfig serverConfig)
{
    /// <summary>When new deals come.</summary>
    public DateTime CompleteTime { get; } = TimeManager.Upcoming(serverConfig.complete_time);

    /// <summary>The slots that the player can still buy.</summary>
    public List<string> ActiveSlots { get; } = [.. serverConfig.active_slots];

    /// <summary>An amount of 0 is free.</summary>
    public IReadOnlyDictionary<string, CurrencyItem> SlotPrices { get; } = serverConfig.slots_prices.ToDictionary(
        price => price.ID, price => new CurrencyItem(price.currency.count, Enum.Parse<CurrencyTypes>(price.currency.ID, ignoreCase: true)));

    /// <summary>What is in each slot, in the order in which they are shown.</summary>
    public OrderedDictionary<string, CompositeResource> Slots { get; } =
        new(serverConfig.slots.Select(reward => KeyValuePair.Create(reward.ID!, CompositeResource.Parse(reward))));
}
