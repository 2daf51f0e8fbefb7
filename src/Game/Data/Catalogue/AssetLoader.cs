using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Dunetrekka.Game;

/// <summary>Fills catalogues with the records that ship with the game.</summary>
public static class AssetLoader
{
    static readonly JsonLoadSettings Strict = new() { DuplicatePropertyNameHandling = DuplicatePropertyNameHandling.Error };

    /// <summary>What empties the catalogues that were filled here.</summary>
    static readonly PerRun<HashSet<Action>> clearings = new(() => []);

    /// <summary>Fills one catalogue at once, in place of what it holds.</summary>
    public static void LoadDataItemAssets<T>(string path, ITemManager<T> itemManager) where T : GameAssetDataItem
    {
        itemManager.Clear();
        LoadDataItemAssets(LoadObjectsFromDrive<T>(path), itemManager);
    }

    public static void LoadDataItemAssets<T>(IEnumerable<T> records, ITemManager<T> itemManager) where T : GameAssetDataItem
    {
        clearings.Value.Add(itemManager.Clear);
        foreach (var record in records) itemManager.AddGameItem(record);
    }

    public static void LoadIAPDataItemAssets(IEnumerable<PurchaseDataItem> products)
    {
        foreach (var product in products) CoreData.BasicNativeStore.AddNewPurchase(product);
    }

    /// <summary>Empties the store and every catalogue of built-in records, so that they can be filled again.</summary>
    public static void ClearData()
    {
        CoreData.BasicNativeStore.Clear();
        foreach (var clear in clearings.Value) clear();
    }

    /// <summary>Only reads the records, beside the frame if need be.</summary>
    /// <param name="path">Within the content: a folder with a file for each record, or one file of records by their ids.</param>
    public static List<T> LoadObjectsFromDrive<T>(string path) where T : GameAssetDataItem
    {
        var items = new List<T>();
        var reader = new JsonSerializer { Converters = { new HexColorConverter() } };
        foreach (var (id, description) in Descriptions(path))
        {
            T item;
            try { item = description.ToObject<T>(reader)!; }
            catch (JsonException error)
            {
                App.Log.Warning($"AssetLoader.LoadDataItemAssets: Problem converting: {id} in {path}: {error.Message}");
                continue;
            }
            item.ID = id;
            items.Add(item);
        }
        return items;
    }

    static IEnumerable<(string Id, JToken Description)> Descriptions(string path) => App.Assets.Exists(path)
        ? Read(path).Properties().Select(record => (record.Name, record.Value))
        : App.Assets.List(path).Select(file => (Path.GetFileNameWithoutExtension(file), (JToken)Read(file)));

    static JObject Read(string file) => JObject.Parse(App.Assets.Text(file), Strict);
}
