using System.Net;

namespace Dunetrekka.Game.Tests.Backend;

public class CredentialTests
{
    [Fact]
    public void Requests_that_start_together_share_one_new_identity()
    {
        using var run = new TestRun();
        var services = new FakeServices();
        var fetches = Enumerable.Range(0, 7).Select(_ => Credential.GetCredentialsTask()).ToArray();
        var credentials = run.Host.ResultOf(Task.WhenAll(fetches));

        Assert.All(credentials, one => Assert.Same(credentials[0], one));
        Assert.Equal(
            [
                (FakeServices.Config, ""),
                (FakeServices.GetId, """{"IdentityPoolId":"local-1:pool"}"""),
                (FakeServices.GetCredentials, $$"""{"IdentityId":"{{FakeServices.Identity}}"}"""),
            ], services.Asked);
        Assert.Equal(FakeServices.Identity, App.Preferences.GetText("local-1:pool"));
    }

    [Fact]
    public void A_failed_fetch_lets_the_next_one_try()
    {
        using var run = new TestRun();
        var services = new FakeServices();
        services.On(FakeServices.GetId, _ => services.CountOf(FakeServices.GetId) == 1
            ? throw new HttpRequestException("No route")
            : FakeServices.Reply($$"""{"IdentityId":"{{FakeServices.Identity}}"}"""));
        var (first, second) = (Credential.GetCredentialsTask(), Credential.GetCredentialsTask());
        Assert.Equal("token", run.Host.ResultOf(second).Token);
        Assert.IsType<BackendNetworkErrorException>(first.Exception!.InnerException);
    }

    [Fact]
    public void Credentials_are_good_until_the_second_in_which_they_end()
    {
        using var run = new TestRun();
        var services = new FakeServices();
        var end = App.Time.UtcNow.AddSeconds(10);
        services.Set(FakeServices.GetCredentials, FakeServices.CredentialsUntil(end));
        run.Host.ResultOf(Credential.GetCredentialsTask());

        run.Host.Wind(end - App.Time.UtcNow - TimeSpan.FromSeconds(0.1));
        run.Host.Step();
        run.Host.ResultOf(Credential.GetCredentialsTask());
        Assert.Equal(1, services.CountOf(FakeServices.GetCredentials));

        run.Host.Wind(end - App.Time.UtcNow);
        run.Host.Step();
        run.Host.ResultOf(Credential.GetCredentialsTask());
        Assert.Equal((1, 2), (services.CountOf(FakeServices.GetId), services.CountOf(FakeServices.GetCredentials)));
    }

    [Fact]
    public void An_identity_that_is_gone_is_forgotten_and_the_game_starts_over_with_a_new_one()
    {
        using var run = new TestRun();
        var services = new FakeServices();
        App.Preferences.Set("local-1:pool", "local-1:gone");
        services.Set(FakeServices.GetCredentials, """{"__type":"ResourceNotFoundException","message":"Gone"}""", HttpStatusCode.BadRequest);
        var error = Assert.Throws<BackendDesyncException>(() => run.Host.ResultOf(Credential.GetCredentialsTask()));
        Assert.Equal("Cognito user has been deleted. Clear user identifier.", error.Message);
        Assert.Equal(["Clear user auth data. ForgetUnauthenticatedUser"], run.TakeErrors());

        services.Set(FakeServices.GetCredentials, FakeServices.CredentialsUntil(App.Time.UtcNow.AddHours(1)));
        run.Host.ResultOf(Credential.GetCredentialsTask());
        Assert.Equal(FakeServices.Identity, App.Preferences.GetText("local-1:pool"));
    }

    public static TheoryData<string, string> Refusals => new()
    {
        { """{"__type":"TooManyRequestsException","message":"Slow down"}""", "CognitoTooManyRequestsException: Slow down" },
        { """{"__type":"x#LimitExceededException","message":"No"}""", """Exception: {"__type":"x#LimitExceededException","message":"No"}""" },
        { """{"__type":"TooManyRequestsException","message":""}""", """Exception: {"__type":"TooManyRequestsException","message":""}""" },
        { "Bad gateway", "Exception: Bad gateway" },
        {
            $$"""{"__type":"NotAuthorizedException","message":"Access to identity '{{FakeServices.Identity}}' is forbidden."}""",
            "CognitoNotAuthorizedException: Access to identity 'local-1:***' is forbidden."
        },
    };

    [Theory]
    [MemberData(nameof(Refusals))]
    public void Refusals_keep_their_kind_and_their_words(string reply, string expected)
    {
        using var run = new TestRun();
        new FakeServices().Set(FakeServices.GetId, reply, HttpStatusCode.BadRequest);
        var error = Assert.ThrowsAny<Exception>(() => run.Host.ResultOf(Credential.GetCredentialsTask()));
        Assert.Equal(expected, $"{error.GetType().Name}: {error.Message}");
    }

    [Fact]
    public void Credentials_without_a_token_are_none()
    {
        using var run = new TestRun();
        new FakeServices().Set(FakeServices.GetCredentials, FakeServices.CredentialsUntil(App.Time.UtcNow.AddHours(1), token: ""));
        for (var i = 0; i < 2; i++)
        {
            var error = Assert.ThrowsAny<Exception>(() => run.Host.ResultOf(Credential.GetCredentialsTask()));
            Assert.Equal("ImmutableCredentials initialize failed", error.Message);
        }
    }
}
