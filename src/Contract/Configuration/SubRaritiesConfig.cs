using Newtonsoft.Json;

namespace Dunetrekka.Contract;

public sealed class SubRaritiesConfig
{
    /// <summary>Coins for each card that the part can't use.</summary>
    [JsonProperty("coinscompensation")]
    public int CoinsCompensation { get; init; }
}
