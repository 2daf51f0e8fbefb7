using Newtonsoft.Json;

namespace Dunetrekka.Game;

/// <summary>The part of the route configuration that tells what there is to download, and which version of it.</summary>
sealed class Manifest
{
    public string LocalizationUrl { get; init; } = "";
    public string LocalizationDate { get; init; } = "";
    public string GameConfigBUrl { get; init; } = "";
    public string GameConfigDate { get; init; } = "";

    /// <summary>The newest version of the game.</summary>
    [JsonProperty(Required = Required.Always)]
    public int IntAppVersion { get; init; }
}
