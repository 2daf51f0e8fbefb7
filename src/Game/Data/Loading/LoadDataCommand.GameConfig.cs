using System.Net;
using System.Text;

namespace Dunetrekka.Game;

public sealed partial class LoadDataCommand
{
    /// <summary>In the order in which they take over the configuration: rewards name parts, missions and clothes.</summary>
    static IConfigurableByServer[] AllGameManagers =>
    [
        RoverPartsManager.Instance, GameLocationsManager.Instance, GameMissionsManager.Instance, SkinsManager.Instance,
        CurrExchangeManager.Instance, StoreChestsManager.Instance, PartPacksManager.Instance, WeeklyOffersConfig.Instance,
        AgendasConfig.Instance, RewardRoadManager.Instance, ConstructorHintsManager.Instance,
        CoreData.BasicNativeStore,
    ];

    /// <summary>Without a sound configuration the game ends.</summary>
    async Task LoadGameConfig(Manifest manifest, Task<Action[]> catalogues)
    {
        try
        {
            var config = await CurrentGameConfig(manifest);
            Screen.SetLoadingText("Loading config");
            // All of it within one frame: a rover in the menu still reads the catalogues while another language is loaded.
            foreach (var fill in await Session.Within(catalogues)) fill();
            CoreData.BasicServerConfig!.ServerGameConfig = config;
            Screen.SetLoadingText("Updating config");
            foreach (var manager in AllGameManagers) manager.ApplyGameConfig(config);
        }
        catch (Exception error)
        {
            CoreData.BasicUserProfile!.GameConfigHash = "";
            await Backend.MockFatalError(error.Message, error.ToString());
            await Never;
        }
    }

    /// <summary>One on the device that can't be read counts as none.</summary>
    async Task<SubGameConfig> CurrentGameConfig(Manifest manifest)
    {
        if (await UpdateGameConfig(manifest) is { } downloaded) return downloaded;
        var device = CoreData.BasicUserProfile!;
        try { return await Read(device.GameConfigJSON); }
        catch (Exception error) { App.Log.Warning("The configuration on the device can't be read: " + error.Message); }
        device.GameConfigJSON = "";
        return (await UpdateGameConfig(manifest))!;
    }

    /// <summary>Null when the one on the device is as good.</summary>
    async Task<SubGameConfig?> UpdateGameConfig(Manifest manifest)
    {
        var device = CoreData.BasicUserProfile!;
        if (device.GameConfigJSON != "" && IsSame(device.GameConfigHash, manifest.GameConfigDate)) return null;

        Screen.SetLoadingText("Updating config");
        using var answer = await Download(manifest.GameConfigBUrl);
        if (answer.StatusCode != HttpStatusCode.OK) throw new HttpRequestException($"Fatal Error with code: {(int)answer.StatusCode}");
        var document = await answer.Content.ReadAsStringAsync();
        App.Log.Info($"{nameof(SubGameConfig)} response => {document}");
        SubGameConfig config;
        try { config = await Read(document); }
        catch (Exception error) when (device.GameConfigJSON != "")
        {
            App.Log.Error("LoadConfigFromServerCommand.ExecInternal: " + error.Message);
            return null;
        }
        device.GameConfigJSON = document;
        device.GameConfigHash = manifest.GameConfigDate;
        return config;
    }

    Task<SubGameConfig> Read(string document) => Session.Within(App.Work.Run(() =>
    {
        var json = Base64.Decode(document, Encoding.UTF8);
        var config = SubGameConfig.Parse(json);
        App.Log.Info("LoadDataCommand.LoadConfigFromPrefs: " + json);
        return config;
    }));
}
