using System.Net;
using System.Numerics;
using Dunetrekka.LocalCloud;
using static Dunetrekka.Game.GameModeState;

namespace Dunetrekka.Game.Tests.Race;

public class ResultsTests
{
    static GameModeManager Game => GameModeManager.Instance;

    static RaceStatsWindow Results => UIManager.Instance.FinishWindowController;

    static WindowUI Bonus => UIManager.Instance.GetWindowByType(UiWindows.FinishRaceAdBonusPopup)!;

    static WindowUI Offer => UIManager.Instance.GetWindowByType(UiWindows.ContinueFromCheckPoint)!;

    static Faults Faults => LocalServices.Instance.Cloud.Result.Faults;

    static int Coins => CurrencyManager.BalanceOf(CurrencyTypes.COINS);

    [Fact]
    public void A_new_press_skips_with_all_sounds_and_the_next_enter_goes_on()
    {
        using var run = RunningGame.Start().EnterMenu();
        run.DriveToFinish();
        Results.Close();
        var heard = new List<AudioClipsEnum>();
        AudioManager.Instance.Played += heard.Add;
        UIManager.Instance.OpenWindow(UiWindows.RaceStats, Win());

        run.Host.Press(Key.Enter, frames: 40);
        Assert.Empty(Results.Object.GetAllBelow<RaceStatsButtonView>());
        run.Host.Step();
        run.Host.Press(Key.Space);
        run.Host.Step(6);
        Assert.Equal(2, Results.Object.GetAllBelow<RaceStatsButtonView>().Count());
        Assert.Equal([AudioClipsEnum.LevelFinishStars_1, AudioClipsEnum.LevelFinishStars_2], heard.Where(id => $"{id}".Contains("Stars_")));
        Assert.False(Bonus.IsActive);

        run.Host.Press(Key.Space);
        run.Host.Press(Key.Escape);
        Assert.True(Results.IsActive);
        run.Host.Press(Key.Enter);
        run.WaitFor(IN_MAIN_MENU);
        Assert.Equal("l1_m2", CoreData.BasicUserProgress!.CurrentMission.ID);
    }

    [Fact]
    public void The_driver_is_drawn_by_the_time_that_the_results_show_him()
    {
        using var run = RunningGame.Start().EnterMenu();
        UIManager.Instance.OpenWindow(UiWindows.PreFinishWindow, Win());
        run.Host.StepSeconds(1.5);
        UIManager.Instance.OpenWindow(UiWindows.RaceStats, Win());
        run.Host.Step();
        var pieces = Results.Object.Find("Stage/Content/Glory/Pilot")!.GetAllBelow<Image>().Select(image => image.Sprite!);
        Assert.True(App.Assets.Drawing(pieces).IsCompleted);
    }

    [Fact]
    public void Clicks_that_skip_the_show_play_no_ad_that_comes_to_lie_under_them()
    {
        using var run = RunningGame.Start().EnterMenu();
        Show(run, Win());
        var place = PlaceOf(Results, "Double");
        Results.Close();
        run.Host.StepSeconds(1);
        UIManager.Instance.OpenWindow(UiWindows.RaceStats, Win());
        for (var click = 0; click < 12; click++)
        {
            run.Host.StepSeconds(0.4);
            run.Host.Click(place);
        }
        Assert.True(UIManager.Instance.IsInFront(Results));
        Assert.Equal(place, PlaceOf(Results, "Double"));
    }

    [Fact]
    public void Coins_are_doubled_once_and_only_for_a_whole_ad()
    {
        using var run = RunningGame.Start().EnterMenu();
        run.DriveToFinish();
        Results.Close();
        Show(run, Win());
        var before = Coins;

        Click(run, Results, "Double");
        run.Choose("Close");
        run.Host.StepSeconds(3);
        Assert.Equal((before, true), (Coins, UIManager.Instance.IsInFront(Results)));

        for (var i = 0; i < 2; i++)
        {
            Click(run, Results, "Double");
            run.Host.StepSeconds(PracticeAdScreen.Seconds + 5);
            Assert.Equal((before + 7, true), (Coins, UIManager.Instance.IsInFront(Results)));
        }
    }

