using Newtonsoft.Json;

namespace Dunetrekka.Contract;

/// <summary>The base values of a part.</summary>
public sealed class SubPartsConfig
{
    [JsonProperty("category")]
    public RoverPartCategories Category { get; init; }

    [JsonProperty("biome")]
    public BiomeType Biome { get; init; }

    [JsonProperty("rarity")]
    public RarityType Rarity { get; init; }

    /// <summary>The version code from which it exists.</summary>
    [JsonProperty("gamever")]
    public int GameVer { get; init; }

    [JsonProperty("startlevel")]
    public int FirstLevel { get; init; }

    [JsonProperty("mass")]
    public int Mass { get; init; }

    [JsonProperty("consumption")]
    public float? Consumption { get; init; }

    [JsonProperty("friction")]
    public int? Friction { get; init; }

    [JsonProperty("visibility")]
    public RoverPartVisibility Visibility { get; init; }

    [JsonProperty("timer")]
    public int? Timer { get; init; }

    /// <summary>How many may be placed at the first level.</summary>
    [JsonProperty("amount")]
    public int? Amount { get; init; }

    /// <summary>Names of the tools in the constructor, separated by ";". Empty keeps the built-in ones.</summary>
    [JsonProperty("toolbarcomponent")]
    public string ToolbarComponent { get; init; } = "";
}
