using System.Net;
using System.Text;
using Newtonsoft.Json.Linq;

namespace Dunetrekka.LocalCloud;

/// <summary>Gives out identities, and for an identity credentials that last an hour. The token itself tells whose it is.</summary>
static class IdentityService
{
    public const string Region = "local-1";

    public static Reply Answer(string target, string body, DateTimeOffset now) => target[(target.LastIndexOf('.') + 1)..] switch
    {
        "GetId" => Accept(new() { ["IdentityId"] = $"{Region}:{Guid.NewGuid()}" }),
        "GetCredentialsForIdentity" => GiveCredentials((string?)JObject.Parse(body)["IdentityId"] ?? "", now),
        _ => Refuse("NotAuthorizedException", "There are no accounts with passwords here."),
    };

    public static string Identity(string token) => Encoding.UTF8.GetString(Convert.FromBase64String(token));

    static Reply GiveCredentials(string identity, DateTimeOffset now)
    {
        if (identity.Split(':') is not [Region, var number] || !Guid.TryParse(number, out _))
            return Refuse("ResourceNotFoundException", "There is no such identity.");
        return Accept(new()
        {
            ["IdentityId"] = identity,
            ["Credentials"] = new JObject
            {
                ["AccessKeyId"] = "LOCAL" + Guid.NewGuid().ToString("N")[..15].ToUpperInvariant(),
                ["SecretKey"] = Guid.NewGuid().ToString("N"),
                ["SessionToken"] = Convert.ToBase64String(Encoding.UTF8.GetBytes(identity)),
                ["Expiration"] = now.AddHours(1).ToUnixTimeSeconds(),
            },
        });
    }

    static Reply Accept(JObject answer) => new(HttpStatusCode.OK, answer.ToString());

    static Reply Refuse(string type, string message) =>
        new(HttpStatusCode.BadRequest, new JObject { ["__type"] = type, ["message"] = message }.ToString());
}
