using System.Net;

namespace Dunetrekka.Game.Tests.Backend;

public class RequestLoopTests
{
    const string NoRoute = "(message: Network error (No route))";

    /// <summary>What the endpoint answers, in which seconds it is asked and what the player is told, and how it ends.</summary>
    public static TheoryData<string, string, string> Courses => new()
    {
        { "fine", "0", "filled" },
        { "no errors", "0", "filled" },
        { "lost, lost, lost, lost, lost, fine", $"0 1 2 3 {NoRoute} 4 {NoRoute} 5", "filled" },
        { "silence, fine", "0 31", "filled" },
        { "late, early, fine", "0 1 2", "filled" },
        { "late, late, late", "0 1 2", "BackendRetryHttpRequestException: Incorrect Timezone or Time on device " },
        { "forged, lost, late, fine", "0 0 1 2", "filled" },
        { "forged, late, forged", "0 0 1", "BackendInvalidSignatureExceptionTime: BackendInvalidSignatureExceptionTime" },
        { "Unauthorized", "0", "BackendConditionalCheckFailedException: ConditionalCheckFailedException" },
        { "two errors", "0", "Exception: GraphQL error: First\nSecond\n" },
        { "teapot", "0", "Exception: Error: {\"tea\":1}\n ||| {\"query\": \"query { a }\"}" },
        { "prose", "0", "JsonReaderException: Unexpected character encountered while parsing value: B. Path '', line 0, position 0." },
    };

    [Theory]
    [MemberData(nameof(Courses))]
    public void A_request_goes_on_until_trying_again_is_no_use(string replies, string course, string end)
    {
        using var run = new TestRun();
        var start = App.Time.RealNow;
        var script = new Queue<string>(replies.Split(", "));
        var seen = new List<string>();
        var services = new FakeServices();
        services.On(FakeServices.Endpoint, async (_, _) =>
        {
            seen.Add($"{Math.Floor(App.Time.RealNow - start)}");
            return await Reply(script.Dequeue());
        });

        var request = GraphQL.Request("query { a }", Reports.To(report => seen.Add($"({report})")), new Answer());
        Assert.True(run.Host.StepUntil(() => request.IsCompleted, 60));

        Assert.Equal(end, request.Exception?.InnerException is { } error ? $"{error.GetType().Name}: {error.Message}" : "filled");
        Assert.Equal(course, string.Join(' ', seen));
        Assert.Empty(script);
        if (replies == "two errors") Assert.StartsWith("GraphQL error: {", Assert.Single(run.TakeErrors()));
    }

    [Fact]
    public void A_withdrawn_route_asks_for_an_update_and_a_lost_one_for_patience()
    {
        using var run = new TestRun();
        var seen = new List<string>();
        var services = new FakeServices();
        services.On(FakeServices.Config, _ => services.CountOf(FakeServices.Config) switch
        {
            1 => FakeServices.Reply("", HttpStatusCode.Forbidden),
            < 6 => throw new HttpRequestException("No route"),
            _ => FakeServices.Reply("""{"appsyncHost":"a.b.c.d.test","cognitoIdentityPoolId":"local-1:pool"}"""),
        });
        run.Host.ResultOf(GraphQL.Request("query { a }", Reports.To(seen.Add), new Answer()));
        Assert.Equal(["update: You need to update the game", "message: Network error"], seen);
    }

    [Fact]
    public void A_blinking_icon_comes_first_and_then_a_dialog_that_holds_the_next_attempt()
    {
        using var run = new TestRun();
        var services = new FakeServices();
        services.On(FakeServices.Endpoint, _ => throw new HttpRequestException("No route"));
        var dialog = new TaskCompletionSource();
        _ = GraphQL.Request("query { a }", new(null!, _ => dialog.Task, null!, null!, null!), new Answer());
        run.Host.StepSeconds(0.5);
        Assert.True(App.Scenes.FindAll<UIConnectionProblemController>().Single().Object.ActiveInTree);
        run.Host.StepSeconds(20);
        Assert.Equal(4, services.CountOf(FakeServices.Endpoint));
        dialog.SetResult();
        run.Host.StepSeconds(0.1);
        Assert.Equal(5, services.CountOf(FakeServices.Endpoint));
    }

