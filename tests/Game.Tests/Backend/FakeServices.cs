using System.Net;

namespace Dunetrekka.Game.Tests.Backend;

/// <summary>Plays the online services. They are friendly until a test puts answers of its own in the place of theirs.</summary>
sealed class FakeServices
{
    public const string Config = "config", GetId = "GetId", GetCredentials = "GetCredentialsForIdentity", Endpoint = "graphql";
    public const string Identity = "local-1:01234567-89ab-cdef-0123-456789abcdef";

    readonly Dictionary<string, Func<HttpRequestMessage, string, Task<HttpResponseMessage>>> answers = [];

    public FakeServices()
    {
        Web.AnswerWith(Answer);
        NTP.Exchange = _ => Task.FromResult<byte[]>([0x1C, 2, .. new byte[38], 0xED, 0, 0, 0, 0, 0, 0, 0]);
        BackendSettings.InitConfigUrl("https://storage.test/config/v14-prod.json");
        Set(Config, """{"appsyncHost":"api.graph.local-1.backend.test","cognitoIdentityPoolId":"local-1:pool"}""");
        Set(GetId, $$"""{"IdentityId":"{{Identity}}"}""");
        On(GetCredentials, _ => Reply(CredentialsUntil(SigningDateTime.Get().AddHours(1))));
        Set(Endpoint, """{"data":{}}""");
    }

    /// <summary>What was asked of whom, in order.</summary>
    public List<(string Service, string Body)> Asked { get; } = [];

    public static HttpResponseMessage Reply(string text, HttpStatusCode status = HttpStatusCode.OK) =>
        new(status) { Content = new StringContent(text) };

    public static string CredentialsUntil(DateTime end, string token = "token") =>
        $$$"""
        {"IdentityId":"{{{Identity}}}","Credentials":{"AccessKeyId":"AKID","SecretKey":"secret","SessionToken":"{{{token}}}",
        "Expiration":{{{(long)(end - DateTime.UnixEpoch).TotalSeconds}}}}}
        """;

    public void Set(string service, string text, HttpStatusCode status = HttpStatusCode.OK) =>
        On(service, _ => Reply(text, status));

    /// <param name="answer">Makes the reply from the body of the request.</param>
    public void On(string service, Func<string, HttpResponseMessage> answer) => On(service, (_, body) => Task.FromResult(answer(body)));

    public void On(string service, Func<HttpRequestMessage, string, Task<HttpResponseMessage>> answer) => answers[service] = answer;

    public int CountOf(string service) => Asked.Count(asked => asked.Service == service);

    async Task<HttpResponseMessage> Answer(HttpRequestMessage request)
    {
        var body = request.Content == null ? "" : await request.Content.ReadAsStringAsync();
        var service = request.Headers.TryGetValues("X-AMZ-TARGET", out var targets) ? targets.Single().Split('.')[^1]
            : request.Method == HttpMethod.Get ? Config : Endpoint;
        Asked.Add((service, body));
        return await answers[service](request, body);
    }
}
