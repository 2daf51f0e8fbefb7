namespace Dunetrekka.Game.Tests.UI;

public sealed class EnterKeyTests : IDisposable
{
    readonly TestRun run = RunningGame.Start().FinishFirstRace();

    public void Dispose() => run.Dispose();

    [Fact]
    public void It_presses_only_in_the_window_in_front_and_not_at_once()
    {
        var wardrobe = Open(UiWindows.PilotInfo, seconds: 1);
        var question = Open(UiWindows.WithdrawConsent, seconds: 0.2);
        Strike(thenWait: 1);
        Assert.True(question.IsActive);

        using (UIManager.Instance.BlockScreen()) Strike(thenWait: 1);
        Assert.True(question.IsActive);

        Strike(thenWait: 0.2);
        Strike(thenWait: 1);
        Assert.Equal((false, true), (question.IsActive, wardrobe.IsActive));

        Strike(thenWait: 1);
        Assert.Equal((false, GameModeState.IN_MAIN_MENU), (wardrobe.IsActive, GameModeManager.Instance.State));
    }

    [Fact]
    public void It_withdraws_no_consent()
    {
        var question = Open(UiWindows.WithdrawConsent, seconds: 1);
        run.Press(TextPresets.GetLocalization(InGameText.NO));
        run.Host.StepSeconds(2);

        Strike(thenWait: 1);

        Assert.Equal((false, GameModeState.IN_MAIN_MENU), (question.IsActive, GameModeManager.Instance.State));
    }

    [Theory, InlineData(0.15), InlineData(0.45)]
    public void Nor_do_clicks_that_go_on_after_a_no(double pace)
    {
        var question = Open(UiWindows.WithdrawConsent, seconds: 1);
        var no = question.Object.GetAllBelow<CustomButton>().Single(button => button.Object.Name == "No").Object.Rect!.WorldCenter;
        for (var click = 0; click < 8; click++)
        {
            run.Host.Click(no);
            run.Host.StepSeconds(pace);
        }
        Assert.Equal((true, GameModeState.IN_MAIN_MENU), (question.IsActive, GameModeManager.Instance.State));
    }

    [Fact]
    public void In_the_support_it_begins_a_new_line_and_only_the_button_saves()
    {
        List<string> saved = [];
        new SupportScreen("", message => { saved.Add(message); return "file"; }, startsWithMessage: true).Show();
        run.Host.StepSeconds(1);
        App.Input.Type("Help");
        Strike(thenWait: 1);
        App.Input.Type("me");
        run.Host.Step();
        Assert.Empty(saved);

        run.Press("Save");
        Assert.Equal(["Help\nme"], saved);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void It_neither_buys_nor_ends_an_ad_nor_reaches_the_window_below(bool isStore)
    {
        var below = Open(UiWindows.WithdrawConsent, seconds: 1);
        ServiceScreen screen = isStore
            ? new PracticeStoreScreen(Art.Icon("crystal"), "Crystals", "$1", _ => { })
            : new PracticeAdScreen(AdCartoon.Make(0), pays: true);
        screen.Show();
        run.Host.StepSeconds(1);

        Strike(thenWait: 1);

        Assert.Equal((true, true), (screen.IsActive, below.IsActive));
    }

    WindowUI Open(UiWindows id, double seconds)
    {
        var window = UIManager.Instance.OpenWindow(id)!;
        run.Host.StepSeconds(seconds);
        return window;
    }

    void Strike(double thenWait)
    {
        run.Host.Press(Key.Enter);
        run.Host.StepSeconds(thenWait);
    }
}
