using System.Numerics;
using Dunetrekka.Contract;
using Dunetrekka.Game.Tests.Backend;
using Dunetrekka.Game.Tests.Data.Progress;
using Dunetrekka.LocalCloud;
using static Dunetrekka.Contract.CurrencyTypes;

namespace Dunetrekka.Game.Tests.Menu;

/// <summary>The festive wheel in the whole game, with its services.</summary>
public class RouletteTests
{
    const string Request = "profile_get_xmas2023_roulette_rewards";

    static UIManager UI => UIManager.Instance;

    static WindowUI Window => UI.GetWindowByType(UiWindows.Roulette)!;

    static Roulette Wheel => Window.Object.GetBelow<Roulette>()!;

    static int Bells => CurrencyManager.BalanceOf(XMAS_BELL);

    static BackgroundType Music => AudioManager.Instance.BackgroundController.CurrentBackgroundState;

    static Faults Faults => LocalServices.Instance.Cloud.Result.Faults;

    /// <summary>The sector under the pointer, from 0; with a fraction beside its middle.</summary>
    static float Pointed => Angle.Positive(0.001f - Window.Object.GetBelow<RouletteWheelSound>()!.Object.LocalRotation) / 45;

    static CompositeResource[] Prizes =>
        [.. CoreData.BasicServerConfig!.ServerGameConfig.XmasRoulette.Values.Select(prize => CompositeResource.Parse(prize.XmasPrize))];

    [Fact]
    public void Spin_after_spin_the_wheel_rests_on_the_prize_however_late_the_answer_comes()
    {
        using var run = Open(offers: 3);
        var heard = new List<AudioClipsEnum>();
        AudioManager.Instance.Played += heard.Add;
        for (var spin = 0; spin < 4; spin++)
        {
            var bells = Bells;
            var before = Prizes.Select(Owned).ToArray();
            if (spin == 1) Faults.Add(Fault.LostReply, Request);
            heard.Clear();
            if (spin == 2) run.Host.Press(Key.Down, frames: 20);
            else Pull(run);
            Assert.True(run.Host.StepUntil(() => IsOpen(UiWindows.RewardWindow), atMostSeconds: 60));

            var sector = (int)Pointed;
            Assert.Equal(sector, Pointed, 0.01f);
            var won = Prizes[sector].FirstCurrency?.Price ?? Prizes[sector].PilotSkins.Count + Prizes[sector].RoverPartCards.Values.Sum();
            Assert.Equal((bells - 30, before[sector] + won), (Bells, Owned(Prizes[sector])));
            Assert.Equal([AudioClipsEnum.RouletteVzvod, AudioClipsEnum.RouletteOtskok], heard.Take(2));
            Assert.InRange(heard.Count(clip => clip == AudioClipsEnum.RouletteWheelTick), 50, 1000);
            run.Host.Press(Key.Escape);
            run.Host.StepSeconds(1);
        }
    }

    [Fact]
    public void While_it_spins_nothing_leaves_opens_or_pays_again_and_a_kill_keeps_the_prize()
    {
        using var run = Open(offers: 2);
        run.Host.Drag(OnLever(0), OnLever(0.4f));
        run.Host.StepSeconds(0.5);
        Assert.Equal((90, BackgroundType.XmasRoulette), (Bells, Music));

        for (var i = 0; i < 2; i++) Pull(run);
        run.Host.Press(Key.Down, frames: 30);
        run.Host.Press(Key.Escape);
        foreach (var slot in UI.TopPanel.Object.GetAllBelow<CurrencySlot>()) run.Host.Click(slot.ViewContainer.WorldPoint(new(0.9f, 0.5f)));
        foreach (var button in UI.TopPanel.Object.GetAllBelow<CustomButton>()) run.Host.Click(button.Object.Rect!.WorldCenter);
        run.Host.StepSeconds(0.5);
        Assert.Equal((60, true, true), (Bells, Wheel.IsBusy, UI.IsInFront(Window)));
        Assert.Empty(UI.Object.GetAllBelow<UITip>());

        AssertKillLeaves(run, Possessions.Describe());
    }

