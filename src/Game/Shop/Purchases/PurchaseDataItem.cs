namespace Dunetrekka.Game;

/// <summary>Something that is sold for money. Its id is what the store calls it without the name of the game.</summary>
public sealed class PurchaseDataItem() : ShopDataItem("PURCHASE")
{
    /// <summary>What the player gets.</summary>
    public CompositeResource GameResource { get; set; } = new();
}
