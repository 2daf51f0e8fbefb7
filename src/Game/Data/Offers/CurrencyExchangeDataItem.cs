using Newtonsoft.Json;

namespace Dunetrekka.Game;

/// <summary>An amount of one currency for crystals.</summary>
public sealed class CurrencyExchangeDataItem() : GameAssetDataItem("EXCHANGE")
{
    public override string LocalizationName => ID;

    /// <summary>What the player receives.</summary>
    public CurrencyItem GameCurrency { get; set; } = CurrencyItem.ZeroCoins;

    /// <summary>What the player pays.</summary>
    public CurrencyItem BuyCurrency { get; set; } = CurrencyItem.ZeroCoins;

    public Sprite Icon => App.Assets.Sprite(IconName);

    /// <summary>The key of the words on its label; empty without one.</summary>
    [JsonProperty("label")]
    public string LabelTag { get; private set; } = "";

    [JsonProperty("icon")]
    string IconName { get; set; } = "";
}
