using Dunetrekka.Game;

namespace Dunetrekka.Benchmarks;

static class LanguageBenchmarks
{
    const string Russian = "Russian";

    static readonly UiWindows[] Windows =
        [UiWindows.Shop, UiWindows.StarRoad, UiWindows.Missions, UiWindows.Settings, UiWindows.PopUpSelectLanguage];

    public static IEnumerable<Benchmark> All =>
    [
        new("languages: start in Russian, to that with English alone", 1.1, StartInRussian),
        new("languages: objects gained from the first change to the tenth", 0,
            () => GarageBenchmarks.InMenu(GainedByChanges, ReachSecondMission)),
    ];

    static double StartInRussian()
    {
        var content = Path.Combine(AppContext.BaseDirectory, "content");
        var englishAlone = Directory.CreateTempSubdirectory("english");
        var texts = englishAlone.CreateSubdirectory("texts");
        Directory.CreateSymbolicLink(Path.Combine(texts.FullName, Languages.English), Path.Combine(content, "texts", Languages.English));
        foreach (var entry in new DirectoryInfo(content).GetFileSystemInfos().Where(entry => entry.Name != texts.Name))
            File.CreateSymbolicLink(Path.Combine(englishAlone.FullName, entry.Name), entry.FullName);
        var ratios = Enumerable.Range(0, 15)
            .Select(_ => Start(Russian, content) / Start(Languages.English, englishAlone.FullName)).Order().ToList();
        englishAlone.Delete(recursive: true);
        return ratios[ratios.Count / 2];

        static double Start(string language, string content) => Rounds.InNewProcess(StartBenchmarks.ColdStart, language, content);
    }

    /// <summary>The services must know of it, or a load leads into the first race.</summary>
    static void ReachSecondMission(UserProgress progress) =>
        progress.FinishCompanyMission("l1_m1", [9000], CurrencyItem.ZeroCoins, new(99, 0), new(99, 0), []);

    static double GainedByChanges(HeadlessHost host)
    {
        var ui = UIManager.Instance;
        var game = GameModeManager.Instance;
        var languages = Languages.Offered.ToList();
        var counts = Enumerable.Range(1, 10).Select(change =>
        {
            CoreData.BasicUserProfile!.UserLanguage = languages[change % languages.Count];
            var session = LoadScope.Session;
            game.SetGameState(GameModeState.TO_MAIN_MENU_WITH_LANGUAGE_CHANGE);
            if (!host.StepUntil(() => session.IsDestroyed && game.State == GameModeState.IN_MAIN_MENU))
                throw new InvalidOperationException($"The game is in {game.State} instead of the menu.");
            foreach (var window in Windows)
            {
                ui.CloseAllWindows();
                ui.OpenWindow(window);
                host.StepSeconds(1);
            }
            return App.Scenes.Loaded.Append(game.Object.Scene!).Distinct().SelectMany(scene => scene.Objects).Sum(Count);
        }).ToList();
        return counts[^1] - counts[0];

        static int Count(SceneObject thing) => 1 + thing.Children.Sum(Count);
    }
}
