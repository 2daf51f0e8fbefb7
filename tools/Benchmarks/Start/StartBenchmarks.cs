using System.Diagnostics;
using Dunetrekka.Game;

namespace Dunetrekka.Benchmarks;

/// <summary>The way into the menu: services, catalogues, texts, configuration, login and scenes, without the time for drawing.</summary>
static class StartBenchmarks
{
    public const string ColdStart = "--game-start", Window = "--window-start";

    public static IEnumerable<Benchmark> All =>
    [
        new("start: to the menu in milliseconds, in a new process", 2000, () => Rounds.LowerQuarter(9, () => Rounds.InNewProcess(ColdStart))),
        new("start: to the garage in the real window, not the first time, in seconds", 2, SecondStart),
    ];

    /// <summary>The lower quarter of what comes after a first start, since a busy machine only ever adds to a time.</summary>
    static double SecondStart() => Tourist.Send<double>([Window], isEquipped: true, times: 6)[1..].Order().ElementAt(1);

    /// <summary>What a new process does for <see cref="Window"/>: starts the game until no cover is on.</summary>
    public static int Open(string folder) => Tourist.Go(folder, async tourist =>
    {
        await tourist.Arrive(GameModeState.IN_MAIN_MENU);
        Tourist.Report(folder, (DateTime.Now - Process.GetCurrentProcess().StartTime).TotalSeconds);
    });

    /// <summary>What a new process does for <see cref="ColdStart"/>: starts the game and prints how long it took.</summary>
    public static void Start(string language, string? content)
    {
        var folder = Directory.CreateTempSubdirectory("start").FullName;
        var start = Stopwatch.GetTimestamp();
        var setup = new GameSetup("Benchmark", () =>
        {
            App.Preferences.Set(PrefsPresets.GDPRAccepted, 1);
            App.Preferences.Set(PrefsPresets.PrefLanguage, language);
            GameScenes.Open();
        })
        { DataFolder = folder };
        if (content is not null) setup = setup with { ContentFolder = content };
        using (var host = new HeadlessHost(setup))
            while (GameModeManager.Instance.State is not (GameModeState.IN_MAIN_MENU or GameModeState.WAITING_RUN)) host.Step();
        Console.WriteLine(Stopwatch.GetElapsedTime(start).TotalMilliseconds);
        Directory.Delete(folder, recursive: true);
    }
}
