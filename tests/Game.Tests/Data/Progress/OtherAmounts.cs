using System.Text.RegularExpressions;

namespace Dunetrekka.Game.Tests.Data.Progress;

/// <summary>The game's own content, but with other prices and rewards, so that no number in the code can stand in for one of them.</summary>
sealed partial class OtherAmounts : IDisposable
{
    public OtherAmounts()
    {
        var own = new DirectoryInfo(Path.Combine(AppContext.BaseDirectory, "content"));
        foreach (var folder in own.EnumerateDirectories()) Directory.CreateSymbolicLink(Path.Combine(Folder, folder.Name), folder.FullName);
        foreach (var file in own.EnumerateFiles()) file.CopyTo(Path.Combine(Folder, file.Name));
        var config = Path.Combine(Folder, "config");
        Directory.Delete(config);
        Directory.CreateDirectory(config);
        foreach (var file in own.EnumerateFiles("config/*.json"))
            File.WriteAllText(Path.Combine(config, file.Name),
                Amount.Replace(File.ReadAllText(file.FullName), amount => $"{int.Parse(amount.Value) * 2 + 1}"));
    }

    public string Folder { get; } = Directory.CreateTempSubdirectory("content").FullName;

    [GeneratedRegex("""(?<=\b(r_\w+|c_\w+|cards) |"(crystals|coinscompensation)": )\d+""")]
    private static partial Regex Amount { get; }

    public void Dispose() => Directory.Delete(Folder, recursive: true);
}
