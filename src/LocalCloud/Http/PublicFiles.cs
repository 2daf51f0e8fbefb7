using System.Text;
using Newtonsoft.Json;

namespace Dunetrekka.LocalCloud;

/// <summary>What anybody may download: where the services are, the game's texts and configuration, recordings of races.</summary>
sealed class PublicFiles(GameContent content, Replays replays)
{
    const string Texts = "localization";
    const string Configuration = "game_config";

    readonly string route = JsonConvert.SerializeObject(new
    {
        appsyncHost = $"api.appsync-api.{IdentityService.Region}.backend.localhost",
        cognitoIdentityPoolId = IdentityService.Region + ":00000000-0000-4000-8000-000000000000",
        appsyncUri = "/graphql",
        localizationUrl = Texts,
        localizationDate = GameContent.Stamp(content.Texts),
        gameConfigBUrl = Configuration,
        gameConfigDate = GameContent.Stamp(content.Document),
        intAppVersion = GameContent.AppVersion,
    });

    public string? Find(string path) => path[(path.LastIndexOf('/') + 1)..] switch
    {
        "v14-prod.json" => route,
        Texts + "_and" => content.Texts,
        Configuration => Convert.ToBase64String(Encoding.UTF8.GetBytes(content.Document)),
        var name => replays.Find(name),
    };
}
