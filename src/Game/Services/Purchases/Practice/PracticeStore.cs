using System.Globalization;
using System.Security.Cryptography;
using Dunetrekka.LocalCloud;
using Newtonsoft.Json;
using static Dunetrekka.Game.OpenPurchase;

namespace Dunetrekka.Game;

/// <summary>
/// A store that takes no money. A purchase is paid once its file is on the disk, and is delivered after each login until the game
/// has confirmed it. What a player owns, only the profile remembers.
/// </summary>
public sealed class PracticeStore : IStoreBilling, IStoreController, IStoreExtensions
{
    readonly Dictionary<string, TaskCompletionSource> confirmations = [];
    Cloud cloud = null!;
    IStoreListener listener = null!;
    StoreModule module;

    public event Action<StoreProduct>? PurchaseDeferred;

    public IReadOnlyList<StoreProduct> Products { get; private set; } = [];

    static ServiceFaults Faults => ServiceFaults.Current;

    public async Task StartServices(string environment)
    {
        cloud = await LocalServices.Instance.Cloud;
        if (Faults.StoreStart == StoreStartFault.ServicesFail) throw new InvalidOperationException("The store's services don't answer.");
    }

    public async void Start(IStoreListener listener, StoreModule module, IReadOnlyList<StoreProduct> products)
    {
        await App.Work.NextFrame();
        await Task.Delay(TimeSpan.FromSeconds(Faults.SecondsToStartStore), App.Time.Real);
        if (Enum.TryParse<InitializationFailureReason>(Faults.StoreStart.ToString(), out var reason))
        {
            listener.OnInitializeFailed(reason);
            return;
        }
        this.listener = listener;
        this.module = module;
        var unavailable = Faults.StoreStart == StoreStartFault.FirstProductUnavailable ? 1 : 0;
        Products = [.. products.Take(unavailable), .. products.Skip(unavailable).Select(Priced)];
        listener.OnInitialized(this, this);
        PayDeferred();
    }

    public void InitiatePurchase(StoreProduct product)
    {
        if (ReadAll().Any(purchase => purchase.ProductID == product.ID))
        {
            listener.OnPurchaseFailed(product, PurchaseFailureReason.ExistingPurchasePending);
            return;
        }
        var item = CoreData.BasicNativeStore.GetGameItemByID(product.ID);
        new PracticeStoreScreen(item.Icon, TextPresets.GetLocalization(item.Title), product.PriceText, answer: buys =>
        {
            if (buys) Pay(product);
            else listener.OnPurchaseFailed(product, PurchaseFailureReason.UserCancelled);
        }).ShowForSession();
    }

    public void ConfirmPendingPurchase(StoreProduct product)
    {
        if (EndsProcessAt(PurchaseStep.Credited)) return;
        Delete(product.OrderID);
        if (EndsProcessAt(PurchaseStep.Confirmed)) return;
        if (confirmations.Remove(product.OrderID, out var confirmation)) confirmation.SetResult();
    }

    public async void DeliverOpenPurchases()
    {
        var session = LoadScope.Session;
        foreach (var purchase in ReadAll()) await session.Within(Deliver(purchase));
    }

    /// <summary>The money for what was put off arrives. Then everything that is open is delivered.</summary>
    public void PayDeferred()
    {
        foreach (var purchase in ReadAll().Where(purchase => purchase.State == Payment.Deferred))
            (purchase with { State = Payment.Paid }).Write();
        DeliverOpenPurchases();
    }

    public bool IsPurchasedProductDeferred(StoreProduct product) =>
        ReadAll().Any(purchase => purchase.OrderID == product.OrderID && purchase.State == Payment.Deferred);

    public void RestoreTransactions(Action restored)
    {
        DeliverOpenPurchases();
        restored();
    }

    StoreProduct Priced(StoreProduct product) =>
        CoreData.BasicNativeStore.TryGetGameItemByID(product.ID, out var item) && cloud.Prices.TryGetValue(item.BaseID, out var price)
            ? product with
            {
                IsAvailable = true,
                Title = item.Title,
                Description = item.Description,
                Price = decimal.Parse(price.TrimStart('$'), CultureInfo.InvariantCulture),
                PriceText = price,
                CurrencyCode = "USD",
            }
            : product;

    void Pay(StoreProduct product)
    {
        if (EndsProcessAt(PurchaseStep.Ordered)) return;
        if (Faults.Purchase == PurchaseFault.Declined) listener.OnPurchaseFailed(product, PurchaseFailureReason.PaymentDeclined);
        else if (Order(product) is not { } purchase || !purchase.Write()) listener.OnPurchaseFailed(product, PurchaseFailureReason.Unsaved);
        else if (!EndsProcessAt(PurchaseStep.Paid))
        {
            _ = Deliver(purchase);
            if (Faults.Purchase == PurchaseFault.DeliveredTwice) _ = Deliver(purchase);
        }
    }

    /// <summary>Writes the receipt of a purchase; none when it can't be signed.</summary>
    OpenPurchase? Order(StoreProduct product)
    {
        var orderId = RandomNumberGenerator.GetHexString(16);
        var purchaseToken = RandomNumberGenerator.GetHexString(48);
        var receipt = JsonConvert.SerializeObject(new { orderId, productId = product.ID, purchaseTime = App.Time.UtcNow, purchaseToken });
        var state = Faults.Purchase == PurchaseFault.Deferred ? Payment.Deferred : Payment.Paid;
        try { return new(orderId, product.ID, App.Time.UtcNow, purchaseToken, state, receipt, cloud.SignReceipt(receipt)); }
        catch (System.Data.Common.DbException error)
        {
            App.Log.Warning($"The store can't sign a receipt: {error.Message}");
            return null;
        }
    }

    /// <summary>Ends when the purchase is confirmed, or at once when it isn't paid yet.</summary>
    Task Deliver(OpenPurchase purchase)
    {
        var sold = Products.FirstOrDefault(product => product.ID == purchase.ProductID) ?? new(purchase.ProductID, ProductType.Consumable);
        var bought = sold with { OrderID = purchase.OrderID, Receipt = ReceiptOf(purchase) };
        if (purchase.State == Payment.Deferred)
        {
            if (module == StoreModule.AppleAppStore) PurchaseDeferred?.Invoke(bought);
            else listener.ProcessPurchase(bought);
            return Task.CompletedTask;
        }
        confirmations.TryAdd(purchase.OrderID, new());
        var confirmed = confirmations[purchase.OrderID].Task;
        if (listener.ProcessPurchase(bought) == PurchaseProcessingResult.Complete) ConfirmPendingPurchase(bought);
        return confirmed;
    }

    string ReceiptOf(OpenPurchase purchase)
    {
        var signature = Faults.Purchase == PurchaseFault.WrongSignature ? "forged" : purchase.Signature;
        var payload = Faults.Purchase switch
        {
            PurchaseFault.EmptyReceipt => "",
            PurchaseFault.UnreadableReceipt => "{\"json\":",
            _ => JsonConvert.SerializeObject(new NativeStoreAndroidGPlay.AndroidPurchaseReceipt(purchase.Receipt, signature, [])),
        };
        return JsonConvert.SerializeObject(new { Store = module.ToString(), TransactionID = purchase.OrderID, Payload = payload });
    }

    static bool EndsProcessAt(PurchaseStep step)
    {
        if (Faults.EndProcessAt == step) Faults.EndProcess();
        return Faults.EndProcessAt == step;
    }
}
