using System.Text.Json.Nodes;
using static Dunetrekka.Game.GameModeState;

namespace Dunetrekka.Game.Tests.Start.Flow;

public class GameFlowTests
{
    readonly List<GameModeState> states = [];

    static GameModeManager Game => GameModeManager.Instance;

    static UserProgress Progress => CoreData.BasicUserProgress!;

    [Fact]
    public void A_new_player_agrees_wins_the_first_race_and_goes_on_to_the_next_mission()
    {
        using var run = new TestRun(GameScenes.Open);
        App.Preferences.Set("Leftover", 1);
        run.Host.StepSeconds(2);
        Assert.Equal(NONE, Game.State);
        Assert.Equal([SceneNames.Root], from scene in App.Scenes.Loaded select scene.Name);

        Agree(run);
        Follow();
        run.WaitFor(WAITING_RUN);
        Assert.Equal([SceneNames.Root, SceneNames.Uber], from scene in App.Scenes.Loaded select scene.Name);
        Assert.False(App.Preferences.Has("Leftover"));
        Assert.Equal(1, App.Preferences.GetInt(PrefsPresets.IsFirstLaunch));
        run.Host.StepSeconds(3);
        Assert.Equal((WAITING_RUN, 0f), (Game.State, TimeManager.Instance.RaceTime.Value));

        var coins = CurrencyManager.BalanceOf(CurrencyTypes.COINS);
        run.DriveToFinish();
        Assert.Equal(
        [
            TO_MAIN_MENU_FROM_LOADER, IN_MAIN_MENU, TO_GAME_SCENE_ON_FIRST_MISSION,
            TO_GAME_SCENE_FROM_CONSTRUCTOR, IN_GAME_SCENE, WAITING_RUN, RUN_GAME, GAME_RUNING, FINISH,
        ], states);

        run.Press("Mission 2");
        var first = Progress.CompanyMissions.Value["l1_m1"];
        Assert.Equal((true, 3), (first.IsCompleted, first.Stars));
        var rewards = first.DataItem.OneTimeRewards.Select(reward => reward.Guaranteed.FirstCurrency!).ToArray();
        Assert.Equal(coins + first.TotalCoins + rewards[0].Price, CurrencyManager.BalanceOf(CurrencyTypes.COINS));
        Assert.Equal(rewards[1].Price, CurrencyManager.BalanceOf(CurrencyTypes.KEYCARDS));
        run.WaitFor(IN_MAIN_MENU);
        Assert.Equal("l1_m2", Progress.CurrentMission.ID);

        run.Press("PLAY");
        run.WaitFor(WAITING_RUN);
        run.Host.StepSeconds(1);
        run.Host.Press(Key.Escape);
        run.Press("Give up");
        run.Press("OK");
        Assert.Equal(IN_MAIN_MENU, Game.State);
        Assert.True(UIManager.Instance.IsScreenOpen(UiScreens.Constructor));
    }

    [Fact]
    public void Losing_the_focus_pauses_a_run_and_nothing_else()
    {
        using var run = RunningGame.Start().EnterMenu();
        run.Host.StepSeconds(1);
        run.Host.Focus(false);
        Assert.Equal(WAITING_RUN, Game.State);

        run.Host.Press(Key.Right);
        run.Host.Focus(false);
        Assert.Equal((PAUSE, 0f), (Game.State, App.Time.Scale));
        run.Host.Focus(true);
        run.Host.StepSeconds(1);

        run.Host.Press(Key.Escape);
        Assert.Equal((GAME_RUNING, 1f), (Game.State, App.Time.Scale));
    }

