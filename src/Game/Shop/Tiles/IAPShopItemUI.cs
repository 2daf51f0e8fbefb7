namespace Dunetrekka.Game;

/// <summary>A tile of a store product or a part pack.</summary>
public abstract class IAPShopItemUI : ShopItemUI
{
    /// <summary>How many packs one purchase with the game's own money opens.</summary>
    protected const int PacksInPurchase = PartPacksManager.PacksInPurchase;

    public PurchaseDataItem? PurchaseDataItem { get; protected set; }

    public PartPackDataItem? PartPackConfig { get; protected set; }

    public ShopOfferConfig? OfferConfig { get; private set; }

    public DateTime EndTime { get; set; }

    public virtual void Initialize(ShopOfferConfig config)
    {
        PurchaseDataItem = config.PurchaseDataItem;
        Unwrap(config);
    }

    /// <summary>Shows a part pack.</summary>
    /// <param name="offer">Its id and its end.</param>
    public virtual void Initialize(KeyValuePair<string, DateTime> offer, INotifier? notifier)
    {
        PartPackConfig = PartPacksManager.Instance.GetGameItemByID(offer.Key);
        PurchaseDataItem = PartPacksManager.Instance.IsIAPPack(offer.Key) ? ProductOf(PartPackConfig.IAPBundle) : null;
        EndTime = offer.Value;
        Unwrap(new(offer.Key));
    }

    protected static PurchaseDataItem? ProductOf(string baseId) => CoreData.BasicNativeStore!.GetPurchaseByBaseID(baseId);

    protected virtual void Unwrap(ShopOfferConfig config)
    {
        OfferConfig = config;
        UnwrapProductData();
        UnwrapProductPrice();
    }

    /// <summary>A product says "Buy" until the store has told its price.</summary>
    protected virtual void UnwrapProductPrice() => UiTextProductPrice.Text = PurchaseDataItem?.FormattedPrice
        ?? (PartPackConfig!.OtherPrice.FirstCurrency! * PacksInPurchase).GetFormattedValue(IconAlignPosition.Right);
}
