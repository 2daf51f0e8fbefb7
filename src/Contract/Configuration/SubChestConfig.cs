using Newtonsoft.Json;

namespace Dunetrekka.Contract;

/// <summary>What chests drop. Not part of the game's configuration.</summary>
public sealed class SubChestConfig
{
    [JsonProperty("coins_max")]
    public float CoinsMax { get; init; }

    [JsonProperty("coins_min")]
    public float CoinsMin { get; init; }

    [JsonProperty("cards_max")]
    public float CardsMax { get; init; }

    [JsonProperty("cards_min")]
    public float CardsMin { get; init; }

    [JsonProperty("weight_c")]
    public float WeightCards { get; init; }

    [JsonProperty("ch_location")]
    public OrderedDictionary<string, OrderedDictionary<string, string>> ChestsByLocation { get; } = [];

    [JsonProperty("ch_data")]
    public OrderedDictionary<string, OrderedDictionary<string, float>> ChestDropData { get; } = [];

    [JsonProperty("ch_price")]
    public OrderedDictionary<string, int> ChestCrystalsPrices { get; } = [];
}
