using System.Text.Encodings.Web;
using System.Text.Json;

namespace Dunetrekka.Engine;

/// <summary>Small values that outlive the run, by key. Changes reach the disk on <see cref="Save"/> and when the game quits.</summary>
public sealed class Preferences(DataFiles files)
{
    const string FileName = "preferences.json", CopyName = FileName + ".copy";

    static readonly JsonSerializerOptions Readable = new() { WriteIndented = true, Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping };

    Dictionary<string, string>? values;
    bool changed;

    /// <summary>How the file was found, once a value was asked for.</summary>
    public PreferencesState State { get; private set; }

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
        if (changed) changed = !TryWrite(FileName);
    }

    /// <summary>Saves the values twice: the copy is for the day when the file is damaged.</summary>
    public void SaveWithCopy()
    {
        Save();
        TryWrite(CopyName);
    }

    bool TryWrite(string name)
    {
        try
        {
            files.Write(name, JsonSerializer.SerializeToUtf8Bytes(Values, Readable));
            return true;
        }
        catch (Exception error) when (DataFiles.IsTrouble(error))
        {
            App.Log.Error($"The preferences can't be saved: {error.Message}");
            return false;
        }
    }

    Dictionary<string, string> Load()
    {
        var isDamaged = false;
        if (Read(FileName) is { } sound) return sound;
        if (Read(CopyName) is { } copy)
        {
            State = PreferencesState.Restored;
            changed = true;
            return copy;
        }
        if (isDamaged) State = PreferencesState.Lost;
        return [];

        Dictionary<string, string>? Read(string name)
        {
            try
            {
                // A text may begin with a mark that an editor has left.
                if (files.ReadText(name) is not { } text) return null;
                return JsonSerializer.Deserialize<Dictionary<string, string>>(text) ?? throw new JsonException("There is nothing in it.");
            }
            catch (Exception error) when (error is JsonException || DataFiles.IsTrouble(error))
            {
                isDamaged = true;
                App.Log.Warning($"The preferences can't be read: {error.Message}");
                SetAside(name);
                return null;
            }
        }
    }

    void SetAside(string name)
    {
        try { App.Log.Warning($"The file is kept as {files.SetAside(name)}."); }
        catch (Exception error) when (DataFiles.IsTrouble(error)) { App.Log.Warning($"The file stays in the way: {error.Message}"); }
    }
}

public enum PreferencesState
{
    Sound,

    /// <summary>The file was damaged or missing, and its copy has taken its place.</summary>
    Restored,

    /// <summary>The file was damaged, and there is no sound copy.</summary>
    Lost,
}
