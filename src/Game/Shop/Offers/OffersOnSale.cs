using R3;

namespace Dunetrekka.Game;

/// <summary>The packs, passes and bundles that the player can buy.</summary>
static class OffersOnSale
{
    static UserProgress Progress => CoreData.BasicUserProgress!;

    /// <summary>The ids of the offers, each with the time when it ends.</summary>
    public static IReadOnlyDictionary<string, DateTime> Now()
    {
        var packs = PartPacksManager.Instance;
        var onSale = packs.GetAvailableIAPorNotOffers(isIap: false);
        foreach (var (id, end) in packs.GetAvailableIAPorNotOffers(isIap: true))
            if (!Progress.AllInApps.Value.Exists(bought => bought.Contains(packs.GetIAPIdByPack(id)))) onSale[id] = end;
        if (Progress.WeeklyOfferManager is { AvailableOffers.Value: [var first, ..] } weekly) onSale[first] = weekly.NextUpdateTime;
        if (!Progress.HasStarPass.CurrentValue)
        {
            var (id, end) = RewardRoadManager.Instance.OfferInfo;
            RewardRoadManager.Instance.WatchOfferEnd(onSale[id] = end);
        }
        if (Season.IsOpen && Progress.AdBellsOfferManager.HasAdBellsOffers())
            onSale[AdBellsOfferManager.OfferAdBellsID] = Progress.AdBellsOfferManager.NextUpdateTime;
        return onSale;
    }

    public static Observable<Unit> Changes()
    {
        return Observable.Merge(
            Progress.WeeklyOfferManager is { } weekly ? Later(weekly.AvailableOffers) : Observable.Empty<Unit>(),
            Later(Progress.AllInApps), Later(Progress.AvailablePartPacks), Later(Progress.ShownOffers),
            Later(Progress.OpenedPackHistory), Later(Progress.AdBellsOfferManager.HasAdBells),
            RewardRoadManager.Instance.ExtraBonusStarPass.Skip(1).Where(isOffered => !isOffered).AsUnitObservable());

        static Observable<Unit> Later<T>(Observable<T> value) => value.Skip(1).AsUnitObservable();
    }
}
