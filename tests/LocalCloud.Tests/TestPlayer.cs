using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Dunetrekka.LocalCloud.Tests;

/// <summary>Somebody who signed in and speaks to the services as the game does.</summary>
sealed class TestPlayer
{
    readonly TestCloud cloud;
    readonly string token;

    public TestPlayer(TestCloud cloud)
    {
        this.cloud = cloud;
        var identity = (string)cloud.Post("Identity.GetId", new { IdentityPoolId = "local-1:0" })["IdentityId"]!;
        token = (string)cloud.Post("Identity.GetCredentialsForIdentity", new { IdentityId = identity })["Credentials"]!["SessionToken"]!;
        LogIn();
    }

    public string Id { get; private set; } = "";

    public void LogIn() =>
        Id = (string)Send("""mutation { Profile: profile_login(Device:"d", Version:"1.5.1", Api:"v14-prod") { ID } }""")["Profile"]!["ID"]!;

    /// <summary>Asks for an operation, such as "profile_upgrade_part(roverpart_id:'a') { wallet { ID count } }", and returns the answer.</summary>
    public JToken Ask(string operation, string? request = null)
    {
        var arguments = operation.IndexOf('(');
        var text = operation.Replace('\'', '"').Insert(arguments + 1, $"ID:\"{Id}\", ");
        return Send($"mutation {{ Answer: {text} }}", request)["Answer"]!;
    }

    public int Balance(string currency) =>
        (int?)Ask("profile_use_refuel() { wallet { ID count } }").SelectToken($"$.wallet[?(@.ID == '{currency}')].count") ?? 0;

    JToken Send(string query, string? request = null)
    {
        var message = new HttpRequestMessage(HttpMethod.Post, "https://api.appsync-api.local-1.backend.localhost/graphql")
        {
            Headers = { { "X-Amz-Security-Token", token } },
            Content = new StringContent(JsonConvert.SerializeObject(new { query })),
        };
        if (request != null) message.Options.Set(RequestId.Key, request);
        var reply = cloud.Send(message);
        return reply["data"] is JObject data ? data : throw new InvalidOperationException(reply.ToString());
    }
}
