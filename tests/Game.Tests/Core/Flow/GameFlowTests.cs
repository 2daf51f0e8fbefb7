using static Dunetrekka.Game.GameModeState;

namespace Dunetrekka.Game.Tests.Core.Flow;

public class GameFlowTests
{
    const string Accepted = PrefsPresets.GDPRAccepted;

    readonly List<GameModeState> states = [];

    static GameModeManager Game => GameModeManager.Instance;

    static ToyDriver Rover => App.Scenes.FindAll<ToyDriver>().Single();

    [Fact]
    public void A_new_player_agrees_drives_to_the_flag_and_is_back_at_the_start()
    {
        using var run = new TestRun(GameScenes.Open);
        App.Preferences.Set("Leftover", 1);
        run.Host.StepSeconds(2);
        Assert.Equal(NONE, Game.State);
        Assert.Equal([GameScenes.Root], from scene in App.Scenes.Loaded select scene.Name);

        Agree(run);
        Follow();
        WaitFor(IN_MAIN_MENU, run);
        Assert.Equal([GameScenes.Root, GameScenes.Uber], from scene in App.Scenes.Loaded select scene.Name);
        Assert.False(App.Preferences.Has("Leftover"));
        Assert.Equal(1, App.Preferences.GetInt(PrefsPresets.IsFirstLaunch));

        run.Host.StepSeconds(1);
        var start = Rover.Cockpit.Position.X;
        run.Host.Press(Key.Right, frames: 180);
        Assert.InRange(Rover.Cockpit.Position.X, start + 1, start + 50);
        Rover.Object.Position += new System.Numerics.Vector2(Playground.Finish, 10);
        WaitFor(IN_MAIN_MENU, run);
        Assert.Equal(start, Rover.Cockpit.Position.X, 0.5f);
        Assert.Equal(
        [
            TO_MAIN_MENU_FROM_LOADER, IN_MAIN_MENU,
            TO_GAME_SCENE_FROM_CONSTRUCTOR, IN_GAME_SCENE, WAITING_RUN, RUN_GAME, GAME_RUNING, FINISH,
            TO_MAIN_MENU_FROM_FAIL, IN_MAIN_MENU,
        ], states);
    }

    [Fact]
    public void Losing_the_focus_pauses_a_run_and_nothing_else()
    {
        using var run = StartInMenu();
        run.Host.Focus(false);
        Assert.Equal(IN_MAIN_MENU, Game.State);

        run.Host.Press(Key.Right);
        run.Host.Focus(false);
        Assert.Equal(PAUSE, Game.State);
        Assert.Equal(0, App.Time.Scale);
        run.Host.Focus(true);
        run.Host.StepSeconds(1);

        run.Host.Press(Key.Escape);
        Assert.Equal(GAME_RUNING, Game.State);
        Assert.Equal(1, App.Time.Scale);
    }

    [Theory]
    [InlineData(PAUSE, 1)]
    [InlineData(FINISH, 1)]
    [InlineData(FINISH, 2.1)]
    public void A_reload_starts_the_game_anew_whatever_is_going_on(GameModeState during, double seconds)
    {
        using var run = StartInMenu();
        run.Host.Press(Key.Right);
        Game.SetGameState(during);
        run.Host.StepSeconds(seconds);
        var old = Rover;
        Follow();

        GameManager.Instance.ReloadGame();
        GameManager.Instance.ReloadGame();
        WaitFor(IN_MAIN_MENU, run);
        run.Host.StepSeconds(3);
        Assert.Equal([NONE, TO_MAIN_MENU_FROM_LOADER, IN_MAIN_MENU], states);
        Assert.True(old.IsDestroyed);
        Assert.Equal([GameScenes.Root, GameScenes.Uber], from scene in App.Scenes.Loaded select scene.Name);
        Assert.DoesNotContain(GameManager.Instance.FaderController.Object.Children, cover => cover.Active);
        Assert.Equal(0, App.Preferences.GetInt(PrefsPresets.IsFirstLaunch));
    }

