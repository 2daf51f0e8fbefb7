using System.Text.RegularExpressions;

namespace Dunetrekka.Game.Tests;

public class DocsTests
{
    /// <summary>A page writes `Menu/Missions`, or has a table of the folders in `Shop`.</summary>
    [Fact]
    public void The_folders_that_the_docs_name_are_there()
    {
        var folders = SourceFiles.Of(typeof(GameManager).Assembly).Concat(SourceFiles.Of(typeof(ShelfKit).Assembly))
            .Select(file => Path.GetDirectoryName(file.Value)!.Replace('\\', '/') + "/").ToHashSet();
        var named = from page in Directory.EnumerateFiles("docs")
                    from name in FoldersIn(File.ReadAllText(page))
                    select (Page: Path.GetFileName(page), Name: name);
        Assert.Contains(("shop.md", "Shop/Tiles"), named);
        LayersTests.AssertNone("These folders are gone",
            from one in named where !folders.Any(folder => folder.Contains($"/{one.Name}/")) select $"{one.Name} in {one.Page}");
    }

    static IEnumerable<string> FoldersIn(string page)
    {
        foreach (Match path in Regex.Matches(page, @"`([A-Z]\w+(/[A-Z]\w+)+)`")) yield return path.Groups[1].Value;
        foreach (Match table in Regex.Matches(page, @"\| [Ff]older in `([\w/]+)` .*\n.*\n(\| `(\w+)` .*\n)+"))
            foreach (Capture row in table.Groups[3].Captures) yield return $"{table.Groups[1].Value}/{row.Value}";
    }
}
