namespace Dunetrekka.Game;

/// <summary>What only some stores can do.</summary>
public interface IStoreExtensions
{
    /// <summary>Raised by stores that don't deliver a purchase before it is paid.</summary>
    event Action<StoreProduct>? PurchaseDeferred;

    bool IsPurchasedProductDeferred(StoreProduct product);
    void RestoreTransactions(Action restored);
}
