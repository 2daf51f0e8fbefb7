using System.Text.Json;

namespace Dunetrekka.Game;

/// <summary>Flags and small values among the preferences, kept as JSON and written to disk at once.</summary>
public static class PlayerPrefsHelper
{
    public static bool HasPlayerPrefs(string id) => App.Preferences.Has(id);

    public static void SetPlayerPrefs<T>(string id, T data)
    {
        App.Preferences.Set(id, JsonSerializer.Serialize(data));
        App.Preferences.Save();
    }

    /// <summary>The fallback stands in for a value that is missing or damaged; a damaged one is replaced by it.</summary>
    public static T? GetPlayerPrefs<T>(string id, T? fallbackValue = default)
    {
        var text = App.Preferences.GetText(id);
        if (text == "") return fallbackValue;
        try { return JsonSerializer.Deserialize<T>(text) ?? fallbackValue; }
        catch (JsonException error)
        {
            App.Log.Error($"{error.Message} caused error. Reseting to default value = {fallbackValue}");
            SetPlayerPrefs(id, fallbackValue);
            return fallbackValue;
        }
    }
}
