namespace Dunetrekka.Game;

/// <summary>For a store whose receipt is one text, and which restores purchases on request.</summary>
public sealed class NativeStoreIOS(IStoreBilling billing) : NativeStoreUniversal
{
    IStoreExtensions? extensions;

    public override void RestoreContent()
    {
        base.RestoreContent();
        if (IsInitialized())
            extensions!.RestoreTransactions(() => App.Log.Info("NativeStoreIOS.OnTransactionsRestored: Transactions restored."));
    }

    public override void InitializePurchasing()
    {
        if (IsInitialized()) return;
        App.Log.Info("NativeStoreIOS.InitializePurchasing");
        StartStore(billing, StoreModule.AppleAppStore, "NativeStoreIOS.InitializePurchasing : AddProduct: ");
    }

    public override bool IsInitialized()
    {
        var isInitialized = Controller is not null && extensions is not null;
        App.Log.Info("NativeStoreIOS.IsInitialized : " + isInitialized);
        return isInitialized;
    }

    public override void OnInitialized(IStoreController controller, IStoreExtensions extensions)
    {
        this.extensions = extensions;
        extensions.PurchaseDeferred += product => App.Log.Info("NativeStoreIOS.OnDeferred: " + product.ID);
        base.OnInitialized(controller, extensions);
    }

    public override Task<ProfileAndRewardResponse?> ProcessPurchaseUnifiedReceipt(StoreProduct product, string payload) =>
        Backend.ProfileIapIos(payload);
}
