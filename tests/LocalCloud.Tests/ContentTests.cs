using System.Text;
using Newtonsoft.Json.Linq;

namespace Dunetrekka.LocalCloud.Tests;

public class ContentTests
{
    /// <summary>A place in the content, what it is changed to, and what the check says then. Nothing changes nothing.</summary>
    public static TheoryData<string, string, string> Changes => new()
    {
        { "['config/parts_config'].part_nitro", "null", "parts/*.json: part_nitro: config/parts_config lacks it" },
        { "['config/parts_config'].part_terra_wheel_basic.amount", "1", "rover: it has more of part_terra_wheel_basic" },
        { "['config/parts_config'].part_nitro.category", "'Rocket'", "parts_config.part_nitro.category" },
        { "['config/parts_config'].part_nitro.power", "null", "part_nitro: it needs power" },
        { "['config/parts_config'].part_nitro.power", "['much']", "config/parts_config.json: part_nitro: " },
        { "['config/parts_progression_price'].lvl_1.cost_rare", "'r_coins 5'", "lvl_1: every rarity needs a price in cards" },
        { "['config/parts_progression_price'].lvl_1.cost_rare", "'cards 2;r_crystals 5'", "lvl_1: the only currency is coins" },
        { "['config/parts_progression_price'].lvl_1.cost_rare", "'r_coins'", "parts_progression_price.json: \"r_coins\" lacks an amount" },
        { "['config/missions'].l1_m3.partpackages", "'part_nitro'", "config/missions.json: l1_m3: partpackages" },
        { "['config/missions'].l1_m3.firstwinreward", "'c_nitro 1'", "l1_m3: firstwinreward holds no currency" },
        { "['config/missions'].l1_m3.threestarsreward", "'r_coins 5;ps_pirate_helm'", "l1_m3: there is no skin pirate_helm" },
        { "['config/missions'].l1_m3.threestarsreward", "'r_coins'", "l1_m3: \"r_coins\" lacks an amount" },
        { "['config/missions'].l1_m3.threestarsreward", "'r_coins 5;pp_part_pack_free'", "l1_m3: threestarsreward holds a part pack" },
        { "['catalogue/missions'].l1_m3.length", "null", "catalogue/missions.json: l1_m3: it needs a length" },
        { "['catalogue/missions'].l9_m1", "{}", "catalogue/missions.json: l9_m1: config/missions lacks it" },
        { "['config/locations'].l1.farmingrewards", "{'10':'r_coins 5','1':'r_coins 9'}", "farmingrewards needs places in rising order" },
        { "['config/rewards_road'].4", "'r_coins 5'", "l2: stage 4 of rewards_road must open it" },
        { "['config/locations'].l2.starsforopen", "5", "l2: stage 5 of rewards_road must open it" },
        { "['config/rewards_road'].5", "'pp_part_pack_basic'", "5: the player would pay for part_pack_basic" },
        { "['config/rewards_road_prem'].6", "null", "config/rewards_road_prem.json: stages" },
        { "['config/rewards_road_prem'].6", "'ps_sand_helm'", "config/rewards_road_prem.json: 6: it must give currencies or part cards" },
        { "['config/agendas'].quick_l1_m1.tasktype", "'TestDrive'", "quick_l1_m1: the game never completes such a task" },
        { "['config/xmas_roulette'].prize_8", "null", "the wheel has 8 sectors" },
        { "['catalogue/packs'].part_pack_sand.biomes", "['Aqua']", "part_pack_sand: each of its biomes needs visible parts" },
        { "['config/special_part_packs'].part_pack_basic", "{price:'r_coins 5'}", "config/part_packs has a pack with this id" },
        { "['catalogue/chests'].part_pack_starter", "null", "config/part_packs.json: part_pack_starter: catalogue/chests lacks it" },
        { "['config/part_packs'].part_pack_basic_2", "{}", "part_pack_basic: the id part_pack_basic_2 must not contain this one" },
        { "['config/native_store'].part_pack_starter.reward", "'r_coins 5'", "part_pack_starter must hold pp_part_pack_starter" },
        { "['config/native_store'].prem_starroad_2", "null", "prem_starroad_2: it is missing" },
        { "['server/prices'].crystals_pack_1", "null", "crystals_pack_1: server/prices lacks it" },
        { "['server/prices'].crystals_pack_1", "'4,99'", "server/prices.json: crystals_pack_1: it must be written like" },
        { "['server/ad_chests'].ad_5", "null", "they must be ad_1 to ad_5" },
        { "['server/rivals'].fields.l2_el", "null", "l2: server/rivals lacks its field" },
        { "['server/rivals'].fields.l2_el.bestDistance", "400", "l2_el: its usualDistance must lie below" },
        { "['server/rovers/cart'][0].ID", "'part_package_small'", "rivals carry no cargo" },
    };

    [Fact]
    public void The_games_content_is_right() =>
        Assert.Empty(ContentCheck.Problems(Path.Combine(AppContext.BaseDirectory, "content")));

    [Fact]
    public void Right_content_passes_the_check()
    {
        using var content = new SmallContent();
        Assert.Empty(ContentCheck.Problems(content.Folder));
    }

    [Theory, MemberData(nameof(Changes))]
    public void The_check_names_what_is_wrong(string place, string value, string problem)
    {
        using var content = new SmallContent(files =>
        {
            var changed = JToken.Parse(value);
            var name = place[(place.LastIndexOf('.') + 1)..];
            var parent = (JObject)files.SelectToken(place[..place.LastIndexOf('.')])!;
            if (changed.Type == JTokenType.Null) parent.Remove(name);
            else parent[name] = changed;
        });
        Assert.Contains(ContentCheck.Problems(content.Folder), said => said.Contains(problem));
    }

    [Fact]
    public void The_check_finds_entries_that_stand_twice()
    {
        using var content = new SmallContent();
        File.WriteAllText(Path.Combine(content.Folder, "config/exchange.json"), """{"coins_1": {}, "coins_1": {}}""");
        Assert.Contains("config/exchange.json", Assert.Single(ContentCheck.Problems(content.Folder)));
    }

    [Fact]
    public void The_route_leads_to_texts_and_configuration()
    {
        using var cloud = new TestCloud();
        var route = JObject.Parse(cloud.Get("https://bucket.localhost/config/v14-prod.json"));
        var texts = JObject.Parse(cloud.Get($"https://bucket.localhost/{route["localizationUrl"]}_and"));
        var document = Encoding.UTF8.GetString(Convert.FromBase64String(cloud.Get($"https://bucket.localhost/{route["gameConfigBUrl"]}")));
        Assert.Equal("Play", texts["English"]!["play"]);
        var config = SubGameConfig.Parse(document);
        Assert.Equal(["l1", "l2", "l6"], config.Locations.Keys);
        Assert.Equal(5, config.Locations["l1"].MissionsCount);
        Assert.Equal("r_coins 200", JObject.Parse(config.Locations["l1"].FarmingRewards)["10"]);
        Assert.Equal("r_coins 500;r_crystals 50;pp_part_pack_basic", config.NativeStore["weekly_offer_1"].Reward);
        Assert.Equal(140, config.PartsProgressionHealth["part_terra_cockpit_basic"]["lvl_2"]);
        var properties = config.PartsProperties["part_terra_cockpit_basic"];
        Assert.Equal([("toolbarcomponent", 1), ("mass", 1), ("health", 1), ("HEALTH", 2)], properties.Select(property => (property.Key, property.Value)));
    }
}