    [Theory]
    [InlineData(GAME_RUNING, 1)]
    [InlineData(PAUSE, 1)]
    [InlineData(FINISH, 1)]
    [InlineData(FINISH, 2.5)]
    public void A_reload_starts_the_game_anew_whatever_is_going_on(GameModeState during, double seconds)
    {
        using var run = RunningGame.Start().FinishFirstRace();
        run.Press("PLAY");
        run.Host.StepSeconds(1);
        run.Host.Press(Key.Right);
        Game.SetGameState(during);
        run.Host.StepSeconds(seconds);
        var old = RoverBlackBox.Instance!;
        Follow();

        GameManager.Instance.ReloadGame();
        GameManager.Instance.ReloadGame();
        run.WaitFor(IN_MAIN_MENU);
        run.Host.StepSeconds(3);
        Assert.Equal([NONE, TO_MAIN_MENU_FROM_LOADER, IN_MAIN_MENU], states);
        Assert.True(old.IsDestroyed);
        Assert.False(UIManager.Instance.HasOpenWindow);
        Assert.False(TimeManager.Instance.IsRaceTimerActive);
        Assert.Empty(from ghosts in App.Scenes.FindAll<ReplayController>() where ghosts.Object.Scene!.Name != SceneNames.Uber select ghosts);
        Assert.Equal(LoudnessOf(run, AudioClipTypes.Interface), LoudnessOf(run, AudioClipTypes.Sfx), 0.05f);
        AssertNothingIsCovered();
        Assert.Equal(0, App.Preferences.GetInt(PrefsPresets.IsFirstLaunch));
    }

    [Fact]
    public void The_menu_comes_back_in_another_language()
    {
        using var run = RunningGame.Start().FinishFirstRace();
        var texts = JsonNode.Parse(App.Files.ReadText("localization")!)!;
        texts["German"] = new JsonObject { ["start_campaign_button"] = "LOS" };
        App.Files.Write("localization", texts.ToJsonString());
        CoreData.BasicUserProfile!.UserLanguage = "German";
        Follow();

        Game.SetGameState(TO_MAIN_MENU_WITH_LANGUAGE_CHANGE);
        run.WaitFor(IN_MAIN_MENU);
        run.Host.StepSeconds(1);
        AssertNothingIsCovered();
        run.Press("LOS");
        Assert.Equal([TO_MAIN_MENU_WITH_LANGUAGE_CHANGE, IN_MAIN_MENU, TO_GAME_SCENE_FROM_CONSTRUCTOR, IN_GAME_SCENE, WAITING_RUN], states);
    }

    [Fact]
    public void A_reload_during_a_load_lets_the_scene_arrive_first()
    {
        using var run = RunningGame.Start().FinishFirstRace();
        Follow();
        Game.SetGameState(TO_MAIN_MENU_WITH_LANGUAGE_CHANGE);
        run.Host.StepSeconds(1);
        Assert.NotEqual(IN_MAIN_MENU, Game.State);

        GameManager.Instance.ReloadGame();
        run.WaitFor(TO_MAIN_MENU_FROM_LOADER);
        run.WaitFor(IN_MAIN_MENU);
        run.Host.StepSeconds(1);
        Assert.Equal([TO_MAIN_MENU_WITH_LANGUAGE_CHANGE, IN_MAIN_MENU, NONE, TO_MAIN_MENU_FROM_LOADER, IN_MAIN_MENU], states);
        AssertNothingIsCovered();
    }

    /// <summary>Things, subscriptions, routines and pictures of a scene would all keep it in memory. It measures that of the process.</summary>
    [Fact(DisableParallelization = true)]
    public void Nothing_of_a_mission_is_left_after_the_next()
    {
        using var run = RunningGame.Start().FinishFirstRace();
        run.Press("PLAY");
        run.Host.StepSeconds(1);
        run.Host.Press(Key.Right, frames: 60);
        Game.SetGameState(REPAIRING);
        run.Host.StepSeconds(1);
        Game.SetGameState(REPAIRED);
        Game.SetGameState(FAIL, new FailStateContext(RaceEndReason.PilotGaveUp));
        run.Press("OK");
        run.Host.StepSeconds(1);
        var old = ThingsOfTheScene();
        var components = 0;
        var memory = 0L;
        for (var change = 1; change <= 12; change++)
        {
            var mission = change % 2 == 0 ? "l1_m2" : "l1_m1";
            Game.SetGameState(TO_MAIN_MENU_FROM_MISSION_SELECT, new ToMainMenuFromMissionSelectContext(mission, UserActivityGameState.Campaign));
            run.WaitFor(IN_MAIN_MENU);
            run.Host.StepSeconds(1);
            Assert.Equal(mission, Progress.CurrentMission.ID);
            if (change == 2)
            {
                components = App.Scenes.FindAll<Component>().Count();
                memory = GC.GetTotalMemory(forceFullCollection: true);
            }
        }
        Assert.Equal("", string.Join(", ", old.Where(thing => thing.IsAlive).Select(thing => thing.Target!.ToString()!).Distinct()));
        Assert.Equal(components, App.Scenes.FindAll<Component>().Count());
        Assert.InRange(GC.GetTotalMemory(forceFullCollection: true) - memory, long.MinValue, 500_000);
    }

