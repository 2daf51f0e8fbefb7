using static Dunetrekka.Contract.CurrencyTypes;
using static Dunetrekka.Game.Tests.Garage.Building;

namespace Dunetrekka.Game.Tests.Garage;

public class PartUpgradeTests
{
    const string Wheel = "part_" + Tyre, IronFrame = "part_cave_frame_2x1", Chainsaw = "part_ice_chainsaw";

    static UIManager Ui => UIManager.Instance;

    static PartUpgradeWindow Window => (PartUpgradeWindow)Ui.GetWindowByType(UiWindows.PartProgression)!;

    [Fact]
    public void The_first_upgrade_of_the_wheel_brings_a_copy_that_is_counted_after_the_doubling_window()
    {
        using var run = Open(Wheel, cards: 2, coins: 50);
        run.Host.Click(Window.UpgradeButton.Object.Rect!.WorldCenter);
        run.Host.StepSeconds(0.5);
        Assert.True(Ui.GetWindowByType(UiWindows.PartDoubling)!.IsActive);
        Assert.Equal((0, 0f, "4"), (CurrencyManager.BalanceOf(COINS), Ui.TopPanel.Get<Group>()!.Alpha, Copies()));
        Assert.Contains("Level 2", Shown(Window));

        run.Press("Continue");
        run.Host.StepSeconds(2);
        Assert.Equal((true, 1f, "5"), (Window.IsActive, Ui.TopPanel.Get<Group>()!.Alpha, Copies()));

        static string Copies() =>
            Window.Object.GetAllBelow<Label>().First(label => label.Object.Parent!.Name == "Copies" && label.Object.Name == "Value").Text;
    }

    [Theory, InlineData(0), InlineData(1)]
    public void Strokes_that_end_the_celebration_of_a_level_buy_no_further_one(int level)
    {
        using var run = Open(Wheel, cards: 100, coins: 5000, level);
        run.Host.StepSeconds(0.5);
        for (var stroke = 0; stroke < 20; stroke++)
        {
            run.Host.Press(Key.Enter);
            run.Host.StepSeconds(0.4);
        }
        Assert.Equal((true, level + 1), (Ui.IsInFront(Window), Window.CurrentPartLevel));

        run.Host.StepSeconds(0.6);
        run.Host.Press(Key.Enter);
        Assert.Equal(level + 2, Window.CurrentPartLevel);
    }

    [Fact]
    public void A_show_that_is_cut_short_keeps_the_rest_of_its_sounds_to_itself()
    {
        using var run = Open(Wheel, cards: 20, coins: 1000, level: 1);
        var heard = 0;
        Window.PartUpgradeClick();
        AudioManager.Instance.Played += _ => heard++;
        Window.PartUpgradeClick();
        run.Host.Step();
        Assert.Equal(1, heard);
        run.Host.StepSeconds(8);
        Assert.True(heard >= 10, "The next show has its payment, flash, level and seven pulses.");
    }

    [Fact]
    public void An_upgrade_counts_up_takes_no_double_click_and_may_be_cut_by_the_next()
    {
        using var run = Open(Wheel, cards: 20, coins: 1000, level: 1);
        var button = Window.UpgradeButton.Object.Rect!.WorldCenter;
        run.Host.Click(button);
        run.Host.Click(button);
        Assert.Equal((2, 900), (Window.CurrentPartLevel, CurrencyManager.BalanceOf(COINS)));
        Assert.Equal(["Top speed", "42", "+2"], Row(0));

        run.Host.StepSeconds(1.5);
        run.Host.Click(button);
        Assert.Contains("Level 3", Shown(Window));
        run.Host.StepSeconds(8);
        Assert.Contains("Level 4", Shown(Window));
        Assert.Equal(["Top speed", "46", "+2"], Row(0));
        Assert.Equal(["Drain", "0.8"], Row(2));
    }

    [Theory]
    [InlineData(1, 0, false)]
    [InlineData(2, 49, true)]
    public void A_refusal_names_cards_before_coins_and_costs_nothing(int cards, int coins, bool asksForCoins)
    {
        using var run = Open(Wheel, cards, coins);
        run.Host.Click(Window.UpgradeButton.Object.Rect!.WorldCenter);
        run.Host.StepSeconds(0.5);
        Assert.Equal((0, coins, true), (Window.CurrentPartLevel, CurrencyManager.BalanceOf(COINS), Window.IsActive));
        Assert.Equal(asksForCoins, Ui.GetWindowByType(UiWindows.PopUpNotEnoughResources)!.IsActive);
        Assert.Equal(!asksForCoins, Shown(Ui).Contains("Cards still missing: 1"));
    }

    [Fact]
    public void An_extra_is_asked_for_and_paid_in_its_own_currency()
    {
        using var run = Open(IronFrame, cards: 0, coins: 9000, level: int.MaxValue);
        Assert.False(Window.UpgradeButton.Object.Active);
        CurrencyManager.SetCurrency(new(59, CRYSTALS), updateBar: true);
        Window.OnBuyExtraClick();
        run.Host.StepSeconds(0.5);
        var popup = Ui.GetWindowByType(UiWindows.PopUpNotEnoughResources)!;
        Assert.Contains(TextPresets.GetLocalization(InGameText.NOT_ENOUGH_CRYSTALS_HEADER), Shown(popup));

        popup.Close();
        CurrencyManager.SetCurrency(new(120, CRYSTALS), updateBar: true);
        Window.OnBuyExtraClick();
        Window.OnBuyExtraClick();
        Assert.True(Progress.RoverParts.Value[IronFrame].Extra.Value);
        Assert.Equal((60, 9000), (CurrencyManager.BalanceOf(CRYSTALS), CurrencyManager.BalanceOf(COINS)));
    }

