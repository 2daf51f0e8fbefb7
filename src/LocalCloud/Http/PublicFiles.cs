using System.Security.Cryptography;
using System.Text;
using Newtonsoft.Json.Linq;

namespace Dunetrekka.LocalCloud;

/// <summary>What anybody may download: where the services are, the game's texts and configuration, recordings of races.</summary>
sealed class PublicFiles(string configuration, string texts, Replays replays)
{
    const string Texts = "localization";
    const string Configuration = "game_config";

    readonly string route = new JObject
    {
        ["appsyncHost"] = $"api.appsync-api.{IdentityService.Region}.backend.localhost",
        ["cognitoIdentityPoolId"] = IdentityService.Region + ":00000000-0000-4000-8000-000000000000",
        ["appsyncUri"] = "/graphql",
        ["localizationUrl"] = Texts,
        ["localizationDate"] = Stamp(texts),
        ["gameConfigBUrl"] = Configuration,
        ["gameConfigDate"] = Stamp(configuration),
        ["intAppVersion"] = GameVersion.Code,
    }.ToString();

    public string? Find(string path) => path[(path.LastIndexOf('/') + 1)..] switch
    {
        "v14-prod.json" => route,
        Texts + "_and" => texts,
        Configuration => Convert.ToBase64String(Encoding.UTF8.GetBytes(configuration)),
        var name => replays.Find(name),
    };

    /// <summary>A short text that changes with the document, and only then.</summary>
    static string Stamp(string document) => Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(document)))[..16];
}