    [Fact]
    public void The_parts_of_an_old_catalogue_are_forgotten_with_their_models()
    {
        using var run = RunningGame.Start().FinishFirstRace();
        var old = ModelsOfParts();
        GameManager.Instance.ReloadGame();
        run.WaitFor(NONE);
        run.WaitFor(IN_MAIN_MENU);
        run.Host.StepSeconds(1);
        GC.Collect();
        Assert.DoesNotContain(old, model => model.IsAlive);
    }

    [Fact]
    public void The_online_profile_hears_who_the_player_is_in_the_garage()
    {
        using var run = RunningGame.Start().EnterMenu();
        var requests = new List<string>();
        App.Log.Written += (_, text) => requests.Add(text);
        UIManager.Instance.SetScreen(UiScreens.Constructor);
        UIManager.Instance.SetScreen(UiScreens.None);
        UIManager.Instance.SetScreen(UiScreens.Constructor);
        Assert.Single(requests, text => text.Contains("profile_socialdata"));
    }

    [Fact]
    public void Without_an_endless_mission_the_campaign_goes_on()
    {
        using var run = RunningGame.Start(() => App.Preferences.Set(PrefsPresets.UserActivityGameState, (int)UserActivityGameState.Farming));
        run.EnterMenu();
        Assert.Equal("l1_m1", Progress.CurrentMission.ID);
    }

    [Fact]
    public void Whoever_takes_the_consent_back_stands_before_the_gate_again_which_quick_strokes_do_not_open()
    {
        using var run = RunningGame.Start().EnterMenu();
        Game.SetGameState(RELOAD_GAME);
        for (var stroke = 0; stroke < 25; stroke++)
        {
            run.Host.Press(Key.Enter);
            run.Host.StepSeconds(0.3);
        }
        Assert.Equal(NONE, Game.State);
        Assert.Equal(0, App.Preferences.GetInt(PrefsPresets.GDPRAccepted));
        Assert.False(GameManager.Instance.LoadingScreen.IsRunning);
        Assert.Equal([SceneNames.Root], from scene in App.Scenes.Loaded select scene.Name);

        Agree(run);
        run.WaitFor(WAITING_RUN);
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

        run.Press("Retry");
        run.Host.StepSeconds(1);
        Assert.True(step.Complete);
    }

    static void Agree(TestRun run) =>
        run.Host.Click(App.Scenes.FindAll<GDPRWindow>().Single().Object.GetBelow<CustomButton>()!.Object.Rect!.WorldCenter);

    /// <summary>Loudness of a sound on one channel alone.</summary>
    static float LoudnessOf(TestRun run, AudioClipTypes channel)
    {
        var heard = run.Host.RecordSound(AudioGroups.Of(channel));
        AudioManager.Instance.PlayAudioEffect(channel, AudioClipsEnum.LootBox);
        run.Host.StepSeconds(0.5);
        return heard.Samples.Max(sample => sample.X);
    }

    static void AssertNothingIsCovered()
    {
        Assert.Equal([SceneNames.Root, SceneNames.Uber], from scene in App.Scenes.Loaded select scene.Name);
        Assert.DoesNotContain(GameManager.Instance.FaderController.Object.Children, cover => cover.Active);
    }

    /// <summary>A method of its own, so that no local variable holds on to them.</summary>
    [System.Runtime.CompilerServices.MethodImpl(System.Runtime.CompilerServices.MethodImplOptions.NoInlining)]
    static WeakReference[] ThingsOfTheScene() =>
        [.. App.Scenes.FindAll<Component>().Where(thing => thing.Object.Scene!.Name == SceneNames.Uber).Select(thing => new WeakReference(thing))];

    [System.Runtime.CompilerServices.MethodImpl(System.Runtime.CompilerServices.MethodImplOptions.NoInlining)]
    static WeakReference[] ModelsOfParts() => [.. Progress.RoverParts.Value.Values.Select(part => new WeakReference(part.RPDI.ModelElement))];

    void Follow() => Game.OnGameStateChangeAction += (state, _) => states.Add(state);

    sealed class BrokenAtFirst : StartupCommand
    {
        int tries;

        protected override Task Load() => ++tries > 1 ? Task.CompletedTask : throw new IOException("The disk is full.");
    }
}
