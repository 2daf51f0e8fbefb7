using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Dunetrekka.Game;

/// <summary>Fills catalogues with the records that ship with the game.</summary>
public static class AssetLoader
{
    static readonly JsonLoadSettings Strict = new() { DuplicatePropertyNameHandling = DuplicatePropertyNameHandling.Error };

    /// <param name="path">Within the content: a folder with a file for each record, or one file of records by their ids.</param>
    public static void LoadDataItemAssets<T>(string path, ItemManager<T> itemManager) where T : GameAssetDataItem =>
        ReadDataItemAssets(path, itemManager)();

    /// <summary>Only reads the records, beside the frame if need be. What comes back puts them in the place of all others.</summary>
    public static Action ReadDataItemAssets<T>(string path, ItemManager<T> itemManager) where T : GameAssetDataItem
    {
        var items = new List<T>();
        var reader = new JsonSerializer { Converters = { new HexColorConverter() } };
        foreach (var (id, description) in LoadObjectsFromDrive(path))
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
        return () =>
        {
            itemManager.Clear();
            foreach (var item in items) itemManager.AddGameItem(item);
        };
    }

    static IEnumerable<(string Id, JToken Description)> LoadObjectsFromDrive(string path) => App.Assets.Exists(path)
        ? Read(path).Properties().Select(record => (record.Name, record.Value))
        : App.Assets.List(path).Select(file => (Path.GetFileNameWithoutExtension(file), (JToken)Read(file)));

    static JObject Read(string file) => JObject.Parse(App.Assets.Text(file), Strict);
}
