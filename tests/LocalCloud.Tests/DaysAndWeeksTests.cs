using System.IO.Compression;
using System.Text;
using Newtonsoft.Json.Linq;

namespace Dunetrekka.LocalCloud.Tests;

public class DaysAndWeeksTests
{
    const string Deals = "profile_get_daily_deals_config() { daily_deals_config { complete_time active_slots } }";
    const string Ladder = "profile_get_ad_chest_config() { ad_counter ad_block_shop { active } }";
    const string Farming = "profile_get_farming_missions_config() { farming_missions { tournament_id complete_time total_mileage } }";
    const string Tasks =
        "profile_get_agendas_config() { agendas_config { active_slots opened_slots complete_time rewards_road opened_rewards } }";

    [Fact]
    public void Deals_and_the_ladder_of_ads_begin_anew_each_day_and_when_the_clock_was_more_than_a_week_ahead()
    {
        using var cloud = new TestCloud();
        var player = cloud.NewPlayer();
        foreach (var days in new[] { 0, 1, -8 })
        {
            cloud.Now = cloud.Now.AddDays(days);
            var deals = player.Ask(Deals)["daily_deals_config"]!;
            Assert.Equal(3, deals["active_slots"]!.Count());
            Assert.Equal(cloud.Now.Date.AddDays(1), DateTimeOffset.FromUnixTimeSeconds((long)deals["complete_time"]!));
            for (var chest = 1; chest <= 5; chest++) Assert.Single(player.Rewards($"profile_get_ad_chest_reward(chest_id:'ad_{chest}')"));
            Assert.Equal("[false,false,false,false,false]", Active(player));
            Assert.Single(player.Rewards("profile_get_daily_deals_reward(deal_id:'deal_1')"));
        }
        cloud.Now = cloud.Now.AddDays(1);
        Assert.Equal("[true,true,true,true,true]", Active(player));

        static string Active(TestPlayer player) => new JArray(player.Ask(Ladder).SelectTokens("$..active")).ToString(0);
    }

    [Fact]
    public void Days_and_weeks_go_on_when_the_protocols_seconds_have_run_out()
    {
        using var cloud = new TestCloud { Now = new(2038, 1, 18, 12, 0, 0, TimeSpan.Zero) };
        var player = cloud.NewPlayer();
        player.WinStars(3);
        player.Ask(Farming);
        player.Ask(Deals);
        player.DriveEndless(300_00, tournament: "2038-01-18T12:00:00Z|7dft|l1_el|local");
        for (var day = 0; day < 8; day++)
        {
            Assert.Equal(day == 7 ? 0 : 300_00, player.Ask(Farming).SelectToken("$..total_mileage"));
            Assert.Single(player.Rewards("profile_get_daily_deals_reward(deal_id:'deal_1')"));
            cloud.Now = cloud.Now.AddDays(1);
            player.LogIn();
            Assert.Equal(int.MaxValue, player.Ask(Deals).SelectToken("$..complete_time"));
        }
        Assert.Single(player.Rewards("profile_get_farming_tournament_reward()"));
        player.Ask($"profile_add_watched_time(name:'offer', time:{cloud.Now.ToUnixTimeSeconds()}) {{ ID }}");
    }

    [Theory]
    [InlineData(1)]
    [InlineData(7)]
    public void A_clock_that_is_set_back_neither_wipes_nor_renews_anything(int days)
    {
        const string Offers = "profile_get_weekly_offer_config() { weekly_offer_config { active_slots } }";
        using var cloud = new TestCloud { Now = new(2024, 1, 1, 12, 0, 0, TimeSpan.Zero) };
        var player = cloud.NewPlayer();
        player.WinStars(15);
        Everything();
        player.DriveEndless(300_00);
        player.Rewards("profile_get_daily_deals_reward(deal_id:'deal_1')");
        player.Rewards("profile_get_ad_chest_reward(chest_id:'ad_1')");
        player.Ask($"profile_weekly_offer_update(offer_id:'{player.Ask(Offers).SelectToken("$..active_slots[0]")}') {{ ID }}");
        var task = player.Ask(Tasks).SelectToken("$..active_slots[0]");
        player.Ask($"profile_unlock_agenda_slot(slot_id:'{task}') {{ ID }}");
        Assert.Single(player.Rewards($"profile_get_agenda_slot_reward(slot_id:'{task}')"));
        var before = Everything();

        cloud.Now = cloud.Now.AddDays(-days);
        Assert.Equal(before, Everything());

        string[] Everything() =>
            [.. new[] { Deals, Ladder, Farming, Offers, Tasks.Replace("complete_time", "") }.Select(query => player.Ask(query).ToString(0))];
    }

    [Fact]
    public void Cards_for_parts_of_a_rarity_are_offered_to_those_who_have_such_a_part()
    {
        using var cloud = new TestCloud(files => files["server/deals"]!["deal_2"]![0]!["rarity"] = "epic");
        var player = cloud.NewPlayer();
        Assert.Equal(["deal_1", "deal_3"], player.Ask(Deals).SelectToken("$..active_slots")!.Values<string>());
    }

    [Fact]
    public void An_offer_that_was_bought_stays_away_for_the_weekend()
    {
        using var cloud = new TestCloud();
        var player = cloud.NewPlayer();
        cloud.Now = new(2024, 1, 5, 20, 0, 0, TimeSpan.Zero);
        var offers = Offers();
        player.Ask($"profile_weekly_offer_update(offer_id:'{offers[0]}') {{ ID }}");
        cloud.Now = cloud.Now.AddDays(3);
        Assert.Equal([offers[1]], Offers());
        cloud.Now = cloud.Now.AddDays(4);
        Assert.Equal([offers[1], offers[0]], Offers());

        string?[] Offers()
        {
            var offers = player.Ask("profile_get_weekly_offer_config() { weekly_offer_config { active_slots } }");
            return [.. offers.SelectToken("$..active_slots")!.Values<string>()];
        }
    }