    [Fact]
    public void A_reload_during_a_load_lets_the_scene_arrive_first()
    {
        using var run = StartInMenu();
        Follow();
        Game.SetGameState(TO_MAIN_MENU_WITH_LANGUAGE_CHANGE);
        run.Host.StepSeconds(1);
        Assert.NotEqual(IN_MAIN_MENU, Game.State);

        GameManager.Instance.ReloadGame();
        WaitFor(TO_MAIN_MENU_FROM_LOADER, run);
        WaitFor(IN_MAIN_MENU, run);
        Assert.Equal([TO_MAIN_MENU_WITH_LANGUAGE_CHANGE, IN_MAIN_MENU, NONE, TO_MAIN_MENU_FROM_LOADER, IN_MAIN_MENU], states);
        Assert.Equal([GameScenes.Root, GameScenes.Uber], from scene in App.Scenes.Loaded select scene.Name);
    }

    [Fact]
    public void Another_mission_brings_a_new_scene_and_leaves_nothing_of_the_old_one()
    {
        using var run = StartInMenu();
        var (old, components) = (Rover, App.Scenes.FindAll<Component>().Count());
        CoreData.BasicUserProgress!.FarmingMissions.Value["l1_el"] = new(new() { ID = "l1_el", last_positions = [], record_position = new() });
        Game.SetGameState(TO_MAIN_MENU_FROM_MISSION_SELECT, new ToMainMenuFromMissionSelectContext("l1_el", UserActivityGameState.Farming));
        WaitFor(IN_MAIN_MENU, run);
        run.Host.StepSeconds(1);

        Assert.True(old.IsDestroyed);
        Assert.Equal(components, App.Scenes.FindAll<Component>().Count());
        Assert.Equal((int)UserActivityGameState.Farming, App.Preferences.GetInt(PrefsPresets.UserActivityGameState));
        Assert.Equal(UserActivityGameState.Farming, Game.CurrentUserActivityState);
    }

    [Fact]
    public void Without_an_endless_mission_the_campaign_goes_on()
    {
        using var run = RunningGame.Start(() => App.Preferences.Set(PrefsPresets.UserActivityGameState, (int)UserActivityGameState.Farming));
        run.EnterMenu();
        Assert.Equal("l1_m1", CoreData.BasicUserProgress!.CurrentMission.ID);
    }

    [Fact]
    public void Whoever_takes_the_consent_back_stands_before_the_gate_again()
    {
        using var run = StartInMenu();
        Game.SetGameState(RELOAD_GAME);
        WaitFor(NONE, run);
        run.Host.StepSeconds(3);
        Assert.Equal(0, App.Preferences.GetInt(Accepted));
        Assert.False(GameManager.Instance.LoadingScreen.IsRunning);
        Assert.Equal([GameScenes.Root], from scene in App.Scenes.Loaded select scene.Name);

        Agree(run);
        WaitFor(IN_MAIN_MENU, run);
    }

    [Fact]
    public void A_step_of_the_start_that_breaks_is_tried_again_when_the_player_says_so()
    {
        using var run = new TestRun();
        var step = new BrokenAtFirst();
        step.Execute();
        run.Host.StepSeconds(2);
        Assert.False(step.Complete);
        Assert.NotEmpty(run.TakeErrors());

        run.Host.Click(App.Scenes.FindAll<PushButton>().Single(button => button.Text == "Retry").Object.Rect!.WorldCenter);
        run.Host.StepSeconds(1);
        Assert.True(step.Complete);
    }

    static TestRun StartInMenu()
    {
        var run = RunningGame.Start().EnterMenu();
        run.Host.StepSeconds(1);
        return run;
    }

    static void Agree(TestRun run) =>
        run.Host.Click(App.Scenes.FindAll<GDPRWindow>().Single().Object.GetBelow<PushButton>()!.Object.Rect!.WorldCenter);

    static void WaitFor(GameModeState state, TestRun run) => Assert.True(run.Host.StepUntil(() => Game.State == state), $"{Game.State}");

    void Follow() => Game.OnGameStateChangeAction += (state, _) => states.Add(state);

    sealed class BrokenAtFirst : StartupCommand
    {
        int tries;

        protected override Task Load() => ++tries > 1 ? Task.CompletedTask : throw new IOException("The disk is full.");
    }
}
