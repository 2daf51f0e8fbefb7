using System.Diagnostics;
using System.Runtime.CompilerServices;
using System.Text.Json;
using Dunetrekka.Contract;
using Dunetrekka.Game;
using Dunetrekka.RaceRunner;
using static Dunetrekka.Game.GameModeState;

namespace Dunetrekka.Benchmarks;

/// <summary>Plays the whole game in a real window, and fails when something that he waits for doesn't happen.</summary>
sealed class Tourist
{
    /// <summary>The first mission with water.</summary>
    public const string Mission = "l1_m2";

    const string ReportFile = "report.json";

    Tourist() { }

    public FrameWatch Watch { get; } = new();

    static GameModeManager Game => GameModeManager.Instance;

    static UserProgress Progress => CoreData.BasicUserProgress!;

    /// <summary>A mission of each planet.</summary>
    public static IEnumerable<string> Planets =>
        GameLocationsManager.Instance.GetAllSortedLocations().Select(planet => planet.CompanyMissions[1].ID);

    static bool IsCovered => GameManager.Instance.FaderController.Object.Children.Any(cover => cover.Active);

    /// <summary>
    /// Starts this program anew, with a data folder as its last argument, and returns what it has reported. With several times, each finds
    /// what the earlier ones have left there.
    /// </summary>
    public static T[] Send<T>(string[] arguments, bool isEquipped, int times = 1)
    {
        var folder = Directory.CreateTempSubdirectory("tour").FullName;
        try
        {
            if (isEquipped) Equip(folder);
            return [.. Enumerable.Range(0, times).Select(_ => Go())];
        }
        finally { Directory.Delete(folder, recursive: true); }

        T Go()
        {
            using var process = Process.Start(new ProcessStartInfo(Environment.ProcessPath!, [.. arguments, folder])
            {
                RedirectStandardOutput = true, RedirectStandardError = true,
                // The driver remembers shaders, but only those of this folder's player.
                Environment = { ["MESA_SHADER_CACHE_DIR"] = Path.Combine(folder, "shaders") },
            })!;
            process.BeginOutputReadLine();
            var errors = process.StandardError.ReadToEnd();
            process.WaitForExit();
            if (process.ExitCode != 0) throw new InvalidOperationException($"{string.Join(' ', arguments)} failed:\n{errors}");
            return JsonSerializer.Deserialize<T>(File.ReadAllText(Path.Combine(folder, ReportFile)))!;
        }
    }

    public static void Report<T>(string folder, T findings) =>
        File.WriteAllText(Path.Combine(folder, ReportFile), JsonSerializer.Serialize(findings));

    /// <summary>Starts the game as its own program does, and returns the exit code.</summary>
    /// <param name="framesPerPicture">None for the pace of real play.</param>
    public static int Go(string folder, Func<Tourist, Task> tour, int? framesPerPicture = null)
    {
        return WindowHost.Run(new("Benchmark", Start) { DataFolder = folder, FramesPerPicture = framesPerPicture });

        async void Start()
        {
            TutorialManager.SkipTutorialsFromDebug = App.Preferences.Has(PrefsPresets.GDPRAccepted);
            var tourist = new Tourist();
            GameScenes.Open();
            try { await tour(tourist); }
            catch (Exception error) { App.Log.Error($"{error}"); }
            App.Quit(App.Log.Errors);
        }
    }

    public async Task Wait(double seconds)
    {
        for (var end = App.Time.RealNow + seconds; App.Time.RealNow < end;) await App.Work.NextFrame();
    }

    public async Task Until(Func<bool> condition, [CallerArgumentExpression(nameof(condition))] string what = "")
    {
        const double Patience = 90;
        for (var end = App.Time.RealNow + Patience; !condition(); await App.Work.NextFrame())
            if (App.Time.RealNow > end) throw new TimeoutException($"Waited in vain for {what}, in {Game.State}.");
    }

