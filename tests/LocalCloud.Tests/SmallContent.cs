using Newtonsoft.Json.Linq;

namespace Dunetrekka.LocalCloud.Tests;

/// <summary>A small game's content in a folder of its own, made of the document "content.json".</summary>
sealed class SmallContent : IDisposable
{
    /// <param name="change">Alters the files, which are the members of the document, before they are written.</param>
    public SmallContent(Action<JObject>? change = null)
    {
        var files = JObject.Parse(File.ReadAllText(Path.Combine(AppContext.BaseDirectory, "content.json")));
        change?.Invoke(files);
        foreach (var (name, content) in files)
        {
            var path = Path.Combine(Folder, name + ".json");
            Directory.CreateDirectory(Path.GetDirectoryName(path)!);
            File.WriteAllText(path, content!.ToString());
        }
    }

    public string Folder { get; } = Directory.CreateTempSubdirectory("content").FullName;

    public void Dispose() => Directory.Delete(Folder, recursive: true);
}
