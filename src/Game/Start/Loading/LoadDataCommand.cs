using System.Xml;
using System.Xml.Linq;
using Newtonsoft.Json;

namespace Dunetrekka.Game;

/// <summary>Fills the catalogues, finds the online services, and brings texts and configuration up to date.</summary>
public sealed partial class LoadDataCommand : DownloadCommand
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
        Read("parts", RoverPartsManager.Instance),
        Read("catalogue/planets.json", GameLocationsManager.Instance),
        Read("catalogue/missions.json", GameMissionsManager.Instance),
        Read("catalogue/skins.json", SkinsManager.Instance),
        Read("catalogue/exchange.json", CurrExchangeManager.Instance),
        Read("catalogue/chests.json", StoreChestsManager.Instance),
        Read("catalogue/hints.json", ConstructorHintsManager.Instance),
        ReadProducts("catalogue/products.json"),
    ];

    static Action Read<T>(string path, ITemManager<T> catalogue) where T : GameAssetDataItem
    {
        var records = AssetLoader.LoadObjectsFromDrive<T>(path);
        return () => AssetLoader.LoadDataItemAssets(records, catalogue);
    }

    static Action ReadProducts(string path)
    {
        var products = AssetLoader.LoadObjectsFromDrive<PurchaseDataItem>(path);
        return () => AssetLoader.LoadIAPDataItemAssets(products);
    }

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

    static bool IsSame(string oneStamp, string otherStamp) => oneStamp.Equals(otherStamp, StringComparison.OrdinalIgnoreCase);
}
