namespace Dunetrekka.Game;

/// <summary>The shop's badge. Its offers all count the same keycards, so they aren't added up.</summary>
/// <param name="dependencies">At least one.</param>
public sealed class GlobalShopNotifier(IEnumerable<INotifier> dependencies) : CompositeNotifier(dependencies)
{
    public override int TargetsCount => TargetsCounts.Max();
}

/// <summary>The star pass on offer is new until it was shown.</summary>
public sealed class StarPassNotifier(UserProgress userProgress) : INotifier
{
    public bool HasNew => !userProgress.HasStarPass.CurrentValue
        && !userProgress.ShownOffers.Value.ContainsKey(RewardRoadManager.Instance.OfferInfo.Id);
}

/// <summary>A weekly offer is new once a weekend.</summary>
public sealed class WeeklyOfferNotifier(WeeklyOfferManager weeklyOfferManager) : INotifier
{
    public bool HasNew =>
        Offer is { } offer && !(OfferMarks.TimeOf(offer) is { } seen && (TimeManager.Instance.RealUtcTime - seen).Days < 7);

    string? Offer => weeklyOfferManager.AvailableOffers.Value?.FirstOrDefault(offer => offer != "");

    public void SeeNew()
    {
        if (Offer is { } offer) OfferMarks.Set(offer);
    }
}

/// <summary>A daily deal that costs nothing, until it was taken.</summary>
public sealed class DailyDealsNotifier(UserProgress userProgress, string slotId) : INotifier
{
    public bool HasFree => userProgress.ShopDailyDealsConfig.Value is var deals
        && deals.ActiveSlots.Contains(slotId) && deals.SlotPrices.TryGetValue(slotId, out var price) && price.Price == 0;
}

/// <summary>A part pack is new until the shop has shown it.</summary>
public sealed class PartPackNotifier(UserProgress userProgress, string packId) : INotifier
{
    public bool HasNew => userProgress.AvailablePartPacks.Value.TryGetValue(packId, out var end)
        && PartPacksManager.Instance.IsAvailable(packId)
        && (PartPacksManager.Instance.IsAlwaysAvailable(packId) || end > TimeManager.Instance.RealUtcTime)
        && !OfferMarks.Has(packId);
}

/// <summary>How many purchases of a pack the player's keycards are enough for.</summary>
public sealed class PartPacksForKeycardsNotifier(UserProgress userProgress, string packId) : INotifier
{
    public int TargetsCount => userProgress.AvailablePartPacks.Value.ContainsKey(packId)
        ? CurrencyManager.BalanceOf(CurrencyTypes.KEYCARDS) / PartPacksManager.Instance.KeycardsFor(packId)
        : 0;
}

/// <summary>The bells offer is new until it was shown once, and free once a day.</summary>
public sealed class BellsOfferNotifier(AdBellsOfferManager adBellsOfferManager) : INotifier
{
    public bool HasNew => !OfferMarks.Has(AdBellsOfferManager.OfferAdBellsID);

    public bool HasFree => adBellsOfferManager.HasAdBellsOffer(AdBellsOfferManager.FreePrefix);

    public void SeeNew() => OfferMarks.Set(AdBellsOfferManager.OfferAdBellsID);
}
