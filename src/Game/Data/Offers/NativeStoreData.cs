namespace Dunetrekka.Game;

/// <summary>Everything that is sold for money, by its full id.</summary>
public sealed class NativeStoreData : ItemManager<PurchaseDataItem>
{
    /// <summary>Raised when the store's prices have been applied.</summary>
    public event Action? PurchaseWasUpdated;

    /// <summary>Adds a product; of two with one id the first stays.</summary>
    public void AddNewPurchase(PurchaseDataItem purchase)
    {
        if (GameDataItems.ContainsKey(purchase.ID)) App.Log.Warning($"NativeStoreData.AddNewPurchases: purchase {purchase.ID} already exist");
        else AddGameItem(purchase);
    }

    public override void ApplyGameConfig(SubGameConfig gameConfig) => Configure(gameConfig.NativeStore, (product, values) =>
    {
        product.GameResource = CompositeResource.Parse(values.Reward);
        if (values.Label == "") product.LabelTag = "";
    }, PurchaseDataItem.PuchaseIDPrefix);

    public IEnumerable<PurchaseDataItem> GetAllPurchases() => GameDataItems.Values;

    /// <summary>None for an unknown product.</summary>
    public PurchaseDataItem? GetPurchaseByBaseID(string baseId) => GameDataItems.GetValueOrDefault(PurchaseDataItem.PuchaseIDPrefix + baseId);

    /// <summary>By its full id; none, with a warning, for an unknown product.</summary>
    public PurchaseDataItem? GetPurchaseByType(string id)
    {
        if (!TryGetGameItemByID(id, out var purchase)) App.Log.Warning($"NativeStoreData.GetPurchaseByType: purchase {id} not found");
        return purchase;
    }

    /// <summary>Takes over the prices of what the store sells.</summary>
    public void UpdatePurchases(IEnumerable<StoreProduct> products)
    {
        foreach (var product in products.Where(product => product.IsAvailable))
        {
            UpdatePurchasePrice(product.ID, product.PriceText, (float)product.Price, product.CurrencyCode);
            App.Log.Info(string.Join(
                " - ", product.Title, product.Description, product.CurrencyCode, product.Price, product.PriceText, product.OrderID, product.ID));
        }
        PurchaseWasUpdated?.Invoke();
    }

    public void UpdatePurchasePrice(string id, string formattedPrice, float floatPrice, string currencyCode)
    {
        if (TryGetGameItemByID(id, out var purchase))
        {
            purchase.AvailToPurchase = true;
            purchase.FormattedPrice = formattedPrice;
            purchase.FloatPrice = floatPrice;
            purchase.CurrencyCode = currencyCode;
        }
        else App.Log.Warning($"NativeStoreData.UpdatePurchase: purchase {id} not exist");
    }
}
