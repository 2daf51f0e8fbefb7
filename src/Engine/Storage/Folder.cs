namespace Dunetrekka.Engine;

/// <summary>A folder whose files go by names that can't lead out of it.</summary>
sealed class Folder(string path)
{
    readonly string root = Path.TrimEndingDirectorySeparator(Path.GetFullPath(path)) + Path.DirectorySeparatorChar;

    public string PathOf(string name)
    {
        var full = Path.GetFullPath(name, root);
        return full.Length > root.Length && full.StartsWith(root, StringComparison.Ordinal)
            ? full
            : throw new ArgumentException($"\"{name}\" lies outside {root}");
    }

    /// <summary>The names of all files in a folder of this one and below, sorted; none when there is no such folder.</summary>
    public IReadOnlyList<string> List(string name) => !Directory.Exists(PathOf(name)) ? [] :
        [.. Directory.EnumerateFiles(PathOf(name), "*", SearchOption.AllDirectories)
            .Select(file => file[root.Length..].Replace('\\', '/')).Order(StringComparer.Ordinal)];
}
