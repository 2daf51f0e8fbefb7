namespace Dunetrekka.Game.Tests;

public class SubGameConfigTests
{
    [Fact]
    public void A_document_is_read_whatever_its_letter_case_and_keeps_its_order()
    {
        var config = SubGameConfig.Parse("""
            {
              "Parts_Config": {
                "part_wheel": { "category": "wheel", "biome": 998, "rarity": "EPIC", "friction": null, "timer": 3, "toolbarcomponent": null },
                "part_axle": { "visibility": 3, "news": [1] }
              },
              "rewards_road": { "12": "r_coins 5", "3": "r_crystals 1" },
              "agendas_rewards": { "road_b": { "10": "x" }, "road_a": {} },
              "missions": null,
              "news": {}
            }
            """);

        Assert.Equal(["part_wheel", "part_axle"], config.PartsConfig.Keys);
        Assert.Equal([12, 3], config.RewardsRoad.Keys);
        Assert.Equal("x", config.AgendasRewards["road_b"][10]);
        Assert.Empty(config.Missions);

        var wheel = config.PartsConfig["part_wheel"];
        Assert.Equal((RoverPartCategories.Wheel, BiomeType.Xmas, RarityType.Epic), (wheel.Category, wheel.Biome, wheel.Rarity));
        Assert.Equal((null, 3, ""), (wheel.Friction, wheel.Timer, wheel.ToolbarComponent));
        Assert.Equal(RoverPartVisibility.StarterPack, config.PartsConfig["part_axle"].Visibility);
    }

    [Fact]
    public void An_extra_has_the_properties_that_it_gives_a_value()
    {
        var extra = new SubPartsExtraConfig { Amount = 1, Power = 0, Increment = 0.5f };

        Assert.Equal([RoverPartProperties.Power, RoverPartProperties.Amount], extra.GetProperties());
    }
}
