namespace Dunetrekka.Game;

public sealed partial class LoadDataCommand
{
    /// <summary>All catalogues, in the order in which they are configured: rewards name parts, missions and clothes.</summary>
    static IConfigurableByServer[] AllGameManagers =>
    [
        RoverPartsManager.Instance, GameLocationsManager.Instance, GameMissionsManager.Instance, SkinsManager.Instance,
        CurrExchangeManager.Instance, StoreChestsManager.Instance, PartPacksManager.Instance, WeeklyOffersConfig.Instance,
        AgendasConfig.Instance, RewardRoadManager.Instance, ConstructorHintsManager.Instance,
        CoreData.BasicNativeStore,
    ];

    /// <summary>Fills the catalogues and applies the configuration. Without a sound one the game ends.</summary>
    async Task LoadGameConfig(Manifest manifest, Task<Action[]> catalogues)
    {
        try
        {
            var config = await CurrentGameConfig(manifest);
            var device = CoreData.BasicUserProfile!;
            App.Log.Info($"LoadDataCommand.LoadConfigFromPrefs: {device.GameConfigHash}, {device.GameConfigJSON.Length} characters");
            Screen.SetLoadingText("Loading config");
            var fillings = await Session.Within(catalogues);
            new ClearDataCommand().Execute();
            foreach (var fill in fillings) fill();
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

    /// <summary>The newest configuration. One on the device that can't be read counts as none.</summary>
    async Task<SubGameConfig> CurrentGameConfig(Manifest manifest)
    {
        if (await UpdateGameConfig(manifest) is { } downloaded) return downloaded;
        var device = CoreData.BasicUserProfile!;
        try { return await ReadGameConfig(device.GameConfigJSON); }
        catch (Exception error) { App.Log.Warning("The configuration on the device can't be read: " + error.Message); }
        device.GameConfigJSON = "";
        return (await UpdateGameConfig(manifest))!;
    }

    /// <summary>Fetches the configuration; null when the one on the device is as good.</summary>
    async Task<SubGameConfig?> UpdateGameConfig(Manifest manifest)
    {
        var device = CoreData.BasicUserProfile!;
        if (device.GameConfigJSON != "" && IsSame(device.GameConfigHash, manifest.GameConfigDate)) return null;

        Screen.SetLoadingText("Updating config");
        var download = new LoadConfigFromServerCommand(S3UpdateURL + manifest.GameConfigBUrl);
        var done = new TaskCompletionSource();
        download.AddCompleteHandler(_ => done.SetResult());
        download.Execute();
        await Session.Within(done.Task);
        if (download.Config != null) device.GameConfigHash = manifest.GameConfigDate;
        else if (device.GameConfigJSON == "") throw new InvalidDataException("The game's configuration can't be read.");
        return download.Config;
    }
}