    [Fact]
    public void The_bonus_is_offered_from_the_fourth_mission_on_and_pays_for_an_ad()
    {
        using var run = RunningGame.Start().EnterMenu();
        run.DriveToFinish();
        run.Host.StepSeconds(9);
        Assert.False(Bonus.IsActive);
        Results.Close();

        var config = Win();
        var rewards = GameMissionsManager.Instance.GetGameItemByID("l1_m1").OneTimeRewards;
        config.OneTimeRewards.AddRange(rewards.Select(reward => (reward, true)));
        CoreData.BasicUserProgress!.CompanyMissions.Value["l1_m4"] = new("l1_m4");
        CoreData.BasicUserProgress.ActiveCompanyMissionID.Value = "l1_m4";
        Show(run, config);
        var (coins, keycards) = (Shown(CurrencyTypes.COINS), Shown(CurrencyTypes.KEYCARDS));
        Click(run, Bonus, "Claim");
        run.Choose("Close");
        run.Host.StepSeconds(3);
        Assert.Equal((coins, true), (Coins, Bonus.IsActive));

        Click(run, Bonus, "Claim");
        run.Host.StepSeconds(PracticeAdScreen.Seconds + 3);
        Assert.Equal((coins + 30, keycards + 1, false), (Shown(CurrencyTypes.COINS), Shown(CurrencyTypes.KEYCARDS), Bonus.IsActive));

        static int Shown(CurrencyTypes currency) => CurrencyManager.GetCurrency(currency).BarBalanceItem.Price;
    }

    [Theory, InlineData("l1_m1", true), InlineData("l1_m8", false)]
    public void A_win_leads_on_only_where_a_next_mission_is_open(string mission, bool leadsOn)
    {
        using var run = RunningGame.Start().EnterMenu();
        CoreData.BasicUserProgress!.CompanyMissions.Value.TryAdd(mission, new(mission));
        CoreData.BasicUserProgress.ActiveCompanyMissionID.Value = mission;
        run.DriveToFinish();
        run.Host.StepSeconds(9);
        var buttons = from button in Results.Object.GetAllBelow<CustomButton>() where button.IsRunning select button.Text;
        Assert.Equal(leadsOn ? ["Mission 2"] : [], buttons.Where(text => text?.StartsWith("Mission ") == true));
    }

    [Fact]
    public void A_refused_doubling_gives_nothing_frees_the_screen_and_accepts_no_further_ad()
    {
        using var run = RunningGame.Start().EnterMenu();
        Show(run, Win());
        var before = Coins;
        var refusal = new Reply(HttpStatusCode.OK, """{ "data": { "profileAndRewardResponse": { "rewards": [], "profile": {} } } }""");
        Faults.Add(new Fault(false, refusal), "profile_ad_get_double");

        for (var i = 0; i < 2; i++)
        {
            Click(run, Results, "Double");
            run.Host.StepSeconds(PracticeAdScreen.Seconds + 5);
            Assert.Equal((before, true), (Coins, UIManager.Instance.IsInFront(Results)));
        }
    }

    [Fact]
    public void A_presentation_that_is_cut_short_leaves_no_sound_waiting()
    {
        using var run = RunningGame.Start().EnterMenu();
        UIManager.Instance.OpenWindow(UiWindows.RaceStats, Win());
        run.Host.StepSeconds(0.8);
        Results.Close();
        run.Host.StepSeconds(4);
        Assert.Empty(AudioManager.Instance.LiveHandles);
    }

    [Fact]
    public void A_loss_shows_only_the_links_that_there_are_and_nothing_of_the_last_win()
    {
        using var run = RunningGame.Start().EnterMenu();
        Show(run, Win());
        Results.Close();
        var mission = GameMissionsManager.Instance.GetGameItemByID("l1_m1");
        mission.YouTubeURL = "";
        mission.DiscordURL = "https://example.org/chat";
        Show(run, new() { EndReason = RaceEndReason.FuelEmpty, MissionID = "l1_m1", FastRestart = RaceStatsFinalAction.FastRestart() });

        Assert.Equal(["Chat", "FastRestart"], Results.Object.GetAllBelow<CustomButton>().Select(button => button.Object.Name));
        Assert.Empty(Results.Object.GetAllBelow<RaceStatsRewardView>());
        Click(run, Results, "Chat");
        Assert.Equal([new Uri(mission.DiscordURL)], run.Host.OpenedLinks);
    }