    [Theory]
    [InlineData(15, true)]
    [InlineData(14, false)]
    public void Without_bells_it_offers_a_spin_for_crystals_or_the_shop(int crystals, bool spins)
    {
        using var run = Open(offers: 0);
        CurrencyManager.SetCurrency(new(29, XMAS_BELL), updateBar: true);
        CurrencyManager.SetCurrency(new(crystals, CRYSTALS), updateBar: true);
        Pull(run);
        run.Host.StepSeconds(1);
        Faults.Outage = spins;
        var buttons = UI.GetWindowByType(UiWindows.PopUpNotEnoughBell)!.Object.GetAllBelow<CustomButton>();
        run.Host.Click(buttons.First(button => button.Text?.Length > 0).Object.Rect!.WorldCenter);
        run.Host.Step(5);
        Assert.Equal((spins, !spins), (Wheel.IsBusy, IsOpen(UiWindows.Shop)));
        Assert.Equal((29, spins ? 0 : crystals), (Bells, CurrencyManager.BalanceOf(CRYSTALS)));
    }

    [Fact]
    public void A_spin_for_crystals_brings_its_prize_and_the_services_agree()
    {
        using var run = Open(offers: 0);
        run.Host.ResultOf(CoreData.BasicUserProgress!.GetUpdateReward());
        var crystals = CurrencyManager.BalanceOf(CRYSTALS);
        var before = Prizes.Select(Owned).ToArray();
        Pull(run);
        run.Press(Roulette.CrystalPrice.GetFormattedValue(IconAlignPosition.Right));
        Assert.Equal(crystals - 15, CurrencyManager.BalanceOf(CRYSTALS));
        Assert.True(run.Host.StepUntil(() => IsOpen(UiWindows.RewardWindow)));
        Assert.NotEqual(before[(int)Pointed], Owned(Prizes[(int)Pointed]));
        AssertKillLeaves(run, Possessions.Describe());
    }

    [Theory, InlineData(false), InlineData(true)]
    public void A_kill_before_the_answer_leaves_the_prize_or_the_price(bool wasDrawn)
    {
        using var run = Open(offers: 1);
        var possessions = Possessions.Describe();
        var before = Prizes.Select(Owned).ToArray();
        Faults.Add(wasDrawn ? Fault.LostReply : Fault.LostRequest, Request);
        Pull(run);
        run.Host.Step(5);
        Assert.Equal(15, Bells);
        Assert.Equal(before, Prizes.Select(Owned));

        // Nothing reaches the services any more, as after a kill.
        Faults.Outage = true;
        run.Restart();
        run.EnterMenu();
        Assert.Equal((wasDrawn ? 15 : 45, wasDrawn), (Bells, !before.SequenceEqual(Prizes.Select(Owned))));
        Assert.Equal(wasDrawn, possessions != Possessions.Describe());
    }

    [Fact]
    public void A_hand_that_took_hold_during_a_spin_buys_none_behind_the_reward()
    {
        using var run = Open(offers: 2);
        Pull(run);
        run.Host.StepSeconds(1);
        App.Input.SetPointer(Pointer.LeftButton, OnLever(0), true);
        Assert.True(run.Host.StepUntil(() => IsOpen(UiWindows.RewardWindow)));
        App.Input.SetPointer(Pointer.LeftButton, OnLever(1), true);
        run.Host.Step(2);
        App.Input.SetPointer(Pointer.LeftButton, OnLever(1), false);
        run.Host.Step(2);
        Assert.Equal((60, false), (Bells, Wheel.IsBusy));
    }

    [Theory, InlineData(0.2), InlineData(1)]
    public void Who_goes_on_clicking_after_a_prize_buys_no_spin_at_any_pace(double pace)
    {
        using var run = Open(offers: 2);
        Pull(run);
        Assert.True(run.Host.StepUntil(() => IsOpen(UiWindows.RewardWindow)));
        for (var clicksAfter = 0; clicksAfter < 5; run.Host.StepSeconds(pace))
        {
            if (!IsOpen(UiWindows.RewardWindow)) clicksAfter++;
            run.Host.Click(OnLever(1));
            run.Host.Press(Key.Enter);
        }
        Assert.Equal((60, true), (Bells, UI.IsInFront(Window)));
    }

