using Newtonsoft.Json.Linq;

namespace Dunetrekka.LocalCloud.Tests;

public class EconomyTests
{
    [Fact]
    public void A_part_grows_with_its_cards_until_more_of_them_are_worth_only_coins()
    {
        using var cloud = new TestCloud(files => files["config/rewards_road"]!["2"] = "c_terra_wheel_basic 10;r_coins 1000");
        var player = cloud.NewPlayer();
        player.WinStars(3);
        // Seven cards are all that three levels take, and one was there: four of the ten are over, each worth five coins.
        var reward = player.Ask("profile_get_starroad_reward(stars:2) { rewards { currencies { count } part_cards_over { count } } }");
        Assert.Equal("""{"rewards":[{"currencies":[{"count":1020}],"part_cards_over":[{"count":4}]}]}""", reward.ToString(0));

        const string Upgrade = "profile_upgrade_part(roverpart_id:'part_terra_wheel_basic') { rover_parts { ID level count } }";
        Assert.Equal((1, 4), Wheel(player.Ask(Upgrade)));
        Assert.Equal((2, 6), Wheel(player.Ask(Upgrade)));
        var coins = player.Balance("coins");
        Assert.Equal((2, 6), Wheel(player.Ask(Upgrade)));
        Assert.Equal(coins, player.Balance("coins"));

        static (int, int) Wheel(JToken profile)
        {
            var wheel = profile.SelectToken("$.rover_parts[?(@.ID == 'part_terra_wheel_basic')]")!;
            return ((int)wheel["level"]!, (int)wheel["count"]!);
        }
    }

    [Fact]
    public void Stars_open_planets_and_packs()
    {
        using var cloud = new TestCloud();
        var player = cloud.NewPlayer();
        player.WinStars(6);
        player.Rewards("profile_get_starroad_reward(stars:4)");
        var won = player.Ask("profile_get_starroad_reward(stars:5) { rewards { part_packs } profile { available_part_packs { ID } } }");
        Assert.Equal(["part_pack_free"], won.SelectToken("$..part_packs")!.Values<string>());
        var missions = player.Ask("profile_use_refuel() { company_missions { ID } }").SelectTokens("$..ID").Values<string>();
        Assert.Equal(["l1_m1", "l1_m2", "l1_m3", "l2_m1"], missions);
        var offers = won.SelectTokens("$..available_part_packs[*].ID").Values<string>();
        Assert.Equal(["part_pack_basic", "part_pack_sand", "part_pack_starter"], offers);
    }

    [Theory, InlineData(false), InlineData(true)]
    public void A_pack_that_was_won_is_opened_once_at_the_next_start_if_the_game_had_no_time(bool gameEnds)
    {
        const string Open = "profile_get_part_packs_reward(part_pack_ids:['part_pack_free'])";
        using var cloud = new TestCloud();
        var player = cloud.NewPlayer();
        player.WinStars(6);
        player.Rewards("profile_get_starroad_reward(stars:5)");
        if (gameEnds) player.LogIn();
        else Assert.Single(player.Rewards(Open));
        Assert.Empty(player.Rewards(Open));
        Assert.Equal("part_pack_free", Assert.Single(player.Ask("profile_use_refuel() { opened_pack_history }")["opened_pack_history"]!));
    }

    [Fact]
    public void Chests_that_are_bought_together_bring_their_coins_in_one_heap()
    {
        using var cloud = new TestCloud(files => files["catalogue/packs"]!["part_pack_basic"]!["coins"] = new JArray(7, 7));
        var player = cloud.NewPlayer();
        player.Rewards("profile_ad_get_double_currencies(currencies:[{ID:'keycards', count:15}])");
        var coins = player.Balance("coins");
        const string Three = "['part_pack_basic','part_pack_basic','part_pack_basic']";
        var chests = player.Ask($"profile_get_part_packs_reward(part_pack_ids:{Three}) {{ rewards {{ currencies {{ count }} }} }}")["rewards"]!;
        Assert.Equal([0, 0, 21], chests.Select(chest => chest.SelectTokens("currencies[*].count").Sum(count => (int)count)));
        Assert.Equal((coins + 21, 0), (player.Balance("coins"), player.Balance("keycards")));
    }

