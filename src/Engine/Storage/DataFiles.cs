using System.Text;

namespace Dunetrekka.Engine;

/// <summary>The player's own files, by their name inside the data folder.</summary>
public sealed class DataFiles(string folder)
{
    /// <summary>How a file's name ends until it is whole. What a killed game leaves of them, the next one removes.</summary>
    internal const string Draft = ".new";

    readonly Folder root = new(folder);
    bool isTidy;

    /// <summary>Whether the disk is to blame: it is full, or doesn't let the game in.</summary>
    public static bool IsTrouble(Exception error) => error is IOException or UnauthorizedAccessException;

    /// <summary>Where a file lies on this computer.</summary>
    public string PathOf(string name) => root.PathOf(name);

    /// <summary>The names of all files in a folder and below it, sorted; none when there is no such folder.</summary>
    public IReadOnlyList<string> List(string folder) => root.List(folder);

    public bool Exists(string name) => File.Exists(root.PathOf(name));

    /// <summary>The whole text, or null when there is no such file.</summary>
    public string? ReadText(string name) => Exists(name) ? File.ReadAllText(root.PathOf(name)) : null;

    /// <summary>The whole content, or null when there is no such file.</summary>
    public byte[]? ReadBytes(string name) => Exists(name) ? File.ReadAllBytes(root.PathOf(name)) : null;

    public void Write(string name, string text) => Write(name, Encoding.UTF8.GetBytes(text));

    /// <summary>Replaces the file as a whole: whatever happens, either the old or the new content is there.</summary>
    public void Write(string name, ReadOnlySpan<byte> content)
    {
        if (!isTidy) Tidy();
        var path = root.PathOf(name);
        var fresh = path + Draft;
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        try
        {
            using (var file = File.Create(fresh))
            {
                file.Write(content);
                file.Flush(flushToDisk: true);
            }
            File.Move(fresh, path, overwrite: true);
        }
        finally
        {
            // What found no room would keep it from others.
            File.Delete(fresh);
        }
    }

    public void Delete(string name)
    {
        if (Exists(name)) File.Delete(root.PathOf(name));
    }

    /// <summary>Gives a damaged file another name, so that it is out of the way but not lost. Returns that name.</summary>
    public string SetAside(string name)
    {
        var number = 1;
        while (Exists($"{name}.damaged{number}")) number++;
        File.Move(root.PathOf(name), root.PathOf($"{name}.damaged{number}"));
        return $"{name}.damaged{number}";
    }

    /// <summary>Removes what earlier runs had begun to write when they were killed.</summary>
    void Tidy()
    {
        isTidy = true;
        if (!Directory.Exists(folder)) return;
        var everywhere = new EnumerationOptions { RecurseSubdirectories = true };
        foreach (var draft in Directory.GetFiles(folder, "*" + Draft, everywhere))
        {
            // Another game that runs beside this one locks what it writes.
            try { new FileStream(draft, FileMode.Open, FileAccess.Read, FileShare.None, 1, FileOptions.DeleteOnClose).Dispose(); }
            catch (Exception error) when (IsTrouble(error)) { }
        }
    }
}
