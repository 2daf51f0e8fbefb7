namespace Dunetrekka.RaceRunner;

/// <summary>The files as they are edited, so that a change needs no build.</summary>
public static class SourceTree
{
    /// <summary>A script is built elsewhere, and started from within the tree.</summary>
    static readonly string root = FindRoot(AppContext.BaseDirectory) ?? FindRoot(Environment.CurrentDirectory)
        ?? throw new DirectoryNotFoundException("This program runs within its source tree.");

    public static string Content => PathOf("content");

    public static string PathOf(string name) => Path.Combine(root, name);

    static string? FindRoot(string? folder) =>
        folder is null || File.Exists(Path.Combine(folder, "Dunetrekka.slnx")) ? folder : FindRoot(Path.GetDirectoryName(folder));
}
