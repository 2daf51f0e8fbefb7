using Newtonsoft.Json;

namespace Dunetrekka.Game;

/// <summary>An amount of one currency for crystals.</summary>
public sealed class CurrencyExchangeDataItem() : ShopDataItem("EXCHANGE")
{
    /// <summary>What the player receives.</summary>
    public CurrencyItem GameCurrency { get; set; } = CurrencyItem.ZeroCoins;

    /// <summary>What the player pays.</summary>
    public CurrencyItem BuyCurrency { get; set; } = CurrencyItem.ZeroCoins;

    [JsonProperty("title")]
    public string Title { get; set; } = "";

    [JsonProperty("description")]
    public string Description { get; set; } = "";
}
