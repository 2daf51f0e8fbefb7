namespace Dunetrekka.Game;

/// <summary>An offer that a pop-up is to sell.</summary>
public sealed class PopUpBuyPackConfig : BaseWindowConfig
{
    /// <summary>The id of a part pack or a chest, or the full id of a product.</summary>
    public string ID { get; init; } = "";

    /// <summary>The store's product; none for what is sold for the game's own money.</summary>
    public PurchaseDataItem? InAppPurchaseDataItem { get; init; }

    /// <summary>The price of one pack; none for what the store sells.</summary>
    public CurrencyItem? Price { get; init; }

    /// <summary>In the player's language.</summary>
    public string Header { get; init; } = "";

    public string AdditionalText { get; set; } = "";

    /// <summary>When the offer ends. The earliest date and the start of 1970 both mean never.</summary>
    public DateTime TimerReset { get; init; }
}
