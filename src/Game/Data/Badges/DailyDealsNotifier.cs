namespace Dunetrekka.Game;

/// <summary>A daily deal that costs nothing, until it was taken.</summary>
public sealed class DailyDealsNotifier(UserProgress userProgress, string slotId) : INotifier
{
    public bool HasFree => userProgress.ShopDailyDealsConfig.Value is var deals
        && deals.ActiveSlots.Contains(slotId) && deals.SlotPrices.TryGetValue(slotId, out var price) && price.Price == 0;
}
