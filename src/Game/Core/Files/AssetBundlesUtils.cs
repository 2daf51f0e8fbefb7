using System.Text.Json;

namespace Dunetrekka.Game;

/// <summary>Bundles of texts: the one that was downloaded into the data folder, or else the built-in one.</summary>
public static class AssetBundlesUtils
{
    static readonly PerRun<Dictionary<BundleType, Dictionary<string, JsonElement>>> bundleMap = new(() => []);

    /// <summary>The JSON text with this name, or null when the bundle lacks it. The bundle stays open until it is unloaded.</summary>
    public static string? GetAsset(BundleType type, string assetName)
    {
        if (!bundleMap.Value.TryGetValue(type, out var bundle))
            bundleMap.Value.Add(type, bundle = Load(type) ?? throw new InvalidOperationException($"There is no bundle of type {type}"));
        return bundle.TryGetValue(assetName, out var asset) ? asset.GetRawText() : null;
    }

    public static void UnloadBundle(BundleType type) => bundleMap.Value.Remove(type);

    public static void UnloadAllBundles() => bundleMap.Value.Clear();

    static Dictionary<string, JsonElement>? Load(BundleType type) =>
        Open(type, () => App.Files.ReadText(type.ToString().ToLowerInvariant())) ?? Open(type, () => ReadBuiltIn(type));

    static Dictionary<string, JsonElement>? Open(BundleType type, Func<string?> read)
    {
        try
        {
            return read() is { } text ? JsonSerializer.Deserialize<Dictionary<string, JsonElement>>(text) : null;
        }
        catch (Exception error) when (error is IOException or JsonException)
        {
            App.Log.Error($"The bundle {type} can't be opened: {error.Message}");
            return null;
        }
    }

    static string? ReadBuiltIn(BundleType type)
    {
        var texts = Path.Combine(App.Setup.ContentFolder, "texts");
        return type == BundleType.Localization && Directory.Exists(texts) ? LocalizationBundle.Compose(texts) : null;
    }
}

public enum BundleType
{
    None = 0,
    Localization = 1,
}
