using Newtonsoft.Json;

namespace Dunetrekka.Contract;

public sealed class SubMissionsConfig
{
    /// <summary>The version code from which it exists.</summary>
    [JsonProperty("gamever")]
    public int GameVer { get; init; }

    [JsonProperty("maxstars")]
    public int MaxStars { get; init; }

    /// <summary>Ids of the packages to carry, separated by ";".</summary>
    [JsonProperty("partpackages")]
    public string Partpackages { get; init; } = "";

    [JsonProperty("firstwinreward")]
    public string FirstWinReward { get; init; } = "";

    [JsonProperty("threestarsreward")]
    public string ThreeStarsReward { get; init; } = "";

    [JsonProperty("difficulty")]
    public Difficulty Difficulty { get; init; }

    [JsonProperty("youtube")]
    public string YouTubeURL { get; init; } = "";

    [JsonProperty("discord")]
    public string DiscordURL { get; init; } = "";

    /// <summary>The extra for watching an ad.</summary>
    [JsonProperty("firstwinadreward")]
    public string FirstWinAdReward { get; init; } = "";

    /// <summary>The extra for watching an ad.</summary>
    [JsonProperty("threestarsadreward")]
    public string ThreeStarsAdReward { get; init; } = "";
}
