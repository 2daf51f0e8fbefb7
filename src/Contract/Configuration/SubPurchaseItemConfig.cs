using Newtonsoft.Json;

namespace Dunetrekka.Contract;

/// <summary>A product of the store.</summary>
public sealed class SubPurchaseItemConfig
{
    [JsonProperty("reward")]
    public string Reward { get; init; } = "";

    /// <summary>An empty one takes the label off the product's tile.</summary>
    [JsonProperty("label")]
    public string? Label { get; init; }

    [JsonProperty("gamever")]
    public int GameVer { get; init; }
}
