using R3;

namespace Dunetrekka.Game;

/// <summary>Starts the store and reports its purchases. To buy something, call <see cref="PurchaseDataItem.Buy"/>.</summary>
public sealed class NativeStoreManager(IStoreBilling billing) : BaseSDK, IServiceSDK
{
    NativeStoreUniversal? universalStore;
    bool initSdkIsActive;

    public event Action<StoreProduct>? OnPurchaseComplete;
    public event Action<StoreProduct, PurchaseFailureReason>? OnPurchaseFailed;

    public IStoreBilling Billing => billing;

    public override void Init(bool allowIDFA)
    {
        if (initSdkIsActive) return;
        initSdkIsActive = true;
        InitStoreServices();
    }

    /// <summary>Yields one value: the answer to a credited purchase, or none when nothing was bought.</summary>
    public Observable<ProfileAndRewardResponse?> MakeTransaction(string productID) =>
        universalStore?.MakeTransaction(productID) ?? Observable.Return<ProfileAndRewardResponse?>(null);

    public void LoadStoreContent() => universalStore?.LoadStoreContent();

    public void RestoreContent() => universalStore?.RestoreContent();

    /// <summary>A store that runs already gives the new catalogue its prices, and delivers what is still open.</summary>
    public void ResumeAfterLogin() => universalStore?.ResumeAfterLogin();

    public void OnPurchaseCompleteInternal(StoreProduct product)
    {
        if (CoreData.BasicNativeStore.GetPurchaseByType(product.ID) is { } purchase)
            AnalyticsManager.TrackIAP(
                purchase.ID, purchase.FloatPrice, purchase.CurrencyCode,
                CurrencyManager.BalanceOf(CurrencyTypes.COINS), CurrencyManager.BalanceOf(CurrencyTypes.CRYSTALS));
        OnPurchaseComplete?.Invoke(product);
    }

    public void OnPurchaseFailedInternal(StoreProduct product, PurchaseFailureReason reason) => OnPurchaseFailed?.Invoke(product, reason);

    async void InitStoreServices()
    {
        try { await billing.StartServices("production"); }
        catch (Exception error)
        {
            App.Log.Error($"NativeStoreManager.StoreServicesOnError: {error.Message}");
            initSdkIsActive = false;
            return;
        }
        App.Log.Info("NativeStoreManager.StoreServicesOnSuccess");
        InitStorePurchasing();
    }

    void InitStorePurchasing()
    {
        var store = universalStore = new NativeStoreAndroidGPlay(billing);
        store.StoreInitCompleted += () =>
        {
            InitSDKComplete();
            store.PurchaseFailed += OnPurchaseFailedInternal;
            store.PurchaseCompleted += OnPurchaseCompleteInternal;
            initSdkIsActive = false;
        };
        store.StoreInitFailed += () => initSdkIsActive = false;
        store.LoadStoreContent();
    }
}