    [Theory, InlineData("common", 1), InlineData("rare", 8)]
    public void Every_fourth_pack_brings_a_new_part_while_there_is_one(string rarity, int atOnce)
    {
        using var cloud = new TestCloud(files => files["catalogue/packs"]!["part_pack_basic"]!["chances"] = new JObject { [rarity] = 1 });
        var player = cloud.NewPlayer();
        player.Rewards("profile_ad_get_double_currencies(currencies:[{ID:'keycards', count:40}])");
        var ids = string.Join(',', Enumerable.Repeat("'part_pack_basic'", atOnce));
        for (var i = 0; i < 8; i += atOnce) player.Rewards($"profile_get_part_packs_reward(part_pack_ids:[{ids}])");
        var parts = player.Ask("profile_use_refuel() { rover_parts { ID } }").SelectTokens("$..ID").Values<string>();
        Assert.Contains("part_exhaust", parts);
        Assert.Contains("part_nitro", parts);
        Assert.Equal(0, player.Balance("keycards"));
    }

    [Fact]
    public void A_purchase_is_credited_once_and_only_with_the_stores_signature()
    {
        using var cloud = new TestCloud();
        var player = cloud.NewPlayer();
        var receipt = Receipt("weekly_offer_2", "token 1");
        var signature = cloud.Cloud.SignReceipt(receipt);
        Assert.Empty(Buy(receipt, "forged")["rewards"]!);
        var bought = Buy(receipt, signature);
        // Three packs come with the offer: two parts each, or more cards of the same.
        Assert.InRange(bought.SelectTokens("$..part_cards[*].count").Sum(count => (int)count), 6, 18);
        Assert.Equal(["com.quorvale.dtk2.gplay.weekly_offer_2"], bought.SelectToken("$..inapps")!.Values<string>());
        cloud.KillAndRestart();
        Assert.Empty(Buy(receipt, signature)["rewards"]!);
        Assert.Equal(60, player.Balance("crystals"));

        // The pass gives nothing by itself, but opens its road.
        var pass = Receipt("prem_starroad_1", "token 2");
        Assert.Single(Buy(pass, cloud.Cloud.SignReceipt(pass))["rewards"]!);
        player.WinStars(3);
        Assert.Single(player.Rewards("profile_get_starroad_prem_reward(stars:2)"));

        JToken Buy(string receipt, string signature) => player.Ask(
            $"profile_iap_android(receipt_json:'{receipt.Replace("\"", "\\u0022")}', receipt_signature:'{signature}') "
            + "{ rewards { part_cards { count } } profile { inapps } }");
    }

    [Fact]
    public void What_was_paid_for_comes_along_once_to_the_profile_that_the_player_goes_on_with()
    {
        using var cloud = new TestCloud();
        var old = cloud.NewPlayer();
        old.Ask("profile_socialdata(nickname:'Ada', social_id:'s1') { can_linking }");
        // The game was closed before it had the answer, so the new profile hears of this purchase again.
        Deliver(old, "token 1");

        // Consent is withdrawn once more before the old profile was offered.
        Deliver(cloud.NewPlayer(), "token 2");

        var returning = cloud.NewPlayer();
        Deliver(returning, "token 1");
        Deliver(returning, "token 3");
        Assert.Equal(10 + 3 * 80, returning.Balance("crystals"));
        returning.Ask("profile_link_account(social_id:'s1', linking:2) { ID }");
        cloud.KillAndRestart();
        // It was under way when the player chose.
        Deliver(returning, "token 4");
        Assert.Equal(10 + 4 * 80, returning.Balance("crystals"));

        returning.LogIn();
        Assert.Equal(old.Id, returning.Id);
        Deliver(returning, "token 4");
        Assert.Equal(10 + 4 * 80, returning.Balance("crystals"));

        void Deliver(TestPlayer player, string token)
        {
            var receipt = Receipt("crystals_pack_1", token);
            player.Rewards($"profile_iap_android(receipt_json:'{receipt.Replace("\"", "\\u0022")}', "
                + $"receipt_signature:'{cloud.Cloud.SignReceipt(receipt)}')");
        }
    }

    [Fact]
    public void On_the_Christmas_planet_everything_found_is_a_bell_and_bells_turn_the_wheel()
    {
        using var cloud = new TestCloud();
        var player = cloud.NewPlayer();
        player.WinStars(6);
        player.Rewards("profile_get_starroad_reward(stars:6)");
        var coins = player.Balance("coins");
        player.Rewards("profile_exit_company_mission(mission_id:'l6_m1', cur_times:[5], cur_position:{ x:5, y:0 }, "
            + "currencies:[{ID:'coins', count:35}], exit_type:'PilotDown')");
        Assert.Equal((coins, 35), (player.Balance("coins"), player.Balance("xmas_bell")));

        const string Spin = "profile_get_xmas2023_roulette_rewards() { rewards { currencies { count } xmas2023_roulette_slot } }";
        var reward = Assert.Single(player.Ask(Spin)["rewards"]!);
        var sector = int.Parse(((string)reward["xmas2023_roulette_slot"]!).Split('_')[1]);
        Assert.Equal(coins + 100 * sector, player.Balance("coins"));
        Assert.Empty(player.Ask(Spin)["rewards"]!);
    }

    [Fact]
    public void An_account_brings_a_player_back_to_an_earlier_profile()
    {
        using var cloud = new TestCloud();
        var player = cloud.NewPlayer();
        player.WinStars(6);
        const string SignIn = "profile_socialdata(nickname:'Ada', social_id:'s1') { can_linking user { social_nickname } ttl_stars }";
        Assert.Equal(1, player.Ask(SignIn)["can_linking"]);

        var returning = cloud.NewPlayer();
        var offer = returning.Ask(SignIn.Replace("Ada", "Ada again"));
        Assert.Equal("""{"can_linking":2,"user":{"social_nickname":"Ada"},"ttl_stars":6}""", offer.ToString(0));

        var fresh = returning.Id;
        Assert.Equal(2, returning.Ask("profile_link_account(social_id:'s1', linking:2) { ID can_linking }")["can_linking"]);
        // A request that was under way still finds the profile it was meant for.
        Assert.Equal(100, returning.Balance("coins"));
        returning.LogIn();
        Assert.Equal(player.Id, returning.Id);

        // Whoever keeps the new profile takes the account along.
        var third = cloud.NewPlayer();
        Assert.Equal(2, third.Ask(SignIn)["can_linking"]);
        third.Ask("profile_link_account(social_id:'s1', linking:0) { ID can_linking }");
        Assert.Equal(1, third.Ask(SignIn)["can_linking"]);
        Assert.NotEqual(fresh, third.Id);
    }

    [Fact]
    public void A_device_that_the_file_does_not_know_is_offered_the_garage_that_was_played_last()
    {
        using var cloud = new TestCloud();
        var player = cloud.NewPlayer();
        player.WinStars(6);
        Assert.Equal((1, 1), (SignIn(player, "device 1"), SignIn(player, "device 2")));

        cloud.Now += TimeSpan.FromDays(1);
        var returning = cloud.NewPlayer();
        Assert.Equal(2, SignIn(returning, "device 3"));
        returning.Ask("profile_link_account(social_id:'device 3', linking:2) { ID }");
        returning.LogIn();
        Assert.Equal((player.Id, 1), (returning.Id, SignIn(returning, "device 3")));

        var other = cloud.NewPlayer();
        other.Ask("profile_link_account(social_id:'device 4', linking:0) { ID }");
        cloud.Now += TimeSpan.FromDays(1);
        other.LogIn();
        var last = cloud.NewPlayer();
        last.Ask("profile_link_account(social_id:'device 5', linking:2) { ID }");
        last.LogIn();
        Assert.Equal(other.Id, last.Id);

        static int SignIn(TestPlayer player, string device) =>
            (int)player.Ask($"profile_socialdata(nickname:'Ada', social_id:'{device}') {{ can_linking }}")["can_linking"]!;
    }

    static string Receipt(string product, string token) =>
        $$"""{"productId":"com.quorvale.dtk2.gplay.{{product}}","purchaseToken":"{{token}}"}""";
}
