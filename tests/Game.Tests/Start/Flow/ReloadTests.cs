using Dunetrekka.Game.Tests.Backend;
using Dunetrekka.Game.Tests.Data.Progress;
using Dunetrekka.LocalCloud;
using static Dunetrekka.Game.GameModeState;

namespace Dunetrekka.Game.Tests.Start.Flow;

/// <summary>What began before a load doesn't reach the game after it.</summary>
public class ReloadTests
{
    static GameModeManager Game => GameModeManager.Instance;

    static UserProgress Progress => CoreData.BasicUserProgress!;

    static Cloud Services => LocalServices.Instance.Cloud.Result;

    [Theory]
    [InlineData("v14-prod.json")]
    [InlineData("profile_login")]
    [InlineData("profile_get_daily_deals_config")]
    public void A_step_of_the_start_that_is_answered_after_a_reload_changes_nothing(string request)
    {
        using var run = RunningGame.Start().EnterMenu();
        var late = Hold(request);
        BackendSettings.DropBackendSettings();
        Game.SetGameState(TO_MAIN_MENU_WITH_PROGRESS_RESET);
        Assert.True(run.Host.StepUntil(() => late.IsHeld));
        Reload(run);

        var progress = Progress;
        var config = CoreData.BasicServerConfig;
        var deals = Progress.ShopDailyDealsConfig.Value;
        App.Log.Written += (_, text) => Assert.DoesNotContain("RegisterNewTimer", text);
        late.IsReleased = true;
        run.Host.StepSeconds(3);
        Assert.Equal((progress, config, deals), (Progress, CoreData.BasicServerConfig, Progress.ShopDailyDealsConfig.Value));
    }

