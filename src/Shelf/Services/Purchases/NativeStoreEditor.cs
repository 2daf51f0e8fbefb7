using System.Diagnostics.CodeAnalysis;

namespace Dunetrekka.Game;

/// <summary>For a run without any store: it accepts every product, and credits nothing.</summary>
public sealed class NativeStoreEditor : NativeStoreUniversal
{
    public override bool IsInitialized() => true;

    public override bool CanMakePaymentsProduct(string productID, [NotNullWhen(true)] out StoreProduct? product)
    {
        product = new(productID, ProductType.Consumable) { IsAvailable = true };
        return true;
    }

    public override void BuyProductID(StoreProduct product) => ProcessPurchase(product);

    public override Task<ProfileAndRewardResponse?> ProcessPurchaseUnifiedReceipt(StoreProduct product, string payload) =>
        Task.FromResult<ProfileAndRewardResponse?>(null);
}
