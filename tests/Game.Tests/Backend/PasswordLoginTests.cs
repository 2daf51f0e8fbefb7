using System.Net;
using Newtonsoft.Json.Linq;

namespace Dunetrekka.Game.Tests.Backend;

public class PasswordLoginTests
{
    const string Salt = "a5f0c9e7b1d2468ace02468bdf13579f";

    [Fact]
    public void The_verifier_agrees_with_the_published_client()
    {
        // Computed by pycognito for these two secret numbers.
        const string A = "1234567890abcdef", B = "fedcba0987654321";
        var verifier = new PasswordVerifier(
            "TestPool1", "alice", "Correct#Horse1", "3a5f0c9e7b1d2468ace02468bdf13579", PasswordVerifier.Number(Eightfold(B)));
        var publicA = System.Numerics.BigInteger.ModPow(2, PasswordVerifier.Number(Eightfold(A)), PasswordVerifier.N);
        var secretBlock = Enumerable.Range(0, 64).Select(i => (byte)i).ToArray();
        var signature = verifier.Signature(publicA, secretBlock, "Wed Sep 2 5:04:09 UTC 2026");
        Assert.Equal("l7zdjXXrkROEItWvhVV6KN4ZOa/6Mj3CgW1WyYRj2M4=", signature);

        static string Eightfold(string digits) => string.Concat(Enumerable.Repeat(digits, 8));
    }

    [Fact]
    public void Who_knows_the_password_gets_the_credentials_of_the_account()
    {
        using var run = new TestRun();
        var services = Start("right");
        var credentials = run.Host.ResultOf(Credential.GetCredentialsTask());

        Assert.True(credentials.Authenticated);
        Assert.Equal(
            $$$"""{"IdentityId":"{{{FakeServices.Identity}}}","Logins":{"user-pool.backend.localhost/us-east-1_Pool":"id token"}}""",
            services.Asked[^1].Body);
        Assert.Equal(FakeServices.Identity, App.Preferences.GetText("local-1:pool_us-east-1_Pool"));
    }

    [Fact]
    public void A_wrong_password_is_forgotten_and_the_player_goes_on_as_a_guest()
    {
        using var run = new TestRun();
        Start("wrong");
        Assert.Throws<BackendDesyncException>(() => run.Host.ResultOf(Credential.GetCredentialsTask()));
        Assert.Equal(["Clear user auth data. ForgetAuthenticatedUser"], run.TakeErrors());
        Assert.False(App.Preferences.Has("Password"));
        Assert.False(run.Host.ResultOf(Credential.GetCredentialsTask()).Authenticated);
    }

    [Fact]
    public void Taking_the_login_away_turns_the_account_into_a_guest_and_back()
    {
        using var run = new TestRun();
        Start("right");
        run.Host.ResultOf(Credential.GetCredentialsTask());
        App.Preferences.Delete("Login");
        Assert.False(run.Host.ResultOf(Credential.GetCredentialsTask()).Authenticated);
        App.Preferences.Set("Login", "ann");
        Assert.True(run.Host.ResultOf(Credential.GetCredentialsTask()).Authenticated);
    }

    [Fact]
    public void The_password_is_nowhere_in_clear_once_it_was_used()
    {
        using var run = new TestRun();
        var lines = new List<string>();
        App.Log.Written += (_, text) => lines.Add(text);
        Start("right");
        run.Host.ResultOf(Credential.GetCredentialsTask());
        Assert.StartsWith("sealed:", App.Preferences.GetText("Password"));
        Assert.DoesNotContain(Directory.GetFiles(run.DataFolder, "*.json"), file => File.ReadAllText(file).Contains("right"));
        Assert.DoesNotContain(lines, line => line.Contains("right") || line.Contains("id token"));
        Assert.Contains(lines, line => line.Contains("\"SECRET_HASH\":\"***\""));
    }

    [Fact]
    public void A_server_that_would_know_the_secret_beforehand_is_refused()
    {
        using var run = new TestRun();
        var login = new SRP("ann", "right", "us-east-1_Pool", "client", "");
        var error = Assert.ThrowsAny<Exception>(() => login.process_challenge("user-1", Salt, PasswordVerifier.N.ToString("x"), "AAAA"));
        Assert.Equal("SRP: Safety check for B failed", error.Message);
    }

    /// <summary>A pool in which ann's password is "right", and a player who tries another or the same.</summary>
    static FakeServices Start(string password)
    {
        BackendSettings.InitModeratorCognitoUserPool("us-east-1_Pool", "client", "client secret", "Login", "Password");
        App.Preferences.Set("Login", "ann");
        App.Preferences.Set("Password", password);

        var services = new FakeServices();
        var pool = new PasswordVerifier("Pool", "user-1", "right", Salt, 123456789);
        var secretBlock = new byte[] { 1, 2, 3, 4 };
        var publicA = "";
        services.On("InitiateAuth", body =>
        {
            publicA = (string)JObject.Parse(body)["AuthParameters"]!["SRP_A"]!;
            return FakeServices.Reply(
                $$$"""
                {"ChallengeName":"PASSWORD_VERIFIER","ChallengeParameters":{"SALT":"{{{Salt}}}","SRP_B":"{{{pool.B:x}}}",
                "USER_ID_FOR_SRP":"user-1","SECRET_BLOCK":"{{{Convert.ToBase64String(secretBlock)}}}"}}
                """);
        });
        services.On("RespondToAuthChallenge", body =>
        {
            var answer = JObject.Parse(body)["ChallengeResponses"]!;
            var time = (string)answer["TIMESTAMP"]!;
            Assert.Equal("Mon Jan 5 12:00:00 UTC 2026", time);
            var signature = pool.Signature(PasswordVerifier.Number(publicA), secretBlock, time);
            return (string)answer["PASSWORD_CLAIM_SIGNATURE"]! == signature
                ? FakeServices.Reply("""{"AuthenticationResult":{"IdToken":"id token"}}""")
                : FakeServices.Reply("""{"__type":"NotAuthorizedException","message":"Incorrect password."}""", HttpStatusCode.BadRequest);
        });
        return services;
    }
}
