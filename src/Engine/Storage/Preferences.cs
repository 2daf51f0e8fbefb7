using System.Text.Encodings.Web;
using System.Text.Json;

namespace Dunetrekka.Engine;

/// <summary>Small values that outlive the run, by key. Changes reach the disk on <see cref="Save"/> and when the game quits.</summary>
public sealed class Preferences(DataFiles files)
{
    const string FileName = "preferences.json";

    static readonly JsonSerializerOptions Readable = new() { WriteIndented = true, Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping };

    Dictionary<string, string>? values;
    bool changed;

    Dictionary<string, string> Values => values ??= Load();

    public bool Has(string key) => Values.ContainsKey(key);

    public string GetText(string key, string fallback = "") => Values.GetValueOrDefault(key, fallback);

    /// <summary>The fallback also stands in for a value that is no whole number.</summary>
    public int GetInt(string key, int fallback = 0) => int.TryParse(GetText(key), out var value) ? value : fallback;

    /// <summary>The fallback also stands in for a value that is no number.</summary>
    public float GetFloat(string key, float fallback = 0) => float.TryParse(GetText(key), out var value) ? value : fallback;

    public void Set(string key, string value)
    {
        if (Values.TryGetValue(key, out var old) && old == value) return;
        Values[key] = value;
        changed = true;
    }

    public void Set(string key, int value) => Set(key, value.ToString());

    public void Set(string key, float value) => Set(key, value.ToString());

    public void Delete(string key) => changed |= Values.Remove(key);

    public void DeleteAll()
    {
        changed |= Values.Count > 0;
        Values.Clear();
    }

    /// <summary>Writes every change to disk.</summary>
    public void Save()
    {
        if (!changed) return;
        try
        {
            files.Write(FileName, JsonSerializer.SerializeToUtf8Bytes(values, Readable));
            changed = false;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            App.Log.Error($"The preferences can't be saved: {error.Message}");
        }
    }

    Dictionary<string, string> Load()
    {
        if (files.ReadBytes(FileName) is not { } content) return [];
        try
        {
            return JsonSerializer.Deserialize<Dictionary<string, string>>(content) ?? throw new JsonException("There is nothing in it.");
        }
        catch (JsonException error)
        {
            App.Log.Warning($"The preferences are damaged and begin anew; the old file is kept as {files.SetAside(FileName)}. {error.Message}");
            return [];
        }
    }
}
