using Dunetrekka.Game.Tests.Menu;
using Dunetrekka.LocalCloud;
using static Dunetrekka.Game.GameModeState;
using static Dunetrekka.Game.TutorialStep;

namespace Dunetrekka.Game.Tests.Garage.Tutorial;

public class InterruptionTests : Newcomer
{
    public enum Interruption { Escape, DoubleClick, Keys, Resize, LeavingTheWindow, FailingServices, LateWindow, Reload, Kill }

    static readonly TutorialStep[] Steps =
    [
        StartRace, WheelBasicUpgradeStart, WheelBasicUpgradePartTap, WheelBasicUpgradeButtonPartTap, WheelBasicUpgradeCloseWindow,
        WheelBasicUpgradeMoveToConstructor, WheelBasicUpgradeReloadObject, XmasRoulette2022,
    ];

    public static MatrixTheoryData<TutorialStep, Interruption, double> Settled => new(Steps, Enum.GetValues<Interruption>(), [1]);

    /// <summary>Before what a step has put off.</summary>
    public static MatrixTheoryData<TutorialStep, Interruption, double> AtOnce =>
        new(Steps, [Interruption.Escape, Interruption.DoubleClick, Interruption.LateWindow], [0]);

    static int Level => Progress.RoverParts.Value[Wheel].Level.Value;

    /// <summary>What the player has, and what the wheel's levels have cost.</summary>
    static int Coins => CurrencyManager.BalanceOf(CurrencyTypes.COINS) + Enumerable.Range(1, Level)
        .Sum(level => RoverPartsManager.Instance.GetLevelPrice(Wheel, level).CurrencyItems[CurrencyTypes.COINS]);

    static int Bells => CurrencyManager.BalanceOf(CurrencyTypes.XMAS_BELL);

    static Faults Faults => LocalServices.Instance.Cloud.Result.Faults;

    [Theory, MemberData(nameof(Settled)), MemberData(nameof(AtOnce))]
    public void Whatever_interrupts_a_step_the_way_leads_on_into_the_next_race(TutorialStep step, Interruption interruption, double after)
    {
        PlayUntil(step);
        var coins = Coins;
        var bells = Bells;
        Host.StepSeconds(after);
        Assert.Equal(step, Active);

        Interrupt(interruption);
        Hold(App.Input.Primary.Position, isDown: false);
        if (interruption is Interruption.Kill or Interruption.Reload) AssertWhatComesBack(step);
        for (var moves = 0; State != GAME_RUNING; moves++)
        {
            Assert.True(moves < 30, $"Stuck at {Active} in {State}");
            Host.StepSeconds(1);
            PlayOn();
        }
        Host.StepSeconds(1);
        AssertNothingIsLeft();

        var level = Level;
        var steps = Progress.TutorialSteps.Value.Order().ToArray();
        // A spin may win coins.
        if (App.Preferences.Has(PrefsPresets.IsBuyXmasRoulette2022))
        {
            coins = Coins;
            bells -= Roulette.BellPrice.Price;
        }
        Assert.Equal((coins, bells), (Coins, Bells));
        GameManager.Instance.ReloadGame();
        run.EnterMenu();
        Assert.Equal((coins, bells, level), (Coins, Bells, Level));
        Assert.Equal(steps, Progress.TutorialSteps.Value.Order());
    }

    void Interrupt(Interruption interruption)
    {
        switch (interruption)
        {
            case Interruption.Escape:
                Host.Press(Key.Escape);
                break;
            case Interruption.DoubleClick:
                var place = MiddleOf(Target);
                Host.Click(place);
                Host.Step(4);
                Host.Click(place);
                break;
            case Interruption.Keys:
                var state = State;
                var item = Active == StartRace ? default : MiddleOf(WheelItem);
                if (state == IN_MAIN_MENU) LoadCargo();
                Hold(MiddleOf(Target), App.Input.Primary.IsDown);
                App.Input.AddScroll(new(0, -3));
                foreach (var key in new[] { Key.Enter, Key.Space, Key.Down, Key.R, Key.N }) Host.Press(key, frames: 5);
                Assert.Equal(state, State);
                if (Active is WheelBasicUpgradePartTap or WheelBasicUpgradeMoveToConstructor) Assert.Equal(item.Y, MiddleOf(WheelItem).Y, 0.5f);
                break;
            case Interruption.Resize:
                App.Screen.Resize(new(2000, 800));
                break;
            case Interruption.LeavingTheWindow:
                Hold(MiddleOf(Target));
                Host.Focus(false);
                Host.Pause(true);
                Host.Wind(TimeSpan.FromMinutes(5));
                Host.Pause(false);
                Host.Focus(true);
                break;
            case Interruption.FailingServices:
                Faults.Add(Fault.LostReply, "profile_upgrade_part");
                Faults.Add(Fault.LostReply, "profile_add_tutorial_step");
                Faults.Add(Fault.LostReply, "profile_get_xmas2023_roulette_rewards");
                Faults.Outage = true;
                Progress.OpenHint(ConstructorHintsManager.HINT_BOX);
                Host.StepSeconds(5);
                if (State == IN_MAIN_MENU) Assert.NotNull(UI.MessageLayer.Object.GetBelow<NoInternetWindow>());
                Faults.Outage = false;
                break;
            case Interruption.LateWindow:
                DebugOptions.Current.OpenRestoreProfileWindow();
                break;
            case Interruption.Reload:
                Host.StepSeconds(0.1);
                GameManager.Instance.ReloadGame();
                AssertNothingIsLeft();
                break;
            default:
                Host.StepSeconds(0.1);
                run.Restart();
                break;
        }
    }

    void AssertWhatComesBack(TutorialStep brokenOff)
    {
        run.EnterMenu();
        Assert.Equal(brokenOff == StartRace ? StartRace : brokenOff <= WheelBasicUpgradeButtonPartTap ? WheelBasicUpgradeStart : None, Active);
        Host.StepSeconds(2);
    }

    /// <summary>One move towards the race. Under a shadow there must be something to click.</summary>
    void PlayOn()
    {
        if (UI.MessageLayer.Object.GetBelow<WindowUI>() is not null) Host.Press(Key.Escape);
        else if (UI.IsUnderShadow)
        {
            Assert.True(IsReachable(Target), $"{Active} can't be clicked");
            if (Active == WheelBasicUpgradeMoveToConstructor) Host.Click(App.Screen.Size / 2);
            else if (Active == XmasRoulette2022) RouletteTests.Pull(run);
            else Host.Click(MiddleOf(Target));
        }
        else if (UI.HasOpenWindow || Menu is { IsActive: true, ConstructorScreenState: ConstructorScreenStateType.Parts }) Host.Press(Key.Escape);
        else
        {
            AssertNothingIsLeft();
            if (State == IN_MAIN_MENU) LoadCargo();
            Host.Press(State == IN_MAIN_MENU ? Key.Enter : Key.Right);
        }
    }
}
