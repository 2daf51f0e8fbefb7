using System.Text.Json;

namespace Dunetrekka.Game;

/// <summary>Every text that the player sees: in the player's language, or in English where that one lacks it.</summary>
public static class TextPresets
{
    public const string NEW = "NEW!";
    public const string FREE = "FREE!";

    static readonly string[]
        RaceFinishTips = Numbered("MISSION_COMPLETE_TIP_", 10),
        PilotDownTips = Numbered("PILOT_DOWN_TIP_", 4),
        FuelEmptyTips = Numbered("FUEL_EMPTY_TIP_", 3),
        MissingCargoTips = Numbered("MISSING_CARGO_TIP_", 2);

    static readonly PerRun<Dictionary<string, string?>>
        defaultLocalizationDict = new(() => TextsOfLastStart(Languages.English)),
        localizationDict = new(() => TextsOfLastStart(Languages.Spoken(LanguageOfLastStart)));

    static readonly PerRun<string> language = new(Languages.English);

    /// <summary>The language that was applied last.</summary>
    public static string Language => language.Value;

    /// <summary>Takes the texts of a language from the bundle, or English when it has no such language.</summary>
    /// <returns>False when it doesn't even have English.</returns>
    public static bool ApplyLanguage(string wanted)
    {
        var spoken = Languages.Spoken(wanted);
        var english = Languages.TextsOf(Languages.English);
        var texts = spoken == Languages.English ? null : Languages.TextsOf(spoken);
        AssetBundlesUtils.UnloadBundle(BundleType.Localization);
        if (english is null) return false;
        ApplyLocalization(texts, english);
        language.Value = spoken;
        return true;
    }

    /// <param name="localizationJson">The texts of the player's language by their keys, or null when it is English.</param>
    public static void ApplyLocalization(string? localizationJson, string defaultLocalizationJson)
    {
        App.Log.Info($"TextPresets.ApplyLocalization: {(localizationJson ?? defaultLocalizationJson).Length} characters");
        var english = Parse(defaultLocalizationJson);
        localizationDict.Value = localizationJson is null ? english : Parse(localizationJson);
        defaultLocalizationDict.Value = english;
    }

    public static string GetLocalization(InGameText inGameText, params object[] args) => GetLocalization(inGameText.ToString(), args);

    public static string GetLocalization(string? localizationTag, params object[] args) =>
        GetLocalization(localizationTag, localizationDict.Value, args);

    public static string GetDefaultLocalization(InGameText inGameText, params object[] args) =>
        GetDefaultLocalization(inGameText.ToString(), args);

    public static string GetDefaultLocalization(string? localizationTag, params object[] args) =>
        GetLocalization(localizationTag, defaultLocalizationDict.Value, args);

    /// <summary>The text whose key is made of the enumeration's and the member's name, such as "raceendreason_finish".</summary>
    public static string GetEnumValueLocalization(Enum value) => GetLocalization($"{value.GetType().Name}_{value}");

    public static string GetLocalizationByPartRarity(RarityType rarity) => GetLocalization(rarity switch
    {
        RarityType.Common => InGameText.RARITY_TYPE_COMMON,
        RarityType.Rare => InGameText.RARITY_TYPE_RARE,
        RarityType.Epic => InGameText.RARITY_TYPE_EPIC,
        RarityType.Legendary => InGameText.RARITYTYPE_LEGENDARY,
        _ => InGameText.RARITYTYPE_COMMON,
    });

    public static string GetLocalizationByPartCategory(RoverPartCategories category) => GetLocalization(category switch
    {
        RoverPartCategories.Wheel => InGameText.UI_WHEELS,
        RoverPartCategories.Battery => InGameText.UI_BATTERY,
        RoverPartCategories.Frame => InGameText.UI_FRAMES,
        RoverPartCategories.Cockpit => InGameText.UI_COCKPITS,
        _ => InGameText.UI_UTILITY,
    });

    public static InGameText GetCurrencyName(CurrencyTypes currency) => currency switch
    {
        CurrencyTypes.COINS => InGameText.COINS_CAPITAL,
        CurrencyTypes.CRYSTALS => InGameText.CRYSTALS_CAPITAL,
        CurrencyTypes.KEYCARDS => InGameText.KEYCARDS,
        _ => default,
    };

    /// <summary>What helps against the cause of a failure, or a random tip for such an end.</summary>
    public static string GetTip(RaceEndReason endReason, FailCause cause) =>
        cause == FailCause.Unknown ? GetRandomTip(endReason) : GetEnumValueLocalization(cause);

    public static string GetRandomTip(RaceEndReason endReason) => GetLocalization(AnyOf(endReason switch
    {
        RaceEndReason.Finish => RaceFinishTips,
        RaceEndReason.FuelEmpty => FuelEmptyTips,
        RaceEndReason.MissingCargoOrPackage => MissingCargoTips,
        RaceEndReason.PilotDown or RaceEndReason.CriticalAltitudeUp or RaceEndReason.CriticalAltitudeDown => PilotDownTips,
        _ when GameModeManager.Instance.CurrentUserActivityState == UserActivityGameState.Farming => AnyOf([PilotDownTips, FuelEmptyTips]),
        _ => AnyOf([PilotDownTips, FuelEmptyTips, MissingCargoTips]),
    }));

    static string LanguageOfLastStart => App.Preferences.GetText(PrefsPresets.PrefLanguage, Languages.OfDevice);

    static string[] Numbered(string tag, int count) => [.. Enumerable.Range(1, count).Select(number => tag + number)];

    static T AnyOf<T>(T[] items) => items[App.Random.Next(items.Length)];

    static string GetLocalization(string? localizationTag, Dictionary<string, string?> texts, object[] args)
    {
        var tag = string.IsNullOrEmpty(localizationTag) ? "EMPTY_LOCALIZATION_STRING" : localizationTag.ToLowerInvariant();
        if (texts.TryGetValue(tag, out var text) && !string.IsNullOrEmpty(text))
            return args.Length == 0 ? text : string.Format(TextFormatter.Numbers, text, args);
        if (texts != defaultLocalizationDict.Value) return GetLocalization(tag, defaultLocalizationDict.Value, args);
        App.Log.Warning($"TextPresets.GetLocalization: not found tag <{tag}>");
        return $"-#{tag}#-";
    }

    /// <summary>Texts for what has to be said while the game still loads its own.</summary>
    static Dictionary<string, string?> TextsOfLastStart(string language)
    {
        var texts = Languages.TextsOf(language);
        AssetBundlesUtils.UnloadBundle(BundleType.Localization);
        return texts is null ? [] : Parse(texts);
    }

    static Dictionary<string, string?> Parse(string json) =>
        JsonSerializer.Deserialize<Dictionary<string, string?>>(json) ?? throw new JsonException("There are no texts.");
}
