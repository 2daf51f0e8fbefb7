using System.Text.RegularExpressions;

namespace Dunetrekka.Game.Tests;

public class LayersTests
{
    /// <summary>Uses of a higher folder that only an indirection could avoid, where a reader's search would end. Each has its reason.</summary>
    static readonly Dictionary<string, string> Exceptions = new()
    {
        ["AudioManager uses DebugOptions"] = "not yet parted",
        ["AudioManager uses EngineAudioController"] = "not yet parted",
        ["Backend uses CoreData"] = "not yet parted",
        ["Backend uses GameManager"] = "not yet parted",
        ["Backend uses NoInternetWindowConfig"] = "not yet parted",
        ["Backend uses SkinPartClothes"] = "not yet parted",
        ["Backend uses UserProgress"] = "not yet parted",
        ["GameMode uses AudioManager"] = "not yet parted",
        ["GameMode uses BackgroundAudioController"] = "not yet parted",
        ["GameMode uses CameraManager"] = "not yet parted",
        ["GameMode uses EngineAudioController"] = "not yet parted",
        ["GameMode uses GameManager"] = "not yet parted",
        ["GameMode uses RoverBuilder"] = "not yet parted",
        ["GameMode uses RoverConstructor"] = "not yet parted",
        ["GameMode uses UIManager"] = "not yet parted",
        ["GameModeManager uses CoreData"] = "not yet parted",
        ["GameModeManager uses GameManager"] = "not yet parted",
        ["GameModeManager uses GameModeMainMenu"] = "not yet parted",
        ["GameModeManager uses GameModeRaceNormal"] = "not yet parted",
        ["GameModeManager uses UserProgress"] = "not yet parted",
        ["InlineIcons uses Art"] = "not yet parted",
        ["InlineIcons uses SpriteHelperUI"] = "not yet parted",
        ["Lattice uses RoverConstructor"] = "not yet parted",
        ["LoadingScreen uses SDKManager"] = "not yet parted",
        ["LoadingScreen uses SupportChatSDK"] = "not yet parted",
        ["LocalServices uses RivalReplay"] = "not yet parted",
        ["NoInternetWindow uses SDKManager"] = "not yet parted",
        ["NoInternetWindow uses SupportChatSDK"] = "not yet parted",
        ["PurchaseDataItem uses BaseSDK"] = "not yet parted",
        ["PurchaseDataItem uses NativeStoreManager"] = "not yet parted",
        ["PurchaseDataItem uses SDKManager"] = "not yet parted",
        ["PurchaseDataItem uses ServiceText"] = "not yet parted",
        ["PurchaseDataItem uses UIManager"] = "not yet parted",
        ["RaceAgendaTracker uses RoverBlackBox"] = "not yet parted",
        ["RaceAgendaTracker uses RoverPhysicsElement"] = "not yet parted",
        ["RenewSessionCommand uses Backend"] = "not yet parted",
        ["ReportQueue uses NoInternetWindow"] = "not yet parted",
        ["ReportQueue uses NoInternetWindowConfig"] = "not yet parted",
        ["ReportQueue uses UIManager"] = "not yet parted",
        ["ReportQueue uses ViewUI"] = "not yet parted",
        ["RequestLoop uses UIManager"] = "not yet parted",
        ["RoverDataModelElement uses ConnectionNode"] = "not yet parted",
        ["RoverDataModelElement uses RoverModelElement"] = "not yet parted",
        ["RoverPartDataItem uses RaceForm"] = "not yet parted",
        ["RoverPartDataItem uses RoverModelElement"] = "not yet parted",
        ["RoverPartDataItem uses ShadowForm"] = "not yet parted",
        ["RoverPartsManager uses RoverBlackBox"] = "not yet parted",
        ["ScrewMeeting uses RoverConstructor"] = "not yet parted",
        ["ShopOfferConfig uses ChestRewardUIAdapter"] = "not yet parted",
        ["StartupCommand uses Backend"] = "not yet parted",
        ["StartupCommand uses UIManager"] = "not yet parted",
        ["TimeManager uses SigningDateTime"] = "not yet parted",
        ["TimeUpdatingConfig`1 uses GameManager"] = "not yet parted",
        ["TutorialBoosterButton uses TutorialManager"] = "asks for a step of the tutorial",
        ["TutorialClickableElement uses RouletteArm"] = "the tutorial waits for a pull of the roulette's lever",
        ["TutorialManager uses RouletteArm"] = "the tutorial points at the roulette's lever",
        ["UIManager uses RaceScreen"] = "not yet parted",
        ["UIManager uses RaceStatsWindow"] = "not yet parted",
        ["UIManager uses RoverConstructorScreen"] = "not yet parted",
        ["UIManager uses WindowTable"] = "not yet parted",
        ["UserProgress uses AnalyticsManager"] = "not yet parted",
        ["UserProgress uses CurrencyUIAdapter"] = "not yet parted",
        ["UserProgress uses GameModeRaceNormal"] = "not yet parted",
        ["UserProgress uses PartCardUIAdapter"] = "not yet parted",
        ["UserProgress uses ReplayController"] = "not yet parted",
        ["UserProgress uses RestoreProfileWindowConfig"] = "not yet parted",
        ["UserProgress uses RoverBlackBox"] = "not yet parted",
        ["UserProgress uses RoverPhysicsElement"] = "not yet parted",
        ["UserProgress uses UIManager"] = "not yet parted",
        ["WindowUI uses AnalyticsManager"] = "not yet parted",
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
