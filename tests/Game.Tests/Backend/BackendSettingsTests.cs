using System.Net;

namespace Dunetrekka.Game.Tests.Backend;

public class BackendSettingsTests
{
    [Fact]
    public void The_route_is_downloaded_once_until_it_is_dropped()
    {
        using var run = new TestRun();
        Assert.Equal("", run.Host.ResultOf(GraphQL.GetConfig()));

        var services = new FakeServices();
        for (var i = 0; i < 2; i++) Assert.Contains("appsyncHost", run.Host.ResultOf(GraphQL.GetConfig()));
        Assert.Equal(1, services.CountOf(FakeServices.Config));
        Assert.Equal(("local-1", "/graphql"), (BackendSettings.AppsyncRegion, BackendSettings.AppsyncUri));
        Assert.Equal("local-1", BackendSettings.CognitoIdentityPoolRegion);
        Assert.Equal("v14-prod", BackendSettings.AppSyncIdForAnalytics);

        BackendSettings.DropBackendSettings();
        Assert.False(BackendSettings.IsReady);
        Assert.Equal("NullAppSyncId", BackendSettings.AppSyncIdForAnalytics);
    }

    public static TheoryData<string, HttpStatusCode, string> Faults => new()
    {
        { "", HttpStatusCode.Forbidden, "ConfigNotFound" },
        { "", HttpStatusCode.NotFound, "NetworkError" },
        { """{"appsyncHost":"a.b.c.d.e"}""", HttpStatusCode.OK, "Route config format error" },
        { """{"appsyncHost":"a.b.c.d.e","cognitoIdentityPoolId":"a:b:c"}""", HttpStatusCode.OK, "cognitoIdentityPoolId format error" },
        { """{"appsyncHost":"a.b.c.d","cognitoIdentityPoolId":"a:b"}""", HttpStatusCode.OK, "appsyncHost format error" },
    };

    [Theory]
    [MemberData(nameof(Faults))]
    public void A_faulty_route_tells_what_is_wrong(string reply, HttpStatusCode status, string message)
    {
        using var run = new TestRun();
        new FakeServices().Set(FakeServices.Config, reply, status);
        var error = Assert.ThrowsAny<Exception>(() => run.Host.ResultOf(GraphQL.GetConfig()));
        Assert.Equal(message, error.Message);
    }

    [Fact]
    public void An_address_without_a_name_takes_the_environment_from_the_host()
    {
        using var run = new TestRun();
        BackendSettings.InitConfigUrl("https://storage.test/");
        Assert.Equal("", BackendSettings.AppSyncIdForAnalytics);
        BackendSettings.InitAppSync("local-1:pool", "p.q.r.s.t", "{}", "/graphql");
        Assert.Equal(("p", "r"), (BackendSettings.AppSyncIdForAnalytics, BackendSettings.AppsyncRegion));
    }
}
