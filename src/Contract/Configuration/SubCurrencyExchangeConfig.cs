using Newtonsoft.Json;

namespace Dunetrekka.Contract;

public sealed class SubCurrencyExchangeConfig
{
    /// <summary>The price.</summary>
    [JsonProperty("crystals")]
    public int Crystals { get; init; }

    [JsonProperty("coins")]
    public int Coins { get; init; }

    /// <summary>A reward text, whose first currency is what the exchange gives.</summary>
    [JsonProperty("reward")]
    public string Reward { get; init; } = "";
}
