using System.Net;
using Microsoft.Data.Sqlite;
using Newtonsoft.Json.Linq;

namespace Dunetrekka.LocalCloud.Tests;

public class SafetyTests
{
    const string Win = "profile_ad_get_double_currencies(currencies:[{ID:'coins', count:10}]) { profile { wallet { ID count } } }";

    [Fact]
    public void A_request_that_comes_again_is_answered_as_before_and_changes_nothing()
    {
        using var cloud = new TestCloud();
        var player = cloud.NewPlayer();
        cloud.Cloud.Faults.Add(Fault.LostReply, "profile_ad_get_double_currencies");
        Assert.Throws<HttpRequestException>(() => player.Ask(Win, "request 1"));
        cloud.KillAndRestart();
        var answer = player.Ask(Win, "request 1");
        Assert.Equal(110, (int)answer.SelectToken("profile.wallet[0].count")!);
        Assert.Equal(110, player.Balance("coins"));
        player.Ask(Win, "request 2");
        Assert.Equal(120, player.Balance("coins"));
    }

    [Fact]
    public void Nothing_answered_is_lost_when_the_process_is_killed_again_and_again()
    {
        using var cloud = new TestCloud();
        var player = cloud.NewPlayer();
        for (var i = 1; i <= 20; i++)
        {
            player.Ask(Win);
            player.Ask($"profile_add_tutorial_step(step:{i}) {{ tutorial_steps }}");
            if (i % 4 == 0) cloud.KillAndRestart();
        }
        Assert.Equal(300, player.Balance("coins"));
        Assert.Equal(20, player.Ask("profile_add_tutorial_step(step:1) { tutorial_steps }")["tutorial_steps"]!.Count());
    }

    [Fact]
    public void An_operation_that_fails_half_way_leaves_no_trace()
    {
        // Only when the price is paid does it turn out that there is no such part.
        var broken = JToken.Parse("[{reward:'c_none 1',price:'r_coins 10'}]");
        using var cloud = new TestCloud(files => files["server/deals"]!["deal_1"] = broken);
        var player = cloud.NewPlayer();
        const string Deals = "profile_get_daily_deals_config() { daily_deals_config { active_slots } }";
        player.Ask(Deals);
        Assert.Throws<InvalidOperationException>(() => player.Rewards("profile_get_daily_deals_reward(deal_id:'deal_1')"));
        Assert.NotEmpty(cloud.Cloud.SignReceipt("{}"));
        Assert.Equal(100, player.Balance("coins"));
        Assert.Equal("deal_1", player.Ask(Deals).SelectToken("$..active_slots[0]"));
    }

    [Fact]
    public void Profiles_that_cannot_be_read_are_kept_aside()
    {
        using var cloud = new TestCloud();
        cloud.NewPlayer();
        cloud.Restart(() => File.WriteAllText(cloud.Profiles, "Something else that somebody wants to keep."));
        Assert.Equal("Something else that somebody wants to keep.", File.ReadAllText(cloud.Profiles + ".damaged1"));
        Assert.Equal((ProfilesState.Lost, 100), (cloud.Cloud.ProfilesState, cloud.NewPlayer().Balance("coins")));
    }

    [Fact]
    public void Damage_is_still_known_when_the_disk_lets_the_copy_in_only_later()
    {
        using var cloud = new TestCloud();
        cloud.NewPlayer();
        cloud.Cloud.CopyProfiles();
        cloud.Restart(() =>
        {
            File.WriteAllText(cloud.Profiles, "Damaged");
            var obstacle = cloud.Profiles + "-wal";
            Assert.Throws<ProfilesOutOfReachException>(() =>
                new Cloud(new(cloud.Content, cloud.Profiles, cloud, new(1), _ => Directory.CreateDirectory(obstacle))));
            Directory.Delete(obstacle);
        });
        Assert.Equal((ProfilesState.Restored, "Damaged"), (cloud.Cloud.ProfilesState, File.ReadAllText(cloud.Profiles + ".damaged1")));
    }

