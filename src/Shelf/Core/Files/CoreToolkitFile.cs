using System.Diagnostics.CodeAnalysis;

namespace Dunetrekka.Game;

/// <summary>Text files in the data folder.</summary>
public static class CoreToolkitFile
{
    /// <summary>A new file ends with a line break; one that is replaced holds exactly the data.</summary>
    public static void WriteToFile(string data, string filePath) =>
        App.Files.Write(filePath, App.Files.Exists(filePath) ? data : data + "\n");

    public static bool LoadFile([NotNullWhen(true)] out string? data, string filePath) =>
        (data = App.Files.ReadText(filePath)) is not null;

    public static void DeleteFile(string filePath) => App.Files.Delete(filePath);
}
