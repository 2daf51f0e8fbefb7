using System.Diagnostics.CodeAnalysis;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using R3;

namespace Dunetrekka.Game;

/// <summary>Has what the store delivers credited by the online services, gives it to the player, and only then confirms it.</summary>
public abstract class NativeStoreUniversal : INativeStoreUniversal, IStoreListener
{
    /// <summary>The product of the one transaction that may wait at a time.</summary>
    string? awaited;

    /// <summary>Raised when the waiting transaction ends without goods.</summary>
    public event Action? PurchaseFailedInternal;

    /// <summary>Raised when the waiting transaction ends with its goods.</summary>
    public event Action<ProfileAndRewardResponse>? PurchaseConfirmedInternal;

    public event Action? StoreInitCompleted, StoreInitFailed;
    public event Action<StoreProduct>? PurchaseCompleted;
    public event Action<StoreProduct, PurchaseFailureReason>? PurchaseFailed;

    /// <summary>None until the store has started.</summary>
    protected IStoreController? Controller { get; private set; }

    public virtual void RestoreContent() => App.Log.Info("NativeStoreUniversal.RestoreContent");

    public virtual void LoadStoreContent()
    {
        App.Log.Info("NativeStoreUniversal.LoadStoreContent");
        InitializePurchasing();
    }

    public virtual Observable<ProfileAndRewardResponse?> MakeTransaction(string productID) =>
        Observable.Create<ProfileAndRewardResponse?>(observer =>
        {
            var session = LoadScope.Session;
            if (!CanMakePaymentsProduct(productID, out var product) || awaited is not null)
            {
                End(null);
                if (awaited is null) Tell(ServiceText.PURCHASE_UNAVAILABLE);
                return Disposable.Empty;
            }
            awaited = productID;
            PurchaseConfirmedInternal += End;
            PurchaseFailedInternal += EndWithNothing;
            session.Destroyed += GiveUp;
            BuyProductID(product);
            return Disposable.Empty;

            void GiveUp() => FailTransaction(productID, null);
            void EndWithNothing() => End(null);

            void End(ProfileAndRewardResponse? response)
            {
                PurchaseConfirmedInternal -= End;
                PurchaseFailedInternal -= EndWithNothing;
                session.Destroyed -= GiveUp;
                observer.OnNext(response);
                observer.OnCompleted();
            }
        });

    public virtual void BuyProductID(StoreProduct product)
    {
        App.Log.Info("NativeStoreUniversal.BuyProductID: " + product.ID);
        if (!IsInitialized())
        {
            App.Log.Info("NativeStoreUniversal.BuyProductID : FAIL. Not initialized.");
            FailTransaction(product.ID, ServiceText.STORE_NOT_READY);
        }
        else if (!product.IsAvailable)
        {
            App.Log.Info(
                "NativeStoreUniversal.BuyProductID : FAIL. Not purchasing product, either is not found or is not available for purchase");
            FailTransaction(product.ID, ServiceText.PURCHASE_UNAVAILABLE);
        }
        else Controller!.InitiatePurchase(product);
    }

    public virtual void InitializePurchasing() { }

    public virtual bool IsPurchasedProductDeferred(StoreProduct product) => false;

    public virtual bool IsInitialized()
    {
        App.Log.Info($"NativeStoreUniversal.IsInitialized : {Controller is not null}");
        return Controller is not null;
    }

    public virtual bool CanMakePaymentsProduct(string productID, [NotNullWhen(true)] out StoreProduct? product)
    {
        product = Controller?.Products.FirstOrDefault(sold => sold.ID == productID);
        if (product is not null) App.Log.Info($"NativeStoreUniversal.CanMakePaymentsProduct: {productID} {product.IsAvailable}");
        return product is { IsAvailable: true };
    }

    /// <summary>Sends a receipt to the online services. Throws a <see cref="JsonException"/> when it can't be read.</summary>
    public abstract Task<ProfileAndRewardResponse?> ProcessPurchaseUnifiedReceipt(StoreProduct product, string payload);

    public virtual void OnInitialized(IStoreController controller, IStoreExtensions extensions)
    {
        FailTransaction(awaited, null);
        Controller = controller;
        App.Log.Info("NativeStoreUniversal.OnInitialized items:");
        CoreData.BasicNativeStore.UpdatePurchases(controller.Products);
        StoreInitCompleted?.Invoke();
    }

    public virtual void OnInitializeFailed(InitializationFailureReason reason, string message = "")
    {
        App.Log.Info("NativeStoreUniversal.OnInitializeFailed Billing failed to initialize!");
        if (message != "") App.Log.Info("NativeStoreUniversal msg " + message);
        FailTransaction(awaited, null);
        if (reason == InitializationFailureReason.PurchasingUnavailable) App.Log.Info("NativeStoreUniversal.Billing disabled!");
        else if (reason == InitializationFailureReason.NoProductsAvailable)
            App.Log.Info("NativeStoreUniversal.No products available for purchase!");
        else App.Log.Error("NativeStoreUniversal.Is your App correctly uploaded on the relevant publisher console?");
        StoreInitFailed?.Invoke();
    }

