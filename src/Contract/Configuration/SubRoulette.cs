using Newtonsoft.Json;

namespace Dunetrekka.Contract;

/// <summary>A prize of the seasonal wheel.</summary>
public sealed class SubRoulette
{
    /// <summary>What a spin costs, in the one or the other.</summary>
    public const int SpinBells = 30, SpinCrystals = 15;

    [JsonProperty("xmasprize")]
    public string XmasPrize { get; init; } = "";

    [JsonProperty("weightxmasprize")]
    public int Weight { get; init; }
}