    [Fact]
    public void A_claim_fails_with_a_reload_and_its_late_answer_pays_nothing()
    {
        using var run = RunningGame.Start().EnterMenu();
        var late = Hold("profile_ad_get_double");
        var coins = CurrencyManager.BalanceOf(CurrencyTypes.COINS);
        var claim = Progress.AdGetDoubleCurrencies([new(70, CurrencyTypes.COINS)]);
        Assert.True(run.Host.StepUntil(() => late.IsHeld));
        Reload(run);
        Assert.Equal(ClaimOutcome.Failed, run.Host.ResultOf(claim, atMostSeconds: 0.1).Outcome);

        late.IsReleased = true;
        run.Host.StepSeconds(40);
        Assert.Equal(coins + 70, CurrencyManager.BalanceOf(CurrencyTypes.COINS));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void An_ad_goes_with_a_reload_and_earns_nothing(bool isWatched)
    {
        using var run = RunningGame.Start().EnterMenu();
        run.Host.StepSeconds(2);
        var watching = AdWatcher.Watch(AdsPlacements.rewardedVideo);
        Assert.True(run.Host.StepUntil(() => Outside.OpenScreen != null));
        if (isWatched)
        {
            ((PracticeAdScreen)Outside.OpenScreen!).Watched += GameManager.Instance.ReloadGame;
            run.Host.StepSeconds(PracticeAdScreen.Seconds + 1);
        }
        else GameManager.Instance.ReloadGame();
        Assert.Null(Outside.OpenScreen);
        Assert.False(run.Host.ResultOf(watching));
    }

    [Fact]
    public void The_stores_question_goes_with_a_reload()
    {
        using var run = RunningGame.Start().EnterMenu();
        run.Host.StepSeconds(2);
        CoreData.BasicNativeStore.GetAllPurchases().First().Buy(_ => Assert.Fail("Nothing was bought."));
        Assert.True(run.Host.StepUntil(() => Outside.OpenScreen != null));
        Reload(run);
        Assert.Null(Outside.OpenScreen);
    }

    [Fact]
    public void A_change_of_language_lets_a_saved_rover_arrive_first()
    {
        using var run = RunningGame.Start().FinishFirstRace();
        for (var time = 0; time < 3; time++) Services.Faults.Add(Fault.LostRequest, "profile_save_rover");
        Progress.SaveFarmingRoverToGarage([.. Progress.Garage_1]);
        var before = Possessions.Describe();
        Game.SetGameState(TO_MAIN_MENU_WITH_LANGUAGE_CHANGE);
        run.WaitFor(IN_MAIN_MENU);
        Assert.Equal(before, Possessions.Describe());
    }

    [Theory]
    [InlineData("into the race")]
    [InlineData("to another mission")]
    [InlineData("to another language")]
    public void Another_profile_that_comes_late_finds_the_player_on_the_way_to(string elsewhere)
    {
        using var run = RunningGame.Start().FinishFirstRace();
        Services.Faults.Delay = TimeSpan.FromSeconds(1);
        Progress.MakeLinkingProfile(SocialManager.Instance.UserID, GameLinkingStates.OLD_PROFILE);
        run.Host.Step();
        Services.Faults.Delay = TimeSpan.Zero;
        var before = Progress;
        if (elsewhere == "into the race") Game.SetGameState(TO_GAME_SCENE_FROM_CONSTRUCTOR);
        else if (elsewhere == "to another language") Game.SetGameState(TO_MAIN_MENU_WITH_LANGUAGE_CHANGE);
        else Game.SetGameState(TO_MAIN_MENU_FROM_MISSION_SELECT, new ToMainMenuFromMissionSelectContext("l1_m1", UserActivityGameState.Campaign));
        Assert.True(run.Host.StepUntil(() => Progress != before && Game.State == IN_MAIN_MENU));
        run.Press("PLAY");
        run.WaitFor(WAITING_RUN);
    }

    [Fact]
    public void Nothing_is_seen_or_heard_of_a_player_who_took_the_consent_back()
    {
        using var run = RunningGame.Start().FinishFirstRace();
        var old = Progress;
        Services.Faults.Add(Fault.LostRequest, "profile_add_tutorial_step");
        old.AddTutorialStep(98);
        run.Host.Step(3);
        var late = Hold(old.UserID);
        Game.SetGameState(RELOAD_GAME);
        Assert.Equal(0, new Preferences(App.Files).GetInt(PrefsPresets.GDPRAccepted));

        old.AddTutorialStep(99);
        run.Host.StepSeconds(3);
        run.Host.Wind(TimeSpan.FromDays(8));
        run.Host.StepSeconds(3);
        Assert.False(late.IsHeld);
        Assert.False(UIManager.Instance.TopPanel.IsRunning);
    }

    [Theory]
    [InlineData(RELOAD_GAME)]
    [InlineData(TO_MAIN_MENU_WITH_LANGUAGE_CHANGE)]
    [InlineData(TO_MAIN_MENU_FROM_MISSION_SELECT)]
    public void Waiting_windows_and_blocks_of_the_screen_go_with_the_scene(GameModeState way)
    {
        using var run = RunningGame.Start().FinishFirstRace();
        var ui = UIManager.Instance;
        ui.OpenWindow(UiWindows.Missions);
        var waiting = ui.OpenWindow(UiWindows.WithdrawConsent);
        run.Host.StepSeconds(1);
        ui.BlockScreen();
        ui.ActivateRootRaycaster(false);
        var opened = new List<WindowUI>();
        ui.WindowWasOpened += opened.Add;

        Game.SetGameState(way, new ToMainMenuFromMissionSelectContext("l1_m1", UserActivityGameState.Campaign));
        run.Host.StepSeconds(6);
        Assert.DoesNotContain(waiting, opened);
        Assert.Equal((0, true), (ui.ProcessingWindowsCount, ui.OverlayCanvas.CatchesPointer));
    }

    [Fact]
    public void A_manager_that_is_asked_for_before_its_scene_gives_way_to_the_real_one()
    {
        using var run = RunningGame.Start();
        run.Host.Step(4);
        var standIn = CameraManager.Instance;
        Assert.Contains(nameof(CameraManager), Assert.Single(run.TakeErrors()));
        run.EnterMenu();
        Assert.Equal((true, SceneNames.Uber), (standIn.IsDestroyed, CameraManager.Instance.Object.Scene!.Name));
    }

    static void Reload(TestRun run)
    {
        GameManager.Instance.ReloadGame();
        run.EnterMenu();
        run.Host.StepSeconds(1);
    }

    /// <summary>The services carry out the next request with this text, but their answer waits.</summary>
    static LateAnswer Hold(string text)
    {
        var late = new LateAnswer();
        Web.AnswerWith(async request =>
        {
            var answer = await Services.Answer(request);
            var asked = request.RequestUri + (request.Content == null ? "" : await request.Content.ReadAsStringAsync());
            if (late.IsHeld || !asked.Contains(text)) return answer;
            late.IsHeld = true;
            while (!late.IsReleased) await App.Work.NextFrame();
            return answer;
        });
        return late;
    }

    sealed class LateAnswer
    {
        public bool IsHeld { get; set; }

        public bool IsReleased { get; set; }
    }
}
