using System.Net;
using System.Text;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Dunetrekka.LocalCloud;

/// <summary>Gives out identities, and for an identity credentials that last an hour. The token itself tells whose it is.</summary>
static class IdentityService
{
    public const string Region = "local-1";

    public static Reply Answer(string target, string body, DateTimeOffset now)
    {
        switch (target[(target.LastIndexOf('.') + 1)..])
        {
            case "GetId":
                return Accept(new { IdentityId = $"{Region}:{Guid.NewGuid()}" });
            case "GetCredentialsForIdentity":
                var id = (string?)JObject.Parse(body)["IdentityId"] ?? "";
                if (id.Split(':') is not [Region, var number] || !Guid.TryParse(number, out _))
                    return Refuse("ResourceNotFoundException", "There is no such identity.");
                return Accept(new
                {
                    IdentityId = id,
                    Credentials = new
                    {
                        AccessKeyId = "LOCAL" + Guid.NewGuid().ToString("N")[..15].ToUpperInvariant(),
                        SecretKey = Guid.NewGuid().ToString("N"),
                        SessionToken = Convert.ToBase64String(Encoding.UTF8.GetBytes(id)),
                        Expiration = now.AddHours(1).ToUnixTimeSeconds(),
                    },
                });
            default:
                return Refuse("NotAuthorizedException", "There are no accounts with passwords here.");
        }
    }

    public static string Identity(string token) => Encoding.UTF8.GetString(Convert.FromBase64String(token));

    static Reply Accept(object answer) => new(HttpStatusCode.OK, JsonConvert.SerializeObject(answer));

    static Reply Refuse(string type, string message) =>
        new(HttpStatusCode.BadRequest, JsonConvert.SerializeObject(new { __type = type, message }));
}
