using Newtonsoft.Json;

namespace Dunetrekka.Contract;

public sealed class SubPartsExtraConfig
{
    [JsonProperty("cost")]
    public string Cost { get; init; } = "";

    /// <summary>Only parts of this category are multiplied.</summary>
    [JsonProperty("category")]
    public RoverPartCategories? Category { get; init; }

    [JsonProperty("mass")]
    public float? Mass { get; init; }

    [JsonProperty("health")]
    public float? Health { get; init; }

    [JsonProperty("power")]
    public float? Power { get; init; }

    [JsonProperty("consumption")]
    public float? Consumption { get; init; }

    [JsonProperty("maxspeed")]
    public float? MaxSpeed { get; init; }

    [JsonProperty("friction")]
    public float? Friction { get; init; }

    [JsonProperty("capacity")]
    public float? Capacity { get; init; }

    [JsonProperty("amount")]
    public float? Amount { get; init; }

    /// <summary>What each level adds to a multiplier.</summary>
    [JsonProperty("increment")]
    public float? Increment { get; init; }

    public float? GetValue(RoverPartProperties property) => property switch
    {
        RoverPartProperties.Mass => Mass,
        RoverPartProperties.Health => Health,
        RoverPartProperties.Power => Power,
        RoverPartProperties.Consumption => Consumption,
        RoverPartProperties.MaxSpeed => MaxSpeed,
        RoverPartProperties.Friction => Friction,
        RoverPartProperties.Capacity => Capacity,
        RoverPartProperties.Amount => Amount,
        _ => null,
    };

    /// <summary>The properties that have a value.</summary>
    public List<RoverPartProperties> GetProperties() =>
        [.. Enum.GetValues<RoverPartProperties>().Where(property => GetValue(property) != null)];
}
