using Newtonsoft.Json;

namespace Dunetrekka.Contract;

/// <summary>
/// The game's balance data as the online services hand it out: each section corrects a built-in catalogue, and the order of its
/// entries is the order in which things are shown. A section that the document lacks is empty.
/// </summary>
public sealed class SubGameConfig
{
    [JsonProperty("parts_config")]
    public OrderedDictionary<string, SubPartsConfig> PartsConfig { get; } = [];

    /// <summary>By level, "lvl_0" and up.</summary>
    [JsonProperty("parts_progression_price")]
    public OrderedDictionary<string, SubProgressionPriceConfig> PartsProgressionPrice { get; } = [];

    /// <summary>What a part's extra property gives, and its price.</summary>
    [JsonProperty("parts_config_extra")]
    public OrderedDictionary<string, SubPartsExtraConfig> ExtraPartsConfig { get; } = [];

    /// <summary>How a part multiplies the properties of others.</summary>
    [JsonProperty("parts_config_modifiers")]
    public OrderedDictionary<string, SubPartsExtraConfig> PartsModifiersConfig { get; } = [];

    /// <summary>Part to names of <see cref="RoverPartProperties"/>: 1 is a property of the part, 2 one of its extra.</summary>
    [JsonProperty("parts_properties")]
    public OrderedDictionary<string, OrderedDictionary<string, int>> PartsProperties { get; } = [];

    [JsonProperty("parts_progression_health")]
    public OrderedDictionary<string, OrderedDictionary<string, int>> PartsProgressionHealth { get; } = [];

    [JsonProperty("parts_progression_amount")]
    public OrderedDictionary<string, OrderedDictionary<string, int>> PartsProgressionAmount { get; } = [];

    [JsonProperty("parts_progression_maxspeed")]
    public OrderedDictionary<string, OrderedDictionary<string, int>> PartsProgressionMaxSpeed { get; } = [];

    [JsonProperty("parts_progression_power")]
    public OrderedDictionary<string, OrderedDictionary<string, int>> PartsProgressionPower { get; } = [];

    [JsonProperty("parts_progression_capacity")]
    public OrderedDictionary<string, OrderedDictionary<string, int>> PartsProgressionCapacity { get; } = [];

    /// <summary>Star count to reward.</summary>
    [JsonProperty("rewards_road")]
    public OrderedDictionary<int, string> RewardsRoad { get; } = [];

    [JsonProperty("rewards_road_prem")]
    public OrderedDictionary<int, string> RewardsRoadPrem { get; } = [];

    [JsonProperty("locations")]
    public OrderedDictionary<string, SubLocationsConfig> Locations { get; } = [];

    [JsonProperty("missions")]
    public OrderedDictionary<string, SubMissionsConfig> Missions { get; } = [];

    [JsonProperty("part_packs")]
    public OrderedDictionary<string, SubPartPacksConfig> PartPacks { get; } = [];

    /// <summary>Packs that are on sale while the player lacks one of their parts.</summary>
    [JsonProperty("special_part_packs")]
    public OrderedDictionary<string, SubPartSpecialPacksConfig> SpecialPartPacks { get; } = [];

    /// <summary>By the product's base id.</summary>
    [JsonProperty("native_store")]
    public OrderedDictionary<string, SubPurchaseItemConfig> NativeStore { get; } = [];

    [JsonProperty("exchange")]
    public OrderedDictionary<string, SubCurrencyExchangeConfig> Exchange { get; } = [];

    /// <summary>By the name of the <see cref="RarityType"/>.</summary>
    [JsonProperty("part_rarities")]
    public OrderedDictionary<string, SubRaritiesConfig> PartRarities { get; } = [];

    /// <summary>Version code to the reward for updating to it.</summary>
    [JsonProperty("update_rewards")]
    public OrderedDictionary<int, string> UpdateRewards { get; } = [];

    [JsonProperty("weekly_offers")]
    public OrderedDictionary<string, SubWeeklyOffer> WeeklyOffers { get; } = [];

    [JsonProperty("agendas")]
    public OrderedDictionary<string, SubAgenda> Agendas { get; } = [];

    /// <summary>Road to medal count to reward.</summary>
    [JsonProperty("agendas_rewards")]
    public OrderedDictionary<string, OrderedDictionary<int, string>> AgendasRewards { get; } = [];

    [JsonProperty("xmas_roulette")]
    public OrderedDictionary<string, SubRoulette> XmasRoulette { get; } = [];

    /// <summary>Reads a document. Nulls in it count as left out.</summary>
    public static SubGameConfig Parse(string json)
    {
        var config = new SubGameConfig();
        JsonConvert.PopulateObject(json, config, new() { NullValueHandling = NullValueHandling.Ignore });
        return config;
    }

    /// <summary>Splits a list of ids, such as "a;b".</summary>
    public static string[] Ids(string list) => list.Split(';', StringSplitOptions.RemoveEmptyEntries);
}
