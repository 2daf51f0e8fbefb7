using Newtonsoft.Json;

namespace Dunetrekka.Contract;

/// <summary>A prize of the seasonal wheel.</summary>
public sealed class SubRoulette
{
    [JsonProperty("xmasprize")]
    public string XmasPrize { get; init; } = "";

    [JsonProperty("weightxmasprize")]
    public int Weight { get; init; }
}