    [Theory]
    [InlineData("UPDATE entries SET value = substr(value, 1, 200) WHERE kind = 'player'")]
    [InlineData("UPDATE entries SET value = '{}' WHERE kind = 'player'")]
    [InlineData("DELETE FROM entries WHERE kind = 'player'")]
    [InlineData("DELETE FROM entries")]
    [InlineData("UPDATE entries SET value = replace(value, '120', '12') WHERE kind = 'player'")]
    [InlineData("UPDATE entries SET name = name || 'x' WHERE kind = 'identity'")]
    [InlineData("ALTER TABLE replies RENAME reply TO replx")]
    public void Damaged_players_come_back_from_the_last_sound_copy(string damage)
    {
        using var cloud = new TestCloud();
        var player = cloud.NewPlayer();
        player.Ask(Win);
        cloud.Cloud.CopyProfiles();
        player.Ask(Win);
        Change(cloud.Profiles, damage);
        cloud.Cloud.CopyProfiles();

        cloud.Restart(() => { });
        Assert.Equal((ProfilesState.Restored, 110), (cloud.Cloud.ProfilesState, player.Balance("coins")));
        Assert.True(File.Exists(cloud.Profiles + ".damaged1"));
        cloud.Restart(() => { });
        Assert.Equal(ProfilesState.Sound, cloud.Cloud.ProfilesState);
    }

    [Fact]
    public void Players_from_before_the_checksums_are_kept()
    {
        using var cloud = new TestCloud();
        var player = cloud.NewPlayer();
        player.Ask(Win);
        cloud.Restart(() => Change(cloud.Profiles, "ALTER TABLE entries DROP checksum; PRAGMA user_version = 1"));
        Assert.Equal((ProfilesState.Sound, 110), (cloud.Cloud.ProfilesState, player.Balance("coins")));
    }

    [Fact]
    public void What_a_later_version_wrote_is_left_untouched()
    {
        using var cloud = new TestCloud();
        cloud.NewPlayer();
        byte[] written = [];
        cloud.Restart(() =>
        {
            Change(cloud.Profiles, "PRAGMA user_version = 99");
            written = File.ReadAllBytes(cloud.Profiles);
        });
        cloud.NewPlayer();
        Assert.Equal(ProfilesState.TooNew, cloud.Cloud.ProfilesState);
        cloud.Restart(() => Assert.Equal(written, File.ReadAllBytes(cloud.Profiles)));
    }

    [Fact]
    public void A_player_can_go_on_without_what_is_no_more()
    {
        using var cloud = new TestCloud();
        var player = cloud.NewPlayer();
        player.WinStars(6);
        Assert.Single(player.Rewards("profile_get_starroad_reward(stars:5)"));
        cloud.Restart(() =>
        {
            foreach (var file in Directory.GetFiles(cloud.Content, "*.json", SearchOption.AllDirectories))
                File.WriteAllText(file, File.ReadAllText(file).Replace("wheel_basic", "wheel_new").Replace("part_pack_free", "part_pack_new"));
        });
        player.LogIn();
        var deals = player.Ask("profile_get_daily_deals_config() { daily_deals_config { active_slots } }");
        Assert.Equal(3, deals.SelectToken("$..active_slots")!.Count());
    }

    [Fact]
    public void Nobody_speaks_for_another_player()
    {
        using var cloud = new TestCloud();
        var (player, other) = (cloud.NewPlayer(), cloud.NewPlayer());
        player.Id = other.Id;
        Assert.Contains("UnauthorizedException", Assert.Throws<InvalidOperationException>(() => player.Balance("coins")).Message);
    }

    [Fact]
    public void Faults_strike_the_request_they_are_meant_for()
    {
        using var cloud = new TestCloud();
        var player = cloud.NewPlayer();
        var faults = cloud.Cloud.Faults;
        faults.Add(Fault.LostRequest, "profile_ad_get_double_currencies");
        faults.Add(Fault.RefusedTime, "profile_ad_get_double_currencies");
        Assert.Equal(100, player.Balance("coins"));
        Assert.Throws<HttpRequestException>(() => player.Ask(Win));
        Assert.Contains("Signature expired", Assert.Throws<InvalidOperationException>(() => player.Ask(Win)).Message);
        Assert.Equal(100, player.Balance("coins"));
        faults.Outage = true;
        Assert.Throws<HttpRequestException>(() => player.Balance("coins"));
        faults.Outage = false;
        faults.Add(Fault.Http(HttpStatusCode.Forbidden), "v14-prod");
        Assert.Throws<HttpRequestException>(() => cloud.Get("https://bucket.localhost/config/v14-prod.json"));
        Assert.NotEmpty(cloud.Get("https://bucket.localhost/config/v14-prod.json"));
    }

    static void Change(string file, string statement)
    {
        using var connection = new SqliteConnection($"Data Source={file};Pooling=False");
        connection.Open();
        using var command = new SqliteCommand(statement, connection);
        command.ExecuteNonQuery();
    }
}
