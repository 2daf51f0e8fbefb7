namespace Dunetrekka.Game;

/// <summary>A product as the store knows it. A purchase is its product with an order and a receipt.</summary>
/// <param name="ID">The full id.</param>
public sealed record StoreProduct(string ID, ProductType Kind)
{
    public bool IsAvailable { get; init; }
    public string Title { get; init; } = "";
    public string Description { get; init; } = "";
    public decimal Price { get; init; }
    public string PriceText { get; init; } = "";
    public string CurrencyCode { get; init; } = "";
    public string OrderID { get; init; } = "";

    /// <summary>JSON whose "Payload" is what the online services check.</summary>
    public string Receipt { get; init; } = "";

    /// <summary>Fit for the log: a receipt is worth its goods.</summary>
    public override string ToString() => $"{ID} {OrderID}";
}

public enum ProductType { Consumable, NonConsumable, Subscription }