    [Fact]
    public void Every_part_and_package_fits_the_window_and_only_those_that_do_not_turn_say_so()
    {
        using var run = InGarage();
        foreach (var part in RoverPartsManager.Instance.AllRoverParts.Values)
            foreach (var state in Enum.GetValues<UpgradeWindowState>())
            {
                Ui.OpenWindow(UiWindows.PartProgression,
                    new ConstructorPartWindowConfig { ModelElement = part.ModelElement, UpgradeWindowState = state }, force: true);
                Assert.Equal(!part.ModelElement.Allows(ModelElementToolbarComponents.Rotate), Shown(Window).Contains("Can't be turned"));
                var room = Window.Object.GetBelow<Popup>()!.Body.Height;
                var values = Window.Object.GetBelow<Grid>()!.Object.Parent!.Rect!.Height;
                // The buttons have room below the values, and the window stays clear of the top bar.
                Assert.True(room - values >= 128 && room <= 850, $"{part.ID}, {state}: {values} of {room}");
                Window.Close();
                run.Host.StepSeconds(0.25);
            }
    }

    [Fact]
    public void A_bomb_shows_the_fuse_that_it_has_in_this_mission()
    {
        using var run = InGarage();
        Progress.CompanyMissions.Value["l7_m3"] = new("l7_m3");
        Progress.ActiveCompanyMissionID.Value = "l7_m3";
        var bomb = RoverPartsManager.Instance.GetGameItemByID("part_package_bomb");
        Ui.OpenWindow(UiWindows.PartProgression, new ConstructorPartWindowConfig { ModelElement = bomb.ModelElement });
        run.Host.Step();
        Assert.Equal(["Fuse", $"{Progress.CurrentMission.DataItem.BombTimer}"], Row(0));
        Assert.NotEqual(bomb.Timer, Progress.CurrentMission.DataItem.BombTimer);
    }

    [Fact]
    public void Only_the_power_of_wheels_pulls()
    {
        using var run = InGarage();
        var parts = RoverPartsManager.Instance;
        var row = RoverPartPropertyUI.AddTo(Ui.EffectsLayer);
        foreach (var part in parts.AllRoverParts.Values.Where(part => parts.HasProperty(part.ID, RoverPartProperties.Power)))
        {
            row.SetValueImmediately(part.ID, RoverPartProperties.Power, currentValue: 1, addingValue: 0, isReadyToNextUpgrade: false);
            row.OnTipButtonClicked();
            run.Host.Step();
            var isWheel = part.PartCategory == RoverPartCategories.Wheel;
            Assert.True(isWheel == Shown(Ui).Any(text => text.Contains(" pulls")), part.ID);
            Ui.CloseTips();
            run.Host.StepSeconds(1);
        }
    }

    [Fact]
    public void A_card_shows_the_top_level_of_a_part_or_names_its_locked_planet_at_each_click()
    {
        using var run = InGarage();
        var part = RoverPartsManager.Instance.GetGameItemByID(Chainsaw);
        var card = BasePartCardUI.AddTo(Ui.EffectsLayer, "Card", 200).Pin(At.Center);
        card.Initialize(part, isUnlockedLocation: false, "Ice");
        run.Host.Step();
        run.Host.Click(card.Object.Rect!.WorldCenter);
        run.Host.StepSeconds(1);
        Assert.Contains("Found on Ice", Shown(Ui));
        Assert.False(Ui.HasOpenWindow);

        Ui.CloseTips();
        run.Host.StepSeconds(1);
        card.Initialize(part, isUnlockedLocation: true, "Ice");
        run.Host.Click(card.Object.Rect!.WorldCenter);
        run.Host.StepSeconds(1);
        Assert.Contains("Found on ICE", Shown(Window));
        Assert.Contains($"Level {RoverPartsManager.Instance.PartMaxLevel(Chainsaw) + 1}", Shown(Window));
    }

    static string[] Shown(Component view) => [.. view.Object.GetAllBelow<Label>().Select(label => label.Text)];

    static string[] Row(int index) => Shown(Window.Object.GetAllBelow<RoverPartPropertyUI>()[index]);

    /// <summary>The services know nothing of what the player is given here, so they are kept from answering.</summary>
    static TestRun Open(string id, int cards, int coins, int level = 0)
    {
        var run = InGarage();
        BackendSettings.InitConfigUrl(GraphQL.CONNECTION_TIMEDOUT_IP);
        new CompositeResource { RoverPartCards = new() { [id] = 1 } }.Give(updateBar: true);
        Progress.RoverParts.Value[id].Level.Value = Math.Min(level, RoverPartsManager.Instance.PartMaxLevel(id));
        Progress.PartCards.Value[id].Value += cards - CardsManager.GetFreeCardsHas(id);
        CurrencyManager.SetCurrency(new(coins, COINS), updateBar: true);
        Ui.OpenWindow(UiWindows.PartProgression, new ConstructorPartWindowConfig { ModelElement = Progress.RoverParts.Value[id].RPDI.ModelElement });
        run.Host.StepSeconds(0.5);
        return run;
    }
}