    public virtual PurchaseProcessingResult ProcessPurchase(StoreProduct product)
    {
        App.Log.Info("NativeStoreUniversal.ProcessPurchase: Purchase OK " + product.ID);
        App.Log.Info($"NativeStoreUniversal.ProcessPurchase: Receipt {product}");
        try
        {
            if (PayloadOf(product.Receipt) is not { Length: > 0 } payload)
            {
                FailTransaction(product.ID, ServiceText.PURCHASE_FAILED);
                return PurchaseProcessingResult.Complete;
            }
            if (IsPurchasedProductDeferred(product)) FailTransaction(product.ID, ServiceText.PURCHASE_DEFERRED);
            // Between two logins there is nobody to give it to: it comes again.
            else if (CoreData.BasicUserProgress is not { Session.IsDestroyed: false } progress) FailTransaction(product.ID, null);
            else Credit(product, progress, ProcessPurchaseUnifiedReceipt(product, payload));
        }
        catch (JsonException)
        {
            App.Log.Warning($"NativeStoreUniversal.ProcessPurchase: the receipt of {product} can't be read");
            FailTransaction(product.ID, ServiceText.PURCHASE_RECEIPT_UNREADABLE);
        }
        return PurchaseProcessingResult.Pending;
    }

    public void OnPurchaseFailed(StoreProduct product, PurchaseFailureReason reason)
    {
        App.Log.Info($"NativeStoreUniversal.OnPurchaseFailed: {product.ID} by reason: {reason}");
        FailTransaction(product.ID, reason switch
        {
            PurchaseFailureReason.UserCancelled or PurchaseFailureReason.Unsaved => null,
            PurchaseFailureReason.PaymentDeclined => ServiceText.PURCHASE_DECLINED,
            PurchaseFailureReason.ExistingPurchasePending => ServiceText.PURCHASE_STILL_OPEN,
            _ => ServiceText.PURCHASE_FAILED,
        });
        if (reason == PurchaseFailureReason.Unsaved) _ = Backend.InformOfDisk();
        PurchaseFailed?.Invoke(product, reason);
    }

    public void ResumeAfterLogin()
    {
        if (Controller is null) return;
        CoreData.BasicNativeStore.UpdatePurchases(Controller.Products);
        Controller.DeliverOpenPurchases();
    }

    /// <summary>Starts a store with everything in the catalogue.</summary>
    /// <param name="line">Begins the log's line for each product.</param>
    protected void StartStore(IStoreBilling billing, StoreModule module, string line)
    {
        var products = CoreData.BasicNativeStore.GetAllPurchases()
            .Select(purchase => new StoreProduct(purchase.ID, purchase.TypeOfProduct)).ToList();
        foreach (var product in products) App.Log.Info(line + product.ID);
        billing.Start(this, module, products);
    }

    async void Credit(StoreProduct product, UserProgress progress, Task<ProfileAndRewardResponse?> request)
    {
        var claim = await progress.Claim(request, book: answer =>
        {
            if (answer.IsGranted) progress.UpdateAllInApps(answer.Profile.inapps ?? []);
        });
        if (claim.IsGranted)
        {
            App.Log.Info("NativeStoreUniversal.ProcessPurchase: Purchase success");
            if (awaited != product.ID) ShowAtOnce(product, progress);
            RaisePurchaseConfirmed(product, claim.Answer);
            progress.CheckWalletClientServerDesync(nameof(ProcessPurchaseUnifiedReceipt), claim.Profile.wallet);
        }
        else if (claim.IsRefused)
        {
            App.Log.Warning("NativeStoreUniversal.ProcessPurchase: Purchase failed");
            OnPurchaseFailed(product, PurchaseFailureReason.SignatureInvalid);
        }
        else
        {
            FailTransaction(product.ID, null);
            return;
        }
        Controller!.ConfirmPendingPurchase(product);
    }

    void RaisePurchaseConfirmed(StoreProduct product, ProfileAndRewardResponse response)
    {
        var wasAwaited = StopWaitingFor(product.ID);
        try { PurchaseCompleted?.Invoke(product); }
        catch (Exception error) { App.Log.Error($"NativeStoreUniversal.RaisePurchaseConfirmed: {error}"); }
        if (wasAwaited) PurchaseConfirmedInternal?.Invoke(response);
    }

    /// <summary>Ends the transaction that waits for this product, if there is one.</summary>
    void FailTransaction(string? productID, ServiceText? why)
    {
        if (!StopWaitingFor(productID)) return;
        PurchaseFailedInternal?.Invoke();
        if (why is { } text) Tell(text);
    }

    bool StopWaitingFor(string? productID)
    {
        if (awaited is null || awaited != productID) return false;
        awaited = null;
        return true;
    }

    /// <summary>No pop-up waits to present these goods, or to take their offer away.</summary>
    static void ShowAtOnce(StoreProduct product, UserProgress progress)
    {
        CurrencyManager.SyncAllCurrencyBarBalance();
        if (CoreData.BasicNativeStore.GetPurchaseByType(product.ID) is { } purchase) progress.WeeklyOfferManager?.TakeOff(purchase.BaseID);
    }

    static string? PayloadOf(string receipt) => receipt == "" ? null : (JObject.Parse(receipt)["Payload"] as JValue)?.Value as string;

    static void Tell(ServiceText text) => UIManager.Instance.ShowTooltip(TextPresets.GetEnumValueLocalization(text));
}
