using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Dunetrekka.Game.Tests.Backend;

public class FillingTests
{
    static Answer Known => new()
    {
        Profile = new()
        {
            nickname = "Ann", coins = 5, friend = new() { nickname = "Bob" },
            steps = [1, 2, 3], wallet = { ["coins"] = 5 }, texts = { ["old"] = "text" },
        },
    };

    static Answer Fill(string reply, out IReadOnlyList<string> errors, bool mustBeWhole = false)
    {
        using var run = new TestRun();
        new FakeServices().Set(FakeServices.Endpoint, reply);
        var target = Known;
        try { Assert.Same(target, run.Host.ResultOf(GraphQL.Request("query { a }", Reports.None, target, mustBeWhole))); }
        finally { errors = run.TakeErrors(); }
        return target;
    }

    [Fact]
    public void An_answer_changes_only_what_it_mentions()
    {
        const string Reply =
            """{"data":{"profile":{"coins":7,"nickname":null,"Steps":[8,9],"texts":{"new":"text"},"friend":{"coins":1},"unknown":1}}}""";
        var player = Fill(Reply, out _).Profile!;
        Assert.Equal((7, "Ann"), (player.coins, player.nickname));
        Assert.Equal([8, 9], player.steps);
        Assert.Equal(["new"], player.texts.Keys);
        Assert.Equal(5, player.wallet["coins"]);
        Assert.Equal((1, "Bob"), (player.friend!.coins, player.friend.nickname));
    }

    [Fact]
    public void What_was_parsed_before_fills_a_record_with_the_given_settings()
    {
        var (plain, careful) = (Known, Known);
        var value = JToken.Parse("""{"coins":7,"nickname":null}""");

        value.Populate(plain.Profile!);
        value.Populate(careful.Profile!, new() { NullValueHandling = NullValueHandling.Ignore });

        Assert.Equal((7, null, "Ann"), (plain.Profile!.coins, (string?)plain.Profile.nickname, careful.Profile!.nickname));
    }

    [Fact]
    public void Counts_that_are_null_are_none()
    {
        var wallet = Fill("""{"data":{"Profile":{"wallet":{"crystals":3,"keycards":null}}}}""", out _).Profile!.wallet;
        Assert.Equal(new() { ["crystals"] = 3, ["keycards"] = 0 }, wallet);
    }

    [Fact]
    public void An_answer_that_cannot_be_read_to_its_end_fails_only_those_who_need_all_of_it()
    {
        const string Broken = """{"data":{"Profile":{"coins":7,"steps":"none"}}}""";
        Assert.Equal(7, Fill(Broken, out var errors).Profile!.coins);
        Assert.StartsWith("PopulateObjectError: ", Assert.Single(errors));
        Assert.ThrowsAny<Newtonsoft.Json.JsonException>(() => Fill(Broken, out errors, mustBeWhole: true));
    }
}