    [Theory]
    [InlineData(RaceEndReason.FuelEmpty, FUEL_EMPTY)]
    [InlineData(RaceEndReason.PilotDown, FAIL)]
    public void An_ad_closed_early_starts_the_checkpoints_countdown_afresh_and_its_end_declines(RaceEndReason reason, GameModeState end)
    {
        using var run = ProposeCheckpoint(reason);
        run.Host.StepSeconds(3);
        Click(run, Offer, "Ad");
        run.Choose("Close");
        run.Host.StepSeconds(4.5);
        Assert.Equal(WAITING_CHECKPOINT, Game.State);
        run.Host.StepSeconds(1.5);
        Assert.Equal((end, true), (Game.State, Results.IsActive));
    }

    [Theory]
    [InlineData("Crystals", 0, 0)]
    [InlineData("Ad", 0, 3)]
    [InlineData("Ad", 1.5f, 3)]
    public void A_checkpoint_is_had_for_crystals_or_an_ad_even_with_a_late_reward(string button, float lateness, int crystalsLeft)
    {
        using var run = ProposeCheckpoint(RaceEndReason.PilotDown);
        Outside.Faults.SecondsToLateReward = lateness;
        Click(run, Offer, button);
        Assert.Equal(crystalsLeft, CurrencyManager.BalanceOf(CurrencyTypes.CRYSTALS));
        run.Host.StepSeconds(12);
        Assert.Equal((WAITING_RUN, false), (Game.State, Offer.IsActive));
    }

    [Fact]
    public void Missing_crystals_hold_the_countdown_until_their_message_has_closed()
    {
        using var run = ProposeCheckpoint(RaceEndReason.PilotDown);
        CurrencyManager.AddCurrency(new(-1, CurrencyTypes.CRYSTALS), updateBar: true);
        Click(run, Offer, "Crystals");
        run.Host.StepSeconds(8);
        run.Host.Press(Key.Escape);
        run.Host.StepSeconds(4.5);
        Assert.Equal((WAITING_CHECKPOINT, 2), (Game.State, CurrencyManager.BalanceOf(CurrencyTypes.CRYSTALS)));
        run.Host.StepSeconds(1);
        Assert.Equal(FAIL, Game.State);
    }

    [Fact]
    public void A_new_countdown_ends_the_earlier_one_and_ignores_the_time_scale()
    {
        using var run = RunningGame.Start().EnterMenu();
        var ring = CountdownTimerUI.AddTo(UIManager.Instance.EffectsLayer);
        var ends = 0;
        ring.OnTimerDown += () => ends++;
        App.Time.Scale = 0;
        ring.Play(2);
        run.Host.StepSeconds(1);
        ring.Play(4);
        run.Host.StepSeconds(2.5);
        Assert.Equal((0, "2"), (ends, ring.Object.GetBelow<Label>()!.Text));
        run.Host.StepSeconds(2);
        Assert.Equal(1, ends);
    }

    static RaceStatsWindowConfig Win() => new()
    {
        EndReason = RaceEndReason.Finish, MissionID = "l1_m1", IsWin = true, StarsCount = 2,
        Collected = { new(new(7, CurrencyTypes.COINS), InGameText.COLLECTED, 10) },
        LeftAction = RaceStatsFinalAction.Restart(), RightDownerAction = RaceStatsFinalAction.NextMission(),
    };

    static void Show(TestRun run, RaceStatsWindowConfig config)
    {
        UIManager.Instance.OpenWindow(UiWindows.RaceStats, config);
        run.Host.StepSeconds(7);
    }

    static TestRun ProposeCheckpoint(RaceEndReason reason)
    {
        var run = RunningGame.Start().EnterMenu();
        run.Host.StepSeconds(1);
        run.Host.Press(Key.Right, frames: 10);
        CurrencyManager.AddCurrency(new(3 - CurrencyManager.BalanceOf(CurrencyTypes.CRYSTALS), CurrencyTypes.CRYSTALS), updateBar: true);
        ((GameModeRaceNormal)Game.ActiveGameMode).ProposeCheckpoint(reason);
        Assert.True(run.Host.StepUntil(() => Offer.Object.GetBelow<CountdownTimerUI>() is { IsRunning: true }));
        run.Host.StepSeconds(0.5);
        return run;
    }

    static void Click(TestRun run, WindowUI window, string name) => run.Host.Click(PlaceOf(window, name));

    static Vector2 PlaceOf(WindowUI window, string name) =>
        window.Object.GetAllBelow<CustomButton>().Single(button => button.Object.Name == name).Object.Rect!.WorldCenter;
}
