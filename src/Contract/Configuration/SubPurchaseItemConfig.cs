using Newtonsoft.Json;

namespace Dunetrekka.Contract;

/// <summary>A product of the store.</summary>
public sealed class SubPurchaseItemConfig
{
    [JsonProperty("reward")]
    public string Reward { get; init; } = "";

    [JsonProperty("label")]
    public string Label { get; init; } = "";

    [JsonProperty("gamever")]
    public int GameVer { get; init; }
}
