namespace Dunetrekka.Game.Tests.Menu;

public class PromptTests
{
    static IEnumerable<string> Messages => UIManager.Instance.MessageLayer.Object.GetAllBelow<Label>().Select(label => label.Text);

    static int Agreed => new Preferences(App.Files).GetInt(PrefsPresets.RateMeAccepted);

    [Fact]
    public void Alerts_come_one_at_a_time_and_are_answered_on_the_main_thread()
    {
        using var run = new TestRun();
        var answers = new List<(string, NativeAlertButton, int)>();
        var main = Environment.CurrentManagedThreadId;
        _ = NativeAlert.Instance;
        NativeAlert.StaticOnButtonClicked(0);
        foreach (var question in new[] { "First?", "Second?" })
            NativeAlert.Instance.Show(
                question, button => answers.Add((question, button, Environment.CurrentManagedThreadId)), "", "Nope", false);
        Assert.Equal(["First?", "Nope", "OK"], Messages);

        run.Press("OK");
        run.Host.StepSeconds(1);
        Assert.Equal(["Second?", "Nope", "OK"], Messages);
        var other = new Thread(() => NativeAlert.StaticOnButtonClicked(7));
        other.Start();
        other.Join();
        run.Host.Step();
        Assert.Equal([("First?", NativeAlertButton.OK, main), ("Second?", NativeAlertButton.Cancel, main)], answers);
    }

    [Theory]
    [InlineData("Could be better", false, typeof(SupportScreen), 30)]
    [InlineData("Love it", false, typeof(ReviewSheet), 1)]
    [InlineData("Love it", true, null, 1)]
    public void The_player_is_asked_once_from_fifteen_stars_on(string answer, bool reviewFails, Type? screen, int stored)
    {
        using var run = RunningGame.Start().FinishFirstRace();
        Outside.Faults.ReviewRequestFails = reviewFails;
        Assert.False(IsAskedWith(14));
        Assert.False(App.Preferences.Has(PrefsPresets.RateMeAccepted) || App.Preferences.Has(PrefsPresets.RateMeLastTimestamp));

        Assert.True(IsAskedWith(15));
        Assert.Equal(30, Agreed);
        run.Press(answer);
        run.Host.StepSeconds(1);
        Assert.Equal((screen, stored), (Outside.OpenScreen?.GetType(), Agreed));
        Assert.False(IsAskedWith(99));

        static bool IsAskedWith(int stars)
        {
            var missions = CoreData.BasicUserProgress!.CompanyMissions;
            missions.Value["l1_m1"].Stars = stars;
            missions.ForceNotify();
            RateMeWindow.AskToRateWindow();
            return Messages.Contains(TextPresets.GetLocalization(InGameText.WANT_TO_RATE_ME));
        }
    }

    [Fact]
    public void The_menu_asks_only_after_a_finish_and_no_key_reaches_the_garage_meanwhile()
    {
        using var run = RunningGame.Start().FinishFirstRace();
        for (var mission = 2; mission <= 5; mission++) run.WinNextMission();
        GameModeManager.Instance.SetGameState(GameModeState.TO_MAIN_MENU_WITH_LANGUAGE_CHANGE);
        run.WaitFor(GameModeState.IN_MAIN_MENU);
        run.Host.StepSeconds(2);
        Assert.Empty(Messages);

        GameModeManager.Instance.SetGameState(GameModeState.TO_GAME_SCENE_FROM_CONSTRUCTOR);
        run.WaitFor(GameModeState.WAITING_RUN);
        run.DriveToFinish();
        run.Press("Mission 6");
        run.WaitFor(GameModeState.IN_MAIN_MENU);
        foreach (var key in new[] { Key.Escape, Key.Enter, Key.Enter })
        {
            run.Host.StepSeconds(2);
            run.Host.Press(key);
        }
        Assert.IsType<ReviewSheet>(Outside.OpenScreen);
        Assert.Equal((GameModeState.IN_MAIN_MENU, false), (GameModeManager.Instance.State, UIManager.Instance.HasOpenWindow));
    }

    [Fact]
    public void The_review_sheet_keeps_the_stars_and_thanks_for_them()
    {
        using var run = new TestRun();
        new LocalReviewService().LaunchReviewFlow(new());
        run.Choose("Star4");
        Assert.Contains(Outside.Words(ServiceText.REVIEW_THANKS), Messages);
        run.Host.Press(Key.Enter);
        Assert.Equal((4, null), (App.Preferences.GetInt(PrefsPresets.Rating), Outside.OpenScreen));
    }

    [Fact]
    public void The_offers_window_sells_what_the_shop_sells_and_closes_at_its_backdrop()
    {
        using var run = RunningGame.Start().FinishFirstRace();
        var ui = UIManager.Instance;
        var inShop = TilesOf(UiWindows.Shop);
        ui.CloseAllWindows();
        var offered = TilesOf(UiWindows.OffersProposal);
        Assert.NotEmpty(offered);
        Assert.Equal(inShop, offered);

        run.Host.Click(new(4, 4));
        Assert.False(ui.HasOpenWindow);

        List<string> TilesOf(UiWindows id)
        {
            var window = ui.OpenWindow(id)!;
            run.Host.StepSeconds(1);
            var tiles = window.Object.GetAllBelow<OfferItemUI>();
            return [.. from tile in tiles where tile.IsRunning && tile is not PartOfferItemUI select tile.Object.Name];
        }
    }
}
