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
