using System.Net;

namespace Dunetrekka.Game;

/// <summary>Downloads the game's configuration, and keeps it on the device if it can be read. The game ends when it is refused.</summary>
public sealed class LoadConfigFromServerCommand(string url) : DownloadCommand
{
    /// <summary>The configuration that was fetched; none when it can't be read.</summary>
    public SubGameConfig? Config { get; private set; }

    protected override async Task Load()
    {
        using var answer = await Download(url);
        if (answer.StatusCode != HttpStatusCode.OK)
        {
            await Backend.MockFatalError($"Fatal Error with code: {(int)answer.StatusCode}", url);
            await Never;
        }
        var document = await answer.Content.ReadAsStringAsync();
        App.Log.Info($"{nameof(SubGameConfig)} response => {document.Length} characters");
        try
        {
            Config = await ReadGameConfig(document);
            CoreData.BasicUserProfile!.GameConfigJSON = document;
        }
        catch (Exception error) { App.Log.Error("LoadConfigFromServerCommand.ExecInternal: " + error.Message); }
    }
}
