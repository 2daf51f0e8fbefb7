using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Dunetrekka.LocalCloud;

/// <summary>Reads the game's JSON files, and names the file when one can't be read.</summary>
sealed class ContentFolder(string path)
{
    static readonly JsonLoadSettings Strict = new() { DuplicatePropertyNameHandling = DuplicatePropertyNameHandling.Error };

    public JObject Read(string name) => Read<JObject>(name);

    public T Read<T>(string name)
    {
        try { return JToken.Parse(File.ReadAllText(Path.Combine(path, name)), Strict).ToObject<T>()!; }
        catch (Exception error) when (error is JsonException or IOException)
        {
            throw new InvalidDataException($"{name}: {error.Message}", error);
        }
    }

    /// <summary>The names of a folder's JSON files, without their endings.</summary>
    public IEnumerable<string> Names(string folder) =>
        Directory.EnumerateFiles(Path.Combine(path, folder), "*.json").Select(file => Path.GetFileNameWithoutExtension(file));
}
