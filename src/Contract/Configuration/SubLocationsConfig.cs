using Newtonsoft.Json;

namespace Dunetrekka.Contract;

public sealed class SubLocationsConfig
{
    [JsonProperty("biome")]
    public BiomeType Biome { get; init; }

    /// <summary>The version code from which it exists.</summary>
    [JsonProperty("gamever")]
    public int GameVer { get; init; }

    [JsonProperty("starsforopen")]
    public int StarsForOpen { get; init; }

    [JsonProperty("gravity")]
    public float Gravity { get; init; }

    [JsonProperty("missionscount")]
    public int MissionsCount { get; init; }

    /// <summary>Stars that open its farming mission.</summary>
    [JsonProperty("openfarmingstars")]
    public int OpenFarmingStars { get; init; }

    /// <summary>A JSON object in a text: the last place of a tier to the tier's reward.</summary>
    [JsonProperty("farmingrewards")]
    public string FarmingRewards { get; init; } = "";
}
