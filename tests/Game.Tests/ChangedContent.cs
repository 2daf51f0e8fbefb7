namespace Dunetrekka.Game.Tests;

/// <summary>The game's own content in a folder of its own, with other data.</summary>
class ChangedContent : IDisposable
{
    /// <param name="change">Gets each JSON file of the data, named like "config/missions", and returns what takes its place.</param>
    public ChangedContent(Func<string, string, string> change)
    {
        var own = new DirectoryInfo(Path.Combine(AppContext.BaseDirectory, "content"));
        Link(own, Folder);
        foreach (var name in new[] { "config", "catalogue", "server" })
        {
            var (data, copy) = (new DirectoryInfo(Path.Combine(own.FullName, name)), Path.Combine(Folder, name));
            Directory.Delete(copy);
            Directory.CreateDirectory(copy);
            Link(data, copy);
            foreach (var file in data.EnumerateFiles())
                File.WriteAllText(
                    Path.Combine(copy, file.Name), change($"{name}/{Path.GetFileNameWithoutExtension(file.Name)}", File.ReadAllText(file.FullName)));
        }
    }

    public string Folder { get; } = Directory.CreateTempSubdirectory("content").FullName;

    public void Dispose() => Directory.Delete(Folder, recursive: true);

    static void Link(DirectoryInfo from, string to)
    {
        foreach (var folder in from.EnumerateDirectories()) Directory.CreateSymbolicLink(Path.Combine(to, folder.Name), folder.FullName);
        foreach (var file in from.EnumerateFiles()) file.CopyTo(Path.Combine(to, file.Name));
    }
}
