using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Dunetrekka.LocalCloud.Tests;

/// <summary>Somebody who signed in and speaks to the services as the game does.</summary>
sealed class TestPlayer
{
    public const string Tournament = "2024-01-01T12:00:00Z|7dft|l1_el|local";

    readonly TestCloud cloud;
    readonly string token;

    public TestPlayer(TestCloud cloud)
    {
        this.cloud = cloud;
        var identity = (string)cloud.Post("Identity.GetId", new { IdentityPoolId = "local-1:0" })["IdentityId"]!;
        token = (string)cloud.Post("Identity.GetCredentialsForIdentity", new { IdentityId = identity })["Credentials"]!["SessionToken"]!;
        LogIn();
    }

    public string Id { get; set; } = "";

    public void LogIn() =>
        Id = (string)Send("""mutation { Profile: profile_login(Device:"d", Version:"1.5.1", Api:"v14-prod") { ID } }""")["Profile"]!["ID"]!;

    /// <summary>Asks for an operation, such as "profile_upgrade_part(roverpart_id:'a') { ID }", and returns the answer.</summary>
    public JToken Ask(string operation, string? request = null)
    {
        var arguments = operation.IndexOf('(');
        var text = operation.Replace('\'', '"').Insert(arguments + 1, $"ID:\"{Id}\", ");
        return Send($"mutation {{ Answer: {text} }}", request)["Answer"]!;
    }

    /// <summary>What an operation gives; nothing when it is refused.</summary>
    public JToken Rewards(string operation) => Ask(operation + " { rewards { ID } }")["rewards"]!;

    public int Balance(string currency) =>
        (int?)Ask("profile_use_refuel() { wallet { ID count } }").SelectToken($"$.wallet[?(@.ID == '{currency}')].count") ?? 0;

    /// <summary>Wins the first missions with three stars each.</summary>
    public void WinStars(int stars)
    {
        for (var mission = 1; mission <= stars / 3; mission++)
            Rewards($"profile_finish_company_mission(mission_id:'l1_m{mission}', cur_times:[900], currencies:[], real_pos:{{ x:9, y:0 }}, "
                + "cur_position:{ x:9, y:0 }, partpackages:['part_package_small'], partpackages_health:[100])");
    }

    /// <summary>A run on the first planet's endless track, and its recording.</summary>
    public void DriveEndless(int hundredths, string replay = "", string tournament = Tournament)
    {
        var position = $"cur_position:{{ x:{hundredths}, y:0 }}";
        Rewards($"profile_exit_farming_mission(mission_id:'l1_el', cur_times:[900], currencies:[], {position}, exit_type:'FuelEmpty')");
        Ask($"profile_send_farming_replay(tournament_id:'{tournament}', {position}, replay:'{replay}') {{ UserID }}");
    }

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
