using System.Text.Json;

namespace Dunetrekka.Game;

/// <summary>The languages that the game speaks. Who asks for their texts unloads the bundle afterwards.</summary>
public static class Languages
{
    public const string English = "English";

    static readonly string[] All = [English, "German", "Spanish", "Russian"];

    /// <summary>The system's language; English stands for all that the game doesn't know.</summary>
    public static string OfDevice => App.Device.Language.Split('-') switch
    {
        ["de", ..] => "German",
        ["es", ..] => "Spanish",
        ["fr", ..] => "French",
        ["it", ..] => "Italian",
        ["ja", ..] => "Japanese",
        ["ko", ..] => "Korean",
        ["pl", ..] => "Polish",
        ["pt", ..] => "Portuguese",
        ["ru", ..] => "Russian",
        ["tr", ..] => "Turkish",
        ["uk", ..] => "Ukrainian",
        ["zh", "TW" or "HK" or "MO"] => "ChineseTraditional",
        ["zh", ..] => "ChineseSimplified",
        _ => "English",
    };

    /// <summary>The languages that there are texts for.</summary>
    public static IEnumerable<string> Offered => All.Where(language => TextsOf(language) is not null);

    /// <summary>The language that a player gets who wants this one.</summary>
    public static string Spoken(string wanted) =>
        All.FirstOrDefault(language => language.Equals(wanted, StringComparison.InvariantCultureIgnoreCase) && TextsOf(language) is not null)
        ?? English;

    public static string OwnName(string language) =>
        JsonSerializer.Deserialize<Dictionary<string, string>>(TextsOf(language)!)!.GetValueOrDefault("current_language", language);

    public static string? TextsOf(string language) => AssetBundlesUtils.GetAsset(BundleType.Localization, language);
}
