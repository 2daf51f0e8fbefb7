using Dunetrekka.Game.Tests.Backend;

namespace Dunetrekka.Game.Tests.Meta;

public class UpdateRewardWindowTests
{
    [Fact]
    public void The_present_flies_into_the_top_bar_once_and_a_second_try_only_closes_the_window()
    {
        using var run = RunningGame.Start().FinishFirstRace();
        var crystals = CurrencyManager.GetCurrency(CurrencyTypes.CRYSTALS);
        var before = crystals.Balance.CurrentValue;
        UIManager.Instance.CloseAllWindows();

        var window = Collect();
        run.Host.Press(Key.Enter);
        Assert.True(run.Host.StepUntil(() => crystals.BarBalance.CurrentValue > before));
        Assert.True(window.IsActive && crystals.BarBalance.CurrentValue < before + 100);
        run.Host.StepSeconds(3);
        Assert.Equal((false, before + 100), (window.IsActive, crystals.BarBalance.CurrentValue));

        Collect();
        Assert.Equal(GameModeState.IN_MAIN_MENU, GameModeManager.Instance.State);
        Assert.Equal((false, before + 100), (window.IsActive, crystals.Balance.CurrentValue));
        AssertRefusalIsTold();

        WindowUI Collect()
        {
            var opened = UIManager.Instance.OpenWindow(UiWindows.UpdateRewardWindow)!;
            run.Host.StepSeconds(1);
            run.Host.Press(Key.Enter);
            return opened;
        }
    }

    [Fact]
    public void A_claim_is_revealed_when_it_is_granted_and_gets_only_a_tooltip_when_it_is_refused()
    {
        using var run = RunningGame.Start().FinishFirstRace();
        var ui = UIManager.Instance;
        ui.CloseAllWindows();
        Assert.True(run.Host.ResultOf(CoreData.BasicUserProgress!.GetUpdateReward()).Present());
        run.Host.StepSeconds(2);
        Assert.Contains(App.Scenes.FindAll<Label>(), label => label.Text.StartsWith("+100"));
        run.Host.Press(Key.Enter);
        run.Host.StepSeconds(1);
        Assert.True(ui.RoverConstructorScreen.IsActive);

        Assert.False(run.Host.ResultOf(CoreData.BasicUserProgress.GetUpdateReward()).Present());
        run.Host.Step(3);
        Assert.False(ui.HasOpenWindow);
        AssertRefusalIsTold();
    }

    static void AssertRefusalIsTold() =>
        Assert.Contains(App.Scenes.FindAll<Bubble>(), bubble => bubble.Text == TextPresets.GetLocalization(InGameText.REWARD_REFUSED));
}