    [Fact]
    public void A_tournament_ends_with_its_week_and_pays_once()
    {
        using var cloud = new TestCloud();
        var player = cloud.NewPlayer();
        player.WinStars(3);
        var first = player.Ask(Farming)["farming_missions"]![0]!;
        // Over midnight from Sunday to Monday: the race still counts for the week in which it began.
        cloud.Now = DateTimeOffset.FromUnixTimeSeconds((long)first["complete_time"]! + 60);
        player.DriveEndless(1100_00);
        var next = player.Ask(Farming)["farming_missions"]![0]!;
        Assert.Equal("2024-01-08T12:00:00Z|7dft|l1_el|local", next["tournament_id"]);
        Assert.Equal(0, next["total_mileage"]);

        const string Claim =
            "profile_get_farming_tournament_reward() { rewards { currencies { count } } profile { tournament_positions { index } } }";
        Assert.Equal(
            """{"rewards":[{"currencies":[{"count":20},{"count":500}]}],"profile":{"tournament_positions":[{"index":1}]}}""",
            player.Ask(Claim).ToString(0));
        Assert.Equal("""{"rewards":[],"profile":{"tournament_positions":[]}}""", player.Ask(Claim).ToString(0));
    }

    [Fact]
    public void The_best_run_keeps_its_recording_when_it_was_driven_on_this_weeks_track()
    {
        using var cloud = new TestCloud();
        var player = cloud.NewPlayer();
        player.WinStars(3);
        var seed = (long)player.Ask(Farming).SelectToken("$..complete_time")!;
        player.DriveEndless(300_00, Replay(seed));
        player.DriveEndless(400_00, Replay(seed - 1));
        const string Tournament = $"tournament_id:'{TestPlayer.Tournament}'";
        Assert.Equal("", player.Ask($"profile_get_farming_tournament_player({Tournament}, user_id:'{player.Id}') {{ replay_url }}")["replay_url"]);
        player.DriveEndless(500_00, Replay(seed));

        var board = player.Ask($"profile_get_weekly_farming_tournament_players({Tournament}) {{ UserID mileage }}");
        Assert.Equal(board.Select(entry => (int)entry["mileage"]!).OrderDescending(), board.Select(entry => (int)entry["mileage"]!));
        Assert.Equal(500_00, board.Single(entry => (string?)entry["UserID"] == player.Id)["mileage"]);
        var recorded = board.Select(entry => player.Ask(
            $"profile_get_farming_tournament_player({Tournament}, user_id:'{entry["UserID"]}') {{ mileage replay_url }}"));
        var replays = recorded.Where(entry => (string?)entry["replay_url"] != "").ToList();
        Assert.Equal([500_00], replays.Select(entry => (int)entry["mileage"]!));
        Assert.All(replays, entry => Assert.Equal(Replay(seed), cloud.Get((string)entry["replay_url"]!)));
    }

    [Fact]
    public void Tasks_lead_along_the_road_of_medals()
    {
        using var cloud = new TestCloud();
        var player = cloud.NewPlayer();
        player.WinStars(15);
        var tasks = player.Ask(Tasks)["agendas_config"]!;
        Assert.Equal(4, tasks["active_slots"]!.Distinct().Count());
        var (first, second) = ((string)tasks["active_slots"]![0]!, (string)tasks["active_slots"]![1]!);

        Assert.Equal(0, Claim(first));
        player.Ask($"profile_unlock_agenda_slot(slot_id:'{first}') {{ ID }}");
        Assert.Equal(1, Claim(first));
        Assert.Equal(0, Claim(first));

        // The next day its slot holds another task, but its medals still count.
        cloud.Now = cloud.Now.AddDays(1);
        tasks = player.Ask(Tasks)["agendas_config"]!;
        Assert.DoesNotContain(first, tasks["active_slots"]!.Values<string>());
        Assert.Contains(second, tasks["active_slots"]!.Values<string>());
        Assert.Equal([first], tasks["opened_slots"]!.Values<string>());
        Assert.All(tasks["complete_time"]!, time => Assert.True((long)time > cloud.Now.ToUnixTimeSeconds()));

        Assert.Equal(0, ClaimGift(20));
        Assert.Equal(1, ClaimGift(10));
        player.Ask($"profile_unlock_agenda_slot(slot_id:'{second}') {{ ID }}");
        Assert.Equal(1, Claim(second));
        Assert.Equal(1, ClaimGift(20));
        tasks = player.Ask(Tasks)["agendas_config"]!;
        Assert.Equal("road_2", tasks["rewards_road"]);
        Assert.Equal(4, tasks["active_slots"]!.Count());
        Assert.Empty(tasks["opened_slots"]!);
        Assert.Empty(tasks["opened_rewards"]!);

        int Claim(string slot) => player.Rewards($"profile_get_agenda_slot_reward(slot_id:'{slot}')").Count();
        int ClaimGift(int medals) => player.Rewards($"profile_get_agenda_road_reward(medals:{medals})").Count();
    }

    static string Replay(long seed)
    {
        using var packed = new MemoryStream();
        using (var zip = new GZipStream(packed, CompressionLevel.Fastest))
            zip.Write(Encoding.UTF8.GetBytes($$"""{"Rover":[],"Seed":{{seed}},"Stream":""}"""));
        return Convert.ToBase64String(packed.ToArray());
    }
}
