using System.Xml;
using System.Xml.Linq;
using Newtonsoft.Json;

namespace Dunetrekka.Game;

/// <summary>Fills the catalogues, finds the online services, and brings texts and configuration up to date.</summary>
public sealed partial class LoadDataCommand : StartupCommand
{
    static LoadingScreen Screen => GameManager.Instance.LoadingScreen;

    protected override async Task Load()
    {
        Begin("Loading game data");
        var catalogues = App.Work.Run(ReadCatalogues);
        ParseBuildNumber();
        var manifest = await FindServices();
        await StopIfOutdated(manifest.IntAppVersion);

        CoreData.BasicServerConfig = new();
        CoreData.BasicUserProfile = new();
        CoreData.BasicTournaments = new();
        Begin("Loading config");
        await Task.WhenAll(LoadLocalization(manifest), LoadGameConfig(manifest, catalogues));
    }

    static void Begin(string step)
    {
        Screen.SetLoadingText(step);
        App.Log.Info(step);
    }

    static void ParseBuildNumber()
    {
        try { CoreData.BUILDSERVER_BUILD_NUMBER = XElement.Parse(App.Assets.Text("build_number.xml")).Element("BuildNumber")?.Value ?? ""; }
        catch (Exception error) when (error is IOException or XmlException)
        {
            App.Log.Error("LoadDataCommand.ParseBuildNumber: can't load BuildNumber");
        }
    }

    /// <returns>What fills them.</returns>
    static Action[] ReadCatalogues() =>
    [
        AssetLoader.ReadDataItemAssets("parts", RoverPartsManager.Instance),
        AssetLoader.ReadDataItemAssets("catalogue/planets.json", GameLocationsManager.Instance),
        AssetLoader.ReadDataItemAssets("catalogue/missions.json", GameMissionsManager.Instance),
        AssetLoader.ReadDataItemAssets("catalogue/skins.json", SkinsManager.Instance),
        AssetLoader.ReadDataItemAssets("catalogue/exchange.json", CurrExchangeManager.Instance),
        AssetLoader.ReadDataItemAssets("catalogue/chests.json", StoreChestsManager.Instance),
        AssetLoader.ReadDataItemAssets("catalogue/hints.json", ConstructorHintsManager.Instance),
        AssetLoader.ReadDataItemAssets("catalogue/products.json", CoreData.BasicNativeStore),
    ];

    /// <summary>Asks again for as long as it takes.</summary>
    async Task<Manifest> FindServices()
    {
        while (true)
        {
            try { return JsonConvert.DeserializeObject<Manifest>(await Session.Within(Backend.LoadConfig()))!; }
            catch (BackendConfigNotFoundException error) { await Session.Within(Backend.MockUpdate(error.Message)); }
            catch (Exception error) { await Session.Within(Backend.MockMessageBox(error.Message)); }
            BackendSettings.DropBackendSettings();
        }
    }

    async Task<HttpResponseMessage> Download(string file)
    {
        while (true)
            try { return await Session.Within(Web.Send(new(HttpMethod.Get, BackendSettings.Services.StorageBucket + file))); }
            catch (HttpRequestException error) { await Session.Within(Backend.MockMessageBox(error.Message)); }
    }

    static bool IsSame(string oneStamp, string otherStamp) => oneStamp.Equals(otherStamp, StringComparison.OrdinalIgnoreCase);
}
