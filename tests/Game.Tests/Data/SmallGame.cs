using Dunetrekka.Contract;

namespace Dunetrekka.Game.Tests.Data;

/// <summary>A game of a few parts, planets and missions, and a player who has just begun.</summary>
static class SmallGame
{
    const string Configuration = """
        {
          "parts_config": {
            "part_wheel": { "category": "Wheel", "rarity": "Common", "friction": 7, "amount": 4, "toolbarcomponent": "Delete; Rotate;" },
            "part_beam_long": { "category": "Frame", "rarity": "Rare", "amount": 1, "startlevel": 1 },
            "part_engine": { "category": "Engine", "rarity": "Legendary", "amount": 1 },
            "part_parcel": { "category": "Package", "rarity": "Common" }
          },
          "parts_progression_price": {
            "lvl_0": { "cost_common": "cards 1", "cost_rare": "cards 1", "cost_epic": "cards 2" },
            "lvl_1": { "cost_common": "cards 10;r_coins 50", "cost_rare": "cards 2", "cost_epic": "cards 3;r_coins 70" },
            "lvl_2": { "cost_common": "cards 15;r_coins 90", "cost_rare": "cards 3", "cost_epic": "cards 4" }
          },
          "parts_config_extra": { "part_wheel": { "cost": "r_crystals 5", "power": 99.9 } },
          "parts_config_modifiers": { "part_engine": { "category": "Wheel", "power": 0.1, "mass": -0.1, "increment": 0.02 } },
          "parts_properties": {
            "part_wheel": { "MAXSPEED": 1, "Mass": 1, "Friction": 1, "Amount": 1, "Health": 1, "power": 2, "Shine": 1 },
            "part_parcel": { "Health": 1 }
          },
          "parts_progression_health": { "part_wheel": { "lvl_0": 100, "lvl_1": 120 }, "part_parcel": { "lvl_0": 40 } },
          "parts_progression_maxspeed": { "part_wheel": { "lvl_0": 20, "lvl_1": 25, "lvl_2": 30 } },
          "parts_progression_amount": { "part_wheel": { "lvl_0": 3, "lvl_1": 0, "lvl_2": 2 } },
          "locations": {
            "l1": { "biome": "Terra", "farmingrewards": "{\"1\": \"r_coins 500\", \"10\": \"r_coins 50\", \"all\": \"r_coins 1\"}" },
            "l2": { "biome": "Sand" }
          },
          "missions": {
            "l1_m1": {},
            "l1_m2": {},
            "l2_m2": { "partpackages": ";part_parcel;;part_parcel", "firstwinreward": "r_coins 5", "threestarsadreward": "r_coins 6" },
            "l2_m1": {}
          },
          "part_packs": {
            "part_pack_free": {},
            "part_pack_starter": { "avaliabletime": 72, "iapbundle": "starter" }
          },
          "special_part_packs": {
            "part_pack_speed": { "price": "r_crystals 40", "containsparts": "part_wheel;part_engine" },
            "part_pack_tiny": { "price": "r_crystals 5", "containsparts": "part_wheel" }
          },
          "rewards_road": { "5": "r_coins 100", "10": "c_wheel 2", "20": "m_l2_m1" },
          "rewards_road_prem": { "5": "r_coins 200", "10": "r_coins 200", "20": "r_coins 200" },
          "exchange": { "keycards_pack": { "crystals": 7, "reward": "r_keycards 3" } },
          "weekly_offers": { "weekly_offer_1": { "sale": 3, "reward": "r_coins 9;pp_part_pack_free", "ppcount": 2 } },
          "agendas": { "quick": { "tasktype": "TimeMission", "missionid": "l1_m1", "timer": 30, "reward": "r_coins 9", "medals": 10 } },
          "agendas_rewards": { "road": { "10": "r_coins 50", "20": "r_crystals 5" } },
          "part_rarities": { "common": { "coinscompensation": 5 } }
        }
        """;

    public static void Begin()
    {
        var config = SubGameConfig.Parse(Configuration);
        foreach (var id in config.PartsConfig.Keys) RoverPartsManager.Instance.AddGameItem(new() { ID = id });
        foreach (var id in config.Locations.Keys) GameLocationsManager.Instance.AddGameItem(new() { ID = id });
        foreach (var id in config.Missions.Keys.Concat(["l1_el", "l2_el"])) GameMissionsManager.Instance.AddGameItem(new() { ID = id });
        foreach (var id in new[] { "comet_helm", "comet_pants" }) SkinsManager.Instance.AddGameItem(new() { ID = id });
        CurrExchangeManager.Instance.AddGameItem(new() { ID = "keycards_pack" });
        Apply(config);
        CoreData.BasicUserProgress = new(new());
    }

    /// <summary>Makes the player own a part.</summary>
    public static void Own(string part, int level, bool extra = false) =>
        CoreData.BasicUserProgress!.RoverParts.Value[part] = new(RoverPartsManager.Instance.GetGameItemByID(part), level, count: 1, extra);

    public static void Open(string mission) => CoreData.BasicUserProgress!.CompanyMissions.Value.Add(mission, new(mission));

    public static void WinStars(int stars)
    {
        CoreData.BasicUserProgress!.CompanyMissions.Value["l1_m1"] = new("l1_m1") { Stars = stars };
        CoreData.BasicUserProgress.CompanyMissions.ForceNotify();
    }

    static void Apply(SubGameConfig config)
    {
        IConfigurableByServer[] catalogues =
        [
            RoverPartsManager.Instance, GameLocationsManager.Instance, GameMissionsManager.Instance, SkinsManager.Instance,
            CurrExchangeManager.Instance, PartPacksManager.Instance, WeeklyOffersConfig.Instance, AgendasConfig.Instance,
            RewardRoadManager.Instance,
        ];
        foreach (var catalogue in catalogues) catalogue.ApplyGameConfig(config);
    }
}
