using Dunetrekka.Game.Tests.Garage;
using Dunetrekka.LocalCloud;
using static Dunetrekka.Game.GameModeState;

namespace Dunetrekka.Game.Tests.WholeGame;

/// <summary>Plays the whole game without sense, on a computer where much goes wrong. The seed decides everything.</summary>
sealed partial class RandomPlayer : IDisposable
{
    const int ActionsTold = 40, StepsToGarage = 300, FirstHastySeed = 1000;

    readonly int seed;
    readonly Career career;
    readonly Random random;
    readonly TestRun run;
    readonly List<string> diary = [], desyncs = [];

    public RandomPlayer(int seed)
    {
        this.seed = seed;
        career = (Career)(seed % Enum.GetValues<Career>().Length);
        random = new(seed);
        run = new(() =>
        {
            App.Log.Written += (_, text) =>
            {
                if (text.Contains("desync", StringComparison.OrdinalIgnoreCase)) desyncs.Add(text);
            };
            if (career == Career.Festive) App.Preferences.Set(PrefsPresets.SeasonEnd, "2999-01-01");
            GameScenes.Open();
        });
    }

    /// <summary>The views that were open at some time.</summary>
    public SortedSet<string> Reached { get; } = [];

    static GameModeState State => GameModeManager.Instance.State;

    static UserProgress Progress => CoreData.BasicUserProgress!;

    static UIManager? Interface => App.Scenes.FindAll<UIManager>().FirstOrDefault();

    static Faults? Faults => LocalServices.Instance.Cloud is { IsCompletedSuccessfully: true } cloud ? cloud.Result.Faults : null;

    static string Design() =>
        Game.Backend.GetGarageJSON(DesignRepair.Mend([.. Building.Constructor.Elements.Select(part => part.ToData().ToSubclassRME())]));

    static bool IsInGarage => State == IN_MAIN_MENU && !Game.Backend.IsBusy
        && Interface is { IsScreenInFront: true, ProcessingWindowsCount: 0, RoverConstructorScreen.PartsButton.Object: var parts }
        && parts.IsInReach();

    /// <summary>Seldom lets a motion end.</summary>
    bool IsHasty => seed >= FirstHastySeed;

    HeadlessHost Host => run.Host;

    public void Play(int rounds, int actions)
    {
        var (count, calmPercent) = IsHasty ? (actions * 3, 94) : (actions, 88);
        try
        {
            if (career != Career.New) Advance();
            for (var round = 0; round < rounds; round++)
            {
                for (var i = 0; i < count; i++) Do(random.Next(100) < calmPercent ? Act : Disturb);
                ReturnToGarage();
                var rover = Design();
                Do(Restart);
                run.EnterMenu();
                if (State == IN_MAIN_MENU) Assert.Equal(rover, Design());
                ReturnToGarage();
            }
        }
        catch (Exception error)
        {
            var told = string.Join('\n', diary.TakeLast(ActionsTold));
            Assert.Fail($"Seed {seed} ({career}): {error}\n{string.Join('\n', run.TakeErrors())}\nThe last actions:\n{told}");
        }
    }

    public void Dispose() => run.Dispose();

    /// <summary>The net is well again, and the player only wants out: no restart may be needed for that.</summary>
    void ReturnToGarage()
    {
        Do(MendNet);
        for (var steps = 0; !RestsInGarage(); steps++)
        {
            Assert.True(steps < StepsToGarage, "The garage can't be reached.");
            Do(StepBack);
        }
        run.AssertWalletIsTheServices();
        Assert.Equal(1, App.Time.Scale);

        bool RestsInGarage()
        {
            if (IsInGarage) Do(() => Wait(seconds: 4));
            return IsInGarage;
        }
    }

    void StepBack()
    {
        var front = App.Scenes.FindAll<WindowUI>().LastOrDefault();
        if (front is PopUpQuitGame) Press(Key.Escape);
        else if (front is null && State is WAITING_RUN or GAME_RUNING && Progress.HasFirstMissionOnly) DriveToFinish();
        else if (random.Next(2) == 0 && !(State == IN_MAIN_MENU && Interface!.IsUnderShadow)) Press(Key.Escape);
        else Click();
        Host.StepSeconds(0.6);
    }

    void Do(Action action)
    {
        action();
        Reached.UnionWith(App.Scenes.FindAll<WindowUI>().Select(window => window.Object.Name));
        if (run.TakeErrors().Concat(desyncs).ToList() is [_, ..] errors) Assert.Fail(string.Join('\n', errors));
        if (App.IsQuitting) Restart();
    }

    void Note(string action)
    {
        var windows = string.Join(", ", App.Scenes.FindAll<WindowUI>().Select(window => window.Object.Name));
        diary.Add($"{App.Time.RealNow,7:F2} {State} [{windows}] {action}");
        App.Log.Info($"Player: {diary[^1]}");
    }

    T Any<T>(IReadOnlyList<T> all) => all[random.Next(all.Count)];
}
