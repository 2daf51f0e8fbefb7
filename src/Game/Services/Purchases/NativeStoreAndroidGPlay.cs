using Newtonsoft.Json;

namespace Dunetrekka.Game;

/// <summary>For a store that signs its receipts, and lets a payment be put off. The game uses this one.</summary>
public sealed class NativeStoreAndroidGPlay(IStoreBilling billing) : NativeStoreUniversal
{
    IStoreExtensions? extensions;

    public override void InitializePurchasing()
    {
        if (IsInitialized()) return;
        App.Log.Info("NativeStoreAndroidGPlay.InitializePurchasing");
        StartStore(billing, StoreModule.GooglePlay, "NativeStoreAndroidGPlay.InitializePurchasing : AddProduct:");
    }

    public override void OnInitialized(IStoreController controller, IStoreExtensions extensions)
    {
        this.extensions = extensions;
        base.OnInitialized(controller, extensions);
    }

    public override bool IsPurchasedProductDeferred(StoreProduct product)
    {
        var isDeferred = extensions!.IsPurchasedProductDeferred(product);
        App.Log.Info($"NativeStoreAndroidGPlay.IsPurchasedProductDeferred product {product.ID} is deferred {isDeferred}");
        return isDeferred;
    }

    public override Task<ProfileAndRewardResponse?> ProcessPurchaseUnifiedReceipt(StoreProduct product, string payload)
    {
        if (JsonConvert.DeserializeObject<AndroidPurchaseReceipt>(payload) is not { json: { } json, signature: { } signature })
            throw new JsonSerializationException("The receipt lacks its data or its signature.");
        App.Log.Info($"NativeStoreAndroidGPlay.ProcessPurchaseUnifiedReceipt: <{product}>");
        return Backend.ProfileIapAndroid(json, signature);
    }

    public sealed record AndroidPurchaseReceipt(string? json, string? signature, List<string>? skuDetails);
}
