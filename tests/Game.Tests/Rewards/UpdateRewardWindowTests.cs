using Dunetrekka.Game.Tests.Backend;
using Dunetrekka.LocalCloud;

namespace Dunetrekka.Game.Tests.Rewards;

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
        Assert.True(run.Host.StepUntil(() => crystals.BarBalanceItem.Price > before));
        Assert.True(window.IsActive && crystals.BarBalanceItem.Price < before + 100);
        run.Host.StepSeconds(3);
        Assert.Equal((false, before + 100), (window.IsActive, crystals.BarBalanceItem.Price));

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
    public void A_present_whose_answer_comes_after_escape_is_given_once_and_leaves_the_garage_alone()
    {
        using var run = RunningGame.Start().FinishFirstRace();
        var ui = UIManager.Instance;
        var crystals = CurrencyManager.GetCurrency(CurrencyTypes.CRYSTALS);
        var expected = crystals.Balance.CurrentValue + 100;
        ui.CloseAllWindows();
        ui.OpenWindow(UiWindows.UpdateRewardWindow);
        run.Host.StepSeconds(1);
        var faults = run.Host.ResultOf(LocalServices.Instance.Cloud).Faults;
        faults.Delay = TimeSpan.FromSeconds(1);
        faults.Add(Fault.LostReply);
        run.Host.Press(Key.Space);
        run.Host.Press(Key.Escape);
        Assert.False(run.Host.StepUntil(() => App.Scenes.FindAll<UIFxParticleEntity>().Any() || !ui.IsScreenInFront));
        Assert.Equal(expected, crystals.BarBalanceItem.Price);

        run.Restart();
        run.EnterMenu();
        Assert.Equal(expected, CurrencyManager.BalanceOf(CurrencyTypes.CRYSTALS));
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