    [Fact]
    public void An_outfit_that_is_won_completely_is_ticked_off()
    {
        using var run = Open(offers: 0);
        var outfit = Array.FindIndex(Prizes, prize => prize.PilotSkins.Count > 0);
        Assert.Equal(-1, TickedOff());
        foreach (var piece in Prizes[outfit].PilotSkins)
        {
            CoreData.BasicUserProgress!.AvailablePilotSkins.Value.Add(piece);
            UI.OpenWindow(UiWindows.Settings);
            run.Host.StepSeconds(0.5);
            UI.GetWindowByType(UiWindows.Settings)!.Close();
            Assert.Equal(piece == Prizes[outfit].PilotSkins.Last() ? outfit : -1, TickedOff());
        }

        static int TickedOff() => Window.Object.GetAllBelow<RouletteSector>().ToList()
            .FindIndex(sector => sector.Object.Children.Any(piece => piece is { Name: "check", Active: true, Rotation: 0 }));
    }

    [Fact]
    public void A_refused_spin_stops_between_two_prizes_and_gives_its_price_back()
    {
        using var run = Open(offers: 0);
        // The services know nothing of these.
        CurrencyManager.SetCurrency(new(30, XMAS_BELL), updateBar: true);
        Pull(run);
        Assert.True(run.Host.StepUntil(() => !Wheel.IsBusy));
        Assert.Equal(0.5f, Pointed % 1, 0.01f);
        Assert.Single(App.Scenes.FindAll<TooltipUI>());
        run.Host.Step();
        Assert.Equal((30, true, false), (Bells, UI.IsInFront(Window), App.Preferences.Has(PrefsPresets.IsBuyXmasRoulette2022)));
    }

    [Fact]
    public void Leaving_with_the_lever_in_hand_pays_nothing_and_brings_the_music_back()
    {
        using var run = Open(offers: 1);
        var point = OnLever(1);
        App.Input.SetPointer(Pointer.LeftButton, point, true);
        run.Host.Press(Key.Escape);
        App.Input.SetPointer(Pointer.LeftButton, point, false);
        run.Host.StepSeconds(1);
        Assert.Equal((45, false, BackgroundType.Menu), (Bells, UI.HasOpenWindow, Music));
    }

    /// <summary>A player in the garage, with the 45 bells of each offer.</summary>
    internal static TestRun StartWithBells(int offers = 1)
    {
        var run = RunningGame.Start().EnterMenu();
        run.Host.StepSeconds(3);
        run.WinNextMission();
        for (var i = 0; i < offers; i++) run.Host.ResultOf(CoreData.BasicUserProgress!.GetAdBellsReward(AdBellsOfferManager.ADRewardID));
        run.Restart();
        run.EnterMenu();
        for (var i = 0; i < 4; i++, run.Host.StepSeconds(0.5)) UI.CloseAllWindows();
        return run;
    }

    /// <summary>Where the knob is when it is pulled so far.</summary>
    static Vector2 OnLever(float pull) => Wheel.Arm.Get<Slider>()!.Handle!.Object.Parent!.Rect!.WorldPoint(new(0.5f, 1 - pull));

    internal static void Pull(TestRun run) => run.Host.Drag(OnLever(0), OnLever(0.6f));

    static TestRun Open(int offers)
    {
        var run = StartWithBells(offers);
        UI.OpenWindow(UiWindows.Roulette);
        run.Host.StepSeconds(0.5);
        return run;
    }

    static void AssertKillLeaves(TestRun run, string possessions)
    {
        run.Restart();
        run.EnterMenu();
        Assert.Equal(possessions, Possessions.Describe());
    }

    static bool IsOpen(UiWindows window) => UI.GetWindowByType(window)!.IsActive;

    /// <summary>How much the player has of what a prize consists of.</summary>
    static int Owned(CompositeResource prize) => prize.FirstCurrency is { } money
        ? CurrencyManager.BalanceOf(money.CurrencyType)
        : prize.PilotSkins.Count(CoreData.BasicUserProgress!.AvailablePilotSkins.Value.Contains)
            + prize.RoverPartCards.Keys.Sum(part => CoreData.BasicUserProgress.PartCards.Value.GetValueOrDefault(part)?.Value ?? 0);
}