    [Fact]
    public void The_time_out_can_be_tried_out()
    {
        using var run = new TestRun();
        var services = new FakeServices();
        GraphQL.CheckTimeout = true;
        var request = GraphQL.Request("query { a }", Reports.None, new Answer());
        run.Host.StepSeconds(29);
        GraphQL.CheckTimeout = false;
        Assert.Equal(0, services.CountOf(FakeServices.Endpoint));
        run.Host.StepSeconds(3);
        Assert.True(request.IsCompletedSuccessfully);
    }

    [Fact]
    public void Texts_go_out_on_one_line_and_their_values_arrive_as_they_are()
    {
        using var run = new TestRun();
        var services = new FakeServices();
        run.Host.ResultOf(GraphQL.Request("mutation {\r\n  a(name:`A \\u0020\\\"B\\\\`)\r\n}", Reports.None, new Answer()));
        Assert.Equal("""{"query": "mutation { a(name:\"A \\u0020\\\"B\\\\\") }"}""", services.Asked[^1].Body);
    }

    [Fact]
    public void The_log_holds_nothing_that_lets_a_reader_act_as_the_player()
    {
        using var run = new TestRun();
        var lines = new List<string>();
        App.Log.Written += (_, text) => lines.Add(text);
        var services = new FakeServices();
        services.Set(FakeServices.Endpoint, """{"data":{"Profile":{"nickname":"Ann","social_id":"hidden 1"}}}""");
        const string Text = """
            mutation {
              a(Device:`hidden 2`, social_id: `hidden 3`, receipt_json:"{\"orderId\":\"hidden 4\"}", receipt_signature:`hidden 5`,
                data: "hidden 6", coins:7)
            }
            """;
        run.Host.ResultOf(GraphQL.Request(Text, Reports.None, new Answer()));

        Assert.Contains("hidden 4", services.Asked[^1].Body);
        Assert.Contains(lines, line => line.StartsWith(">>> Request: ") && line.Contains("coins:7"));
        Assert.Contains(lines, line => line.StartsWith("<<< Response populate: ") && line.Contains("Ann"));
        Assert.DoesNotContain(lines, line => line.Contains("hidden") || line.Contains(FakeServices.Identity) || line.Contains("secret"));
    }

    static async Task<HttpResponseMessage> Reply(string kind)
    {
        switch (kind)
        {
            case "lost": throw new HttpRequestException("No route");
            case "silence": await Task.Delay(TimeSpan.FromDays(1), App.Time.Real); break;
        }
        return kind switch
        {
            "no errors" => FakeServices.Reply("""{"data":{},"errors":[]}"""),
            "late" => Error("InvalidSignatureException", "Signature expired: 20260105T120000Z is now earlier than 20260105T130000Z"),
            "early" => Error("BadRequestException", "Signature not yet current: 20260105T120000Z is still later than 20260105T110000Z"),
            "forged" => Error("InvalidSignatureException", "The request signature we calculated does not match"),
            "Unauthorized" => Error("Unauthorized", "Not for you"),
            "two errors" => FakeServices.Reply("""
                {"errors":[{"errorType":"A","message":"First"},{"path":["x",0],"data":{"ID":1},"errorInfo":null,
                "locations":[{"line":1,"column":2,"sourceName":null}],"message":"Second"}]}
                """),
            "teapot" => FakeServices.Reply("""{"tea":1}""", (HttpStatusCode)418),
            "prose" => FakeServices.Reply("Bad gateway", HttpStatusCode.BadGateway),
            _ => FakeServices.Reply("""{"data":{}}"""),
        };
    }

    static HttpResponseMessage Error(string type, string message) =>
        FakeServices.Reply($$"""{"data":null,"errors":[{"path":["a"],"errorType":"{{type}}","message":"{{message}}"}]}""");
}
