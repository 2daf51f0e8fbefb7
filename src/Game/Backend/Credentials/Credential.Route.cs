using System.Net;
using Newtonsoft.Json.Linq;

namespace Dunetrekka.Game;

public static partial class Credential
{
    /// <summary>The route configuration, which is downloaded once in a run.</summary>
    public static async Task<string> GetConfig() =>
        BackendSettings.IsReady || BackendSettings.ServerConfigUrl == "" ? BackendSettings.SourceConfigData : await RouteConfigDownload();

    static async Task<string> RouteConfigDownload()
    {
        HttpResponseMessage response;
        try { response = await Web.Send(new(HttpMethod.Get, BackendSettings.ServerConfigUrl)); }
        catch (HttpRequestException) { throw new BackendNetworkErrorException(); }

        using (response)
        {
            if (response.StatusCode == HttpStatusCode.Forbidden) throw new BackendConfigNotFoundException();
            if (response.StatusCode >= HttpStatusCode.BadRequest) throw new BackendNetworkErrorException();
            var text = await response.Content.ReadAsStringAsync();
            Logging.Logger.Log("Route config: " + text);

            var config = JObject.Parse(text);
            var host = TextOf(config, "appsyncHost");
            var pool = TextOf(config, "cognitoIdentityPoolId");
            var path = TextOf(config, "appsyncUri");
            if (host == "" || pool == "") throw new Exception("Route config format error");
            BackendSettings.InitAppSync(pool, host, text, path == "" ? "/graphql" : path);
            return text;
        }
    }
}
