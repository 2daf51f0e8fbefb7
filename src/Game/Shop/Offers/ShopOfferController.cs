using System.Text.RegularExpressions;
using R3;

namespace Dunetrekka.Game;

/// <summary>A strip of tiles, each waiting for its kind of offer. It hides while none of them has one.</summary>
public sealed class ShopOfferController(params OfferItemStruct[] offerItems) : Component
{
    public const int MAX_SPECIAL_CARDS = 2;

    const string StarterPack = PartPackDataItem.PREFIX + "starter";

    readonly CompositeDisposable clicks = [];

    /// <summary>The pop-up that was opened last.</summary>
    public WindowUI? PopupWindow { get; private set; }

    public static bool IsOffersAvailable => GetOffersCount() > 0;

    /// <summary>A tile for each pack that the store sells, and for the offers that are one of a kind.</summary>
    public static ShopOfferController OfSpecialOffers(Component row) => new(
    [
        .. PacksInShop(isIap: true).Select(pack => pack == StarterPack ? AddTile<StarterPackOfferItemUI>(row, pack) : AddTile<OfferItemUI>(row, pack)),
        AddTile<WeeklyOffersItemUI>(row, "weekly_offer"),
        AddTile<StarPassOfferItemUI>(row, RewardRoadManager.PREM_PREFIX),
        AddTile<SporterPackOfferItemUI>(row, PartPacksManager.SpeedPack),
        AddTile<BellsOfferItemUI>(row, AdBellsOfferManager.OfferAdBellsID),
    ]);

    /// <summary>A tile for each chest that is sold for the game's own money.</summary>
    public static ShopOfferController OfChests(Component row) =>
        new([.. PacksInShop(isIap: false).Select(pack => AddTile<PartOfferItemUI>(row, pack))]);

    /// <summary>The offers that are advertised outside the shop: none.</summary>
    public static IReadOnlyList<ShopOfferConfig> GetOffersWithoutCrystals() => [];

    public static int GetOffersCount() => GetOffersWithoutCrystals().Count;

    /// <summary>The pop-up that sells an offer.</summary>
    public static UiWindows GetPopUpEnum(string id)
    {
        return Is("starter_pack_", StarterPack) ? UiWindows.PopUpStarterPack
            : Is("weekly_offer_", "weekly_offers") ? UiWindows.PopUpApplyBuyWeekly
            : Is(RewardRoadManager.PREM_PREFIX, "prem_starroad") ? UiWindows.PopUpApplyBuyStarPass
            : Is("part_pack_speed_", PartPacksManager.SpeedPack) ? UiWindows.PopUpSporterPack
            : IsNamed(AdBellsOfferManager.OfferAdBellsID) ? UiWindows.PopUpApplyBuyBells
            : UiWindows.PopUpBuyChest;

        bool Is(string numbered, string name) => Regex.IsMatch(id, numbered + @"\d") || IsNamed(name);

        bool IsNamed(string name) => id.Equals(name, StringComparison.InvariantCultureIgnoreCase);
    }

    /// <param name="availableOffers">Ids with their ends. Each tile takes the first that fits it.</param>
    public void InitOffers(IReadOnlyDictionary<string, DateTime> availableOffers)
    {
        clicks.Clear();
        foreach (var (baseId, tile) in offerItems) tile.Object.Active = Bind(baseId, tile, availableOffers);
        Object.Active = offerItems.Any(item => item.OfferItem.Object.Active);
    }

    public void LockOffers(bool isLocked)
    {
        foreach (var item in offerItems) item.OfferItem.Lock(isLocked);
        if (isLocked) PopupWindow?.Close();
    }

    public void OfferItemOnBuyButtonClicked(OfferItemUI offerItemUi)
    {
        var product = offerItemUi.PurchaseDataItem;
        var pack = offerItemUi.PartPackConfig;
        PopupWindow = UIManager.Instance.OpenWindow(GetPopUpEnum(pack?.ID ?? product?.BaseID ?? ""), new PopUpBuyPackConfig
        {
            ID = pack?.ID ?? product?.ID ?? "",
            Header = (pack?.LocalizationName ?? product?.Title) is { } name ? TextPresets.GetLocalization(name) : "",
            InAppPurchaseDataItem = product,
            AdditionalText = string.Concat(product?.AdditionalTags.Select(tag => TextPresets.GetLocalization(tag)) ?? []),
            Price = pack?.OtherPrice.FirstCurrency,
            TimerReset = offerItemUi.EndTime,
        });
    }

    public void DefaultOfferItemOnBuyButtonClicked(string offerId) =>
        PopupWindow = UIManager.Instance.OpenWindow(GetPopUpEnum(offerId), new BaseShopItemWindowConfig { ID = offerId });

    static IEnumerable<string> PacksInShop(bool isIap) => PartPacksManager.Instance.AllPartPacks.Values
        .Where(pack => !pack.UniqueOnly && (isIap ? pack.IAPBundle != "" : pack.OtherPrice.FirstCurrency is not null)).Select(pack => pack.ID);

    static OfferItemStruct AddTile<T>(Component row, string baseId) where T : OfferItemUI, new() => new(baseId, row.AddTile<T>(baseId));

    bool Bind(string baseId, OfferItemUI tile, IReadOnlyDictionary<string, DateTime> offers)
    {
        var offer = offers.FirstOrDefault(offer => offer.Key.Contains(baseId));
        if (offer.Key is null) return false;
        if (!tile.CanShow(offer.Key))
        {
            App.Log.Warning($"ShopOfferController.InitOffers: {offer.Key} has no product or record and is left out");
            return false;
        }

        tile.Initialize(offer, CoreData.BasicUserProgress!.OffersNotifiers.FirstOrDefault(badge => badge.Key.Contains(baseId)).Value);
        tile.BuyClicks.Subscribe(_ =>
        {
            if (tile is { PurchaseDataItem: null, PartPackConfig: null }) DefaultOfferItemOnBuyButtonClicked(baseId);
            else OfferItemOnBuyButtonClicked(tile);
        }).AddTo(clicks);
        return true;
    }
}

/// <summary>A tile, and what the ids of the offers that it shows contain.</summary>
public readonly record struct OfferItemStruct(string BaseOfferID, OfferItemUI OfferItem);

/// <summary>For a window about one thing in the shop.</summary>
public class BaseShopItemWindowConfig : BaseWindowConfig
{
    /// <summary>The id of the item or the offer.</summary>
    public string ID { get; init; } = "";
}
