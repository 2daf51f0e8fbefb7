using System.Text.Json;

namespace Dunetrekka.Contract;

/// <summary>The texts of all languages as one document: under each language's name an object with its texts by key.</summary>
public static class LocalizationBundle
{
    /// <param name="folder">Holds a folder for each language, and in it as many files of texts by key as its writers like.</param>
    public static string Compose(string folder) =>
        JsonSerializer.Serialize(Directory.GetDirectories(folder).Order(StringComparer.Ordinal)
            .ToDictionary(language => Path.GetFileName(language), ReadTexts));

    static Dictionary<string, string> ReadTexts(string language) =>
        Directory.GetFiles(language, "*.json").Order(StringComparer.Ordinal)
            .SelectMany(file => JsonSerializer.Deserialize<Dictionary<string, string>>(File.ReadAllText(file))!).ToDictionary();
}