    /// <summary>Frames count from when the covers have gone.</summary>
    public async Task Arrive(GameModeState state)
    {
        Watch.Subject = null;
        await Until(() => Game.State == state && !IsCovered);
    }

    public Task TravelTo(string mission)
    {
        Choose(mission);
        return Arrive(IN_MAIN_MENU);
    }

    /// <summary>Does something that opens a window, and looks at it for a while.</summary>
    public async Task<WindowUI> See(UiWindows id, Action? open = null)
    {
        Watch.Subject = $"{id}";
        open?.Invoke();
        await Until(() => Shown(id) is not null, $"{id}");
        var window = Shown(id)!;
        await Wait(1.2);
        return window;
    }

    /// <summary>From the garage to the start, with the mission's solution.</summary>
    public async Task LeaveGarage()
    {
        Watch.Subject = null;
        UIManager.Instance.CloseAllWindows();
        Progress.SaveCompanyRoverToGarage(Solution.Load(Progress.CurrentMission.ID).Design);
        RoverConstructor.Instance.InstanceRME();
        await Wait(0.5);
        Watch.Subject = "from the garage to the start";
        Game.SetGameState(TO_GAME_SCENE_FROM_CONSTRUCTOR);
        await Until(() => Game.State == WAITING_RUN);
        await Wait(1);
    }

    /// <summary>He drives until the driver is destroyed.</summary>
    public async Task<SceneObject> SetOff()
    {
        Watch.Subject = "the first push";
        var driver = App.Scenes.Active.Create("Driver").Add(new MissionDriver([], seed: 0));
        await Until(() => Game.State == GAME_RUNING);
        await Wait(0.5);
        return driver.Object;
    }

    /// <summary>A blow to a wheel, and then one that breaks it.</summary>
    public async Task Crash()
    {
        var part = RoverBlackBox.Instance!.GetRoverPhysicsModel.First(one => one.PartDataItem.PartCategory == RoverPartCategories.Wheel);
        Watch.Subject = "the first hit";
        part.BringDamageToPart(part.MaxHealth * 0.6f);
        await Until(() => App.Scenes.FindAll<DamageText>().Any());
        await Wait(1);
        Watch.Subject = "the first break";
        part.BringDamageToPart(part.MaxHealth);
        await Until(() => part.ElementState == ElementStates.Broken);
        await Wait(1);
    }

    /// <summary>Leaves a player in a folder who may go to all planets in the festive season, and stands in the garage of <see cref="Mission"/>.</summary>
    static void Equip(string folder)
    {
        using (var host = Enter())
        {
            host.StepSeconds(1);
            foreach (var mission in Planets.Reverse()) new Belongings(mission).HandOver(Path.Combine(folder, "profiles.db"));
        }
        using (var host = Enter())
        {
            Choose(Mission);
            host.StepSeconds(5);
        }

        HeadlessHost Enter()
        {
            var host = new HeadlessHost(new("Benchmark", () =>
            {
                App.Preferences.Set(PrefsPresets.GDPRAccepted, 1);
                App.Preferences.Set(PrefsPresets.SeasonEnd, "2999-01-01");
                App.Preferences.Set(PrefsPresets.IsShownXmasRouletteBanner2022, 1);
                TutorialManager.SkipTutorialsFromDebug = true;
                GameScenes.Open();
            })
            { DataFolder = folder }, DateTime.UtcNow);
            host.StepUntil(() => Game.State is IN_MAIN_MENU or WAITING_RUN);
            host.StepSeconds(2);
            return host;
        }
    }

    static WindowUI? Shown(UiWindows id) =>
        UIManager.Instance.Object.GetAllBelow<WindowUI>().FirstOrDefault(window => window.Object.Name == $"{id}");

    static void Choose(string mission) =>
        Game.SetGameState(TO_MAIN_MENU_FROM_MISSION_SELECT, new ToMainMenuFromMissionSelectContext(mission, UserActivityGameState.Campaign));
}
