using System.Text;

namespace Dunetrekka.Game;

/// <summary>A step of the start that fetches files from the services' storage.</summary>
public abstract class DownloadCommand : StartupCommand
{
    protected static string S3UpdateURL => BackendSettings.Services.StorageBucket;

    /// <summary>Without a connection the player is asked to try again, for as long as it takes.</summary>
    protected async Task<HttpResponseMessage> Download(string url)
    {
        while (true)
            try { return await Session.Within(Web.Send(new(HttpMethod.Get, url))); }
            catch (HttpRequestException error) { await Session.Within(Backend.MockMessageBox(error.Message)); }
    }

    /// <summary>Beside the frame. Throws when the document is no sound configuration.</summary>
    protected Task<SubGameConfig> ReadGameConfig(string document) =>
        Session.Within(App.Work.Run(() => SubGameConfig.Parse(Base64.Decode(document, Encoding.UTF8))));
}
