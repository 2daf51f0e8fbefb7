namespace Dunetrekka.Game;

/// <summary>A store that runs.</summary>
public interface IStoreController
{
    IReadOnlyList<StoreProduct> Products { get; }

    /// <summary>Opens the store's own dialog.</summary>
    void InitiatePurchase(StoreProduct product);

    /// <summary>Closes a purchase, so that it isn't delivered any more.</summary>
    void ConfirmPendingPurchase(StoreProduct product);

    /// <summary>Delivers what was never confirmed, one after the other.</summary>
    void DeliverOpenPurchases();
}

/// <summary>What only some stores can do.</summary>
public interface IStoreExtensions
{
    /// <summary>Raised by stores that don't deliver a purchase before it is paid.</summary>
    event Action<StoreProduct>? PurchaseDeferred;

    bool IsPurchasedProductDeferred(StoreProduct product);
    void RestoreTransactions(Action restored);
}
