using Newtonsoft.Json;

namespace Dunetrekka.Contract;

public sealed class SubPartSpecialPacksConfig
{
    [JsonProperty("price")]
    public string Price { get; init; } = "";

    /// <summary>0 is always on sale, anything else for a limited time.</summary>
    [JsonProperty("avaliabletime")]
    public int AvaliableTime { get; init; }

    /// <summary>The base id of the product that sells it for money, if any.</summary>
    [JsonProperty("iapbundle")]
    public string IAPBundle { get; init; } = "";

    /// <summary>Part ids, separated by ";".</summary>
    [JsonProperty("containsparts")]
    public string ContainsParts { get; init; } = "";
}
