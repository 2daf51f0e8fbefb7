using Newtonsoft.Json;

namespace Dunetrekka.Contract;

public sealed class SubWeeklyOffer
{
    /// <summary>The version code from which it exists.</summary>
    [JsonProperty("gamever")]
    public int GameVer { get; init; }

    /// <summary>The discount shown.</summary>
    [JsonProperty("sale")]
    public int Sale { get; init; }

    [JsonProperty("reward")]
    public string Reward { get; init; } = "";

    /// <summary>Part packs in the offer.</summary>
    [JsonProperty("ppcount")]
    public int PPCount { get; init; }
}
