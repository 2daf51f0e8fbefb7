using System.Text.RegularExpressions;

namespace Dunetrekka.Game.Tests;

public class LayersTests
{
    /// <summary>Uses of a higher folder that only an indirection could avoid, where a reader's search would end. Each has its reason.</summary>
    static readonly Dictionary<string, string> Exceptions = new()
    {
        ["Backend uses GameManager"] = "after a desynchronisation the game loads anew",
        ["Backend uses ReportQueue"] = "the player reads what went wrong before a request goes on",
        ["LocalServices uses RivalReplay"] = "a rival's ghost is led along the game's own track",
        ["RequestLoop uses UIManager"] = "a bad connection shows at once",
        ["TutorialBoosterButton uses TutorialManager"] = "asks for a step of the tutorial",
        ["TutorialClickableElement uses RouletteArm"] = "the tutorial waits for a pull of the roulette's lever",
        ["TutorialManager uses RouletteArm"] = "the tutorial points at the roulette's lever",
        ["UIManager uses WindowTable"] = "one table names all windows",
        ["WindowUI uses AnalyticsManager"] = "each window reports that it opens",
    };

    /// <summary>The order is that of the table in docs/architecture.md.</summary>
    [Fact]
    public void Each_folder_uses_only_those_above_it_in_the_table()
    {
        var folders = Regex.Matches(File.ReadAllText("docs/architecture.md"), @"^\| `(\w+)` \|", RegexOptions.Multiline).Select(row => row.Groups[1].Value).ToList();
        Assert.Equal("Core", folders[0]);
        var layers = SourceFiles.Of(typeof(GameManager).Assembly)
            .ToDictionary(file => file.Key, file => folders.IndexOf(Regex.Match(file.Value, @"src[/\\]Game[/\\](\w+)[/\\]").Groups[1].Value));
        var upwards = layers.Keys
            .SelectMany(type => Used(type).Where(layers.ContainsKey).Where(used => layers[used] > layers[type] || layers[type] < 0).Select(used => $"{type.Name} uses {used.Name}"))
            .ToHashSet();
        AssertNone("A folder uses one below it in the table", upwards.Except(Exceptions.Keys));
        AssertNone("These exceptions are no longer needed", Exceptions.Keys.Except(upwards));
    }

    internal static void AssertNone(string message, IEnumerable<string> found) => Assert.True(!found.Any(), $"{message}:\n{string.Join('\n', found.Order())}");

    internal static IEnumerable<Type> Used(Type type) => type.GetNestedTypes(Mentions.All).SelectMany(Used)
        .Concat(Mentions.Of(type).Select(mention => Mentions.Outermost(mention as Type ?? mention.DeclaringType!)));
}
