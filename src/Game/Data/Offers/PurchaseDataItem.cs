using System.Globalization;
using Newtonsoft.Json;

namespace Dunetrekka.Game;

/// <summary>Something that is sold for money. Configuration, offers and texts know it by its base id, the store by its full one.</summary>
public sealed class PurchaseDataItem() : ShopDataItem("PURCHASE")
{
    public const string BasePurchaseIDPrefix = "com.quorvale.dtk2.", PuchaseIDPrefix = ProductId.Prefix;

    /// <summary>The full id; it can be set with either.</summary>
    public override string ID
    {
        get => PuchaseIDPrefix + BaseID;
        set => BaseID = value.StartsWith(BasePurchaseIDPrefix, StringComparison.Ordinal) ? value[PuchaseIDPrefix.Length..] : value;
    }

    public string BaseID { get; private set; } = "";

    /// <summary>False until the store has said that it sells it.</summary>
    public bool AvailToPurchase { get; set; }

    [JsonProperty("kind", Required = Required.Always)]
    public ProductType TypeOfProduct { get; private set; }

    /// <summary>The key of its name.</summary>
    public string Title => LocalizationName;

    /// <summary>The key of a few words about it; empty without any.</summary>
    [JsonProperty("description")]
    public string Description { get; private set; } = "";

    /// <summary>The keys of more words for its tile.</summary>
    [JsonProperty("tags")]
    public List<string> AdditionalTags { get; } = [];

    /// <summary>As the store writes it; "Buy" until the store has answered.</summary>
    public string FormattedPrice
    {
        get => HasFalsePrice ? TextPresets.GetLocalization(InGameText.BUY) : field;
        set;
    } = "";

    /// <summary>−1 until the store has answered.</summary>
    public float FloatPrice { get; set; } = -1;

    public string CurrencyCode { get; set; } = "";

    /// <summary>While no real price is known, there is none to strike out either.</summary>
    public bool HasFalsePrice => FloatPrice <= 0.01f;

    /// <summary>What the player gets.</summary>
    public CompositeResource GameResource { get; set; } = new();

    protected override string TextID => BaseID;

    /// <summary>The price before a sale, so many times as high, with the store's symbols on their side.</summary>
    public string GetFalsePrice(int sale)
    {
        var price = FormattedPrice.Replace(",", "").Replace(".", "");
        var symbols = string.Concat(price.Where(letter => !char.IsNumber(letter)));
        var value = MathF.Round(FloatPrice * sale, 2).ToString(CultureInfo.InvariantCulture);
        return price.TakeWhile(char.IsNumber).Count() > 1 ? value + symbols : symbols + value;
    }
}
