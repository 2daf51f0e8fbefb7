using System.Globalization;
using System.Net;
using System.Net.Http.Headers;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Dunetrekka.Game;

public static partial class Credential
{
    const string IdentityTarget = "com.amazonaws.cognito.identity.model.AWSCognitoIdentityService.";

    static readonly JsonSerializerSettings withoutNulls = new() { NullValueHandling = NullValueHandling.Ignore };

    static async Task<string> CognitoGetId(IReadOnlyDictionary<string, string>? logins)
    {
        var body = new { IdentityPoolId = BackendSettings.CognitoIdentityPoolId, Logins = logins };
        var reply = JObject.Parse(await AskIdentityService("GetId", JsonConvert.SerializeObject(body, withoutNulls)));
        return TextOf(reply, "IdentityId");
    }

    static async Task<ImmutableCredentials> CognitoCredentialsForIdentity(string IdentityId, IReadOnlyDictionary<string, string>? logins)
    {
        var shownLogins = logins?.Keys.ToDictionary(provider => provider, _ => Secrets.Hidden);
        Logging.Logger.Log(BodyWith(Secrets.HideId(IdentityId), shownLogins));

        var reply = JObject.Parse(await AskIdentityService("GetCredentialsForIdentity", BodyWith(IdentityId, logins)));
        var id = TextOf(reply, "IdentityId");
        if (id != IdentityId)
            Logging.Logger.LogWarning($"Cognito user has been changed! Old: {Secrets.HideId(IdentityId)} New: {Secrets.HideId(id)}");
        var credentials = reply["Credentials"] as JObject ?? [];
        return new(
            id, TextOf(credentials, "AccessKeyId"), TextOf(credentials, "SecretKey"), TextOf(credentials, "SessionToken"),
            credentials.Value<ulong>("Expiration"), authenticated: logins != null);

        static string BodyWith(string id, IReadOnlyDictionary<string, string>? logins) =>
            JsonConvert.SerializeObject(new { IdentityId = id, Logins = logins }, withoutNulls);
    }

    static Task<string> AskIdentityService(string operation, string body)
    {
        var request = Request(BackendSettings.Services.IdentityService, IdentityTarget + operation, body);
        request.Headers.Add("X-Amz-Date", SigningDateTime.Get().ToString(AwsUtils.TimeFormat, CultureInfo.InvariantCulture));
        return CredentialsWebRequestHandler(request);
    }

    static HttpRequestMessage Request(string address, string target, string body) => new(HttpMethod.Post, address)
    {
        Content = new StringContent(body, new MediaTypeHeaderValue("application/x-amz-json-1.1")),
        Headers = { { "X-AMZ-TARGET", target } },
    };

    /// <summary>The text of the reply, or the failure that it tells of.</summary>
    static async Task<string> CredentialsWebRequestHandler(HttpRequestMessage request)
    {
        HttpResponseMessage response;
        try { response = await Web.Send(request); }
        catch (HttpRequestException) { throw new BackendNetworkErrorException(); }

        using (response)
        {
            var reply = await response.Content.ReadAsStringAsync();
            if (response.StatusCode < HttpStatusCode.BadRequest) return reply;
            reply = Secrets.Hide(reply);
            Logging.Logger.Log("CredentialsWebRequestHandler HttpError: " + reply);
            throw ErrorIn(reply) ?? new Exception(reply);
        }
    }

    static Exception? ErrorIn(string reply)
    {
        try { return JsonConvert.DeserializeObject<CognitoError>(reply)?.ToException(); }
        catch (JsonException) { return null; }
    }

    static string TextOf(JObject reply, string name) => reply.Value<string>(name) ?? "";
}
