using Newtonsoft.Json;

namespace Dunetrekka.Contract;

/// <summary>What a level costs, by rarity.</summary>
public sealed class SubProgressionPriceConfig
{
    [JsonProperty("cost_common")]
    public string CostCommon { get; init; } = "";

    [JsonProperty("cost_rare")]
    public string CostRare { get; init; } = "";

    [JsonProperty("cost_epic")]
    public string CostEpic { get; init; } = "";
}
