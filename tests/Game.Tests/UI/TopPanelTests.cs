using System.Numerics;
using Dunetrekka.Contract;
using Dunetrekka.Game.Tests.Data;
using static Dunetrekka.Contract.CurrencyTypes;

namespace Dunetrekka.Game.Tests.UI;

public class TopPanelTests
{
    [Fact]
    public void The_bar_counts_up_what_it_shows_and_rewards_fly_only_there()
    {
        using var run = new TestRun();
        var bar = UIManager.Instance.TopPanel;
        var coins = CurrencyManager.GetCurrency(COINS);
        coins.SetBalance(1000, updateVisualBalance: true);
        bar.Object.Active = true;
        bar.SetState(new() { CurrenciesToShow = [COINS] });
        var slot = bar.GetCurrencySlotPosition(COINS)!;
        Assert.Equal("1 000", TextOf(slot));

        coins.SetBalance(1250, updateVisualBalance: true);
        run.Host.StepSeconds(0.7);
        Assert.InRange(slot.FormattedCount, 1001, 1249);
        run.Host.StepSeconds(1);
        Assert.Equal("1 250", TextOf(slot));
        Assert.Null(bar.GetCurrencySlotPosition(KEYCARDS));
        Assert.Null(bar.GetCurrencySlotPosition(STARS));

        bar.SetState(new() { ShowStarRoadProgressOnly = true });
        Assert.NotNull(bar.GetCurrencySlotPosition(KEYCARDS));
        Assert.NotNull(bar.GetCurrencySlotPosition(STARS));
    }

    [Theory]
    [InlineData(0, "/5", 0, 0)]
    [InlineData(7, "/10", 0.4f, 1)]
    [InlineData(23, "/20", 1, 3)]
    public void The_star_road_shows_the_way_to_the_next_reward(int stars, string expectedGoal, float expectedWay, int expectedRewards)
    {
        using var run = new TestRun();
        SmallGame.Begin();
        SmallGame.WinStars(stars);
        CurrencyManager.SetCurrency(new(stars, STARS), updateBar: true);
        var bar = UIManager.Instance.TopPanel;
        bar.Object.Active = true;
        bar.SetState(new() { ShowStarRoadButton = true });
        run.Host.StepSeconds(0.5);

        var road = bar.Object.GetBelow<TopBarStarRoadButtonUI>()!.Object;
        Assert.Contains(expectedGoal, road.GetAllBelow<Label>().Select(label => label.Text));
        Assert.Equal(expectedWay, road.GetBelow<CustomSliderUI>()!.NormalizedValue, 0.001);
        Assert.Equal(expectedRewards > 0 ? $"{expectedRewards}" : null, road.GetBelow<NotificationMark>()!.Object.GetBelow<Label>()?.Text);
        Assert.Equal(expectedRewards > 0, road.Find("Glow")!.Active);

        bar.SetState(new() { ShowStarRoadProgressOnly = true });
        run.Host.Step();
        Assert.Null(road.GetBelow<NotificationMark>());
        Assert.False(road.Find("Glow")!.Active);
        var hits = new List<Graphic>();
        App.Interface.HitsAt(road.Rect!.WorldCenter, hits);
        Assert.Empty(hits);
    }

    [Theory]
    [InlineData(6, 8, 0.6, 0.4, "/10", 0.6)]
    [InlineData(9, 10, 1, 0.2, "/20", 0)]
    [InlineData(9, 12, 1, 0.2, "/20", 0.2)]
    [InlineData(21, 24, 1, 0.1, "/20", 1)]
    [InlineData(8, 6, 0.2, 0, "/10", 0.2)]
    public void New_stars_run_into_the_bar_under_a_shine_before_the_next_stage_begins(
        int from, int to, double expectedWay, double expectedShine, string expectedGoal, double expectedWayAfter)
    {
        using var run = new TestRun();
        SmallGame.Begin();
        CurrencyManager.SetCurrency(new(from, STARS), updateBar: true);
        var road = Show(new() { ShowStarRoadButton = true }).GetCurrencySlotPosition(STARS)!;
        var way = road.Object.GetBelow<CustomSliderUI>()!;
        var shine = way.Track.Object.Find("Shine")!.Rect!;

        CurrencyManager.SetCurrency(new(to, STARS), updateBar: true);
        run.Host.StepSeconds(0.1);
        Assert.True(run.Host.StepUntil(() => road.FormattedCount == to));
        Assert.Equal(expectedWay, way.NormalizedValue, 0.001);
        Assert.Equal(expectedShine, shine.Width / way.Way, 0.01);

        run.Host.StepSeconds(1);
        Assert.Equal(expectedWayAfter, way.NormalizedValue, 0.001);
        Assert.Equal((0, expectedGoal), (shine.Width, road.Object.Find("Body/Way/Numbers/Goal")!.Get<Label>()!.Text));
    }

    [Fact]
    public void A_counter_that_comes_back_is_silent_and_a_rise_rings_except_over_the_bare_race()
    {
        using var run = new TestRun();
        var ui = run.Create().Add(new UIManager { ScreenMaker = _ => new TestWindow(), WindowMaker = _ => new TestWindow() });
        var rings = 0;
        AudioManager.Instance.Played += sound => rings += sound == AudioClipsEnum.UICoinCollectStart ? 1 : 0;
        Show(new() { CurrenciesToShow = [CRYSTALS] });
        Win(500);
        var slot = Show(new() { CurrenciesToShow = [COINS] }).GetCurrencySlotPosition(COINS)!;
        Assert.Equal(("500", 0), (TextOf(slot), rings));

        Win(-100);
        Assert.Equal(("400", 0), (TextOf(slot), rings));
        Win(30);
        Assert.Equal(("430", 1), (TextOf(slot), rings));
        ui.SetScreen(UiScreens.Race);
        Win(30);
        Assert.Equal(1, rings);
        ui.OpenWindow(UiWindows.Pause, force: true);
        App.Time.Scale = 0;
        Win(30);
        Assert.Equal(("490", 2), (TextOf(ui.TopPanel.GetCurrencySlotPosition(COINS)!), rings));

        void Win(int coins)
        {
            CurrencyManager.AddCurrency(new(coins, COINS), updateBar: true);
            run.Host.StepSeconds(0.55);
        }
    }

    [Theory]
    [InlineData(0, 100)]
    [InlineData(0.5, 400)]
    [InlineData(0.5, 350)]
    [InlineData(0.1, 20)]
    public void A_new_number_in_the_middle_of_a_count_is_where_the_counter_ends(double after, int next)
    {
        using var run = new TestRun();
        CurrencyManager.SetCurrency(new(100, COINS), updateBar: true);
        var slot = Show(new()).GetCurrencySlotPosition(COINS)!;
        slot.FormattedCount = 350;
        run.Host.StepSeconds(after);
        slot.FormattedCount = next;
        if (next != 350) Assert.Equal(350, slot.FormattedCount);

        run.Host.StepSeconds(1.3);
        var icon = slot.CurrencyIcon.Get<Image>()!;
        Assert.Equal((next, Vector2.One, 0), (slot.FormattedCount, icon.Object.LocalScale, icon.Effects.Flash));
    }

    [Theory]
    [InlineData(KEYCARDS, false)]
    [InlineData(COINS, true)]
    [InlineData(CRYSTALS, true)]
    public void A_counter_explains_itself_until_the_next_click_and_not_in_the_race(CurrencyTypes currency, bool hasPlus)
    {
        using var run = new TestRun();
        var bar = Show(new());
        run.Host.StepSeconds(0.5);
        var slot = bar.GetCurrencySlotPosition(currency)!;
        var plus = slot.Object.Find("Plus")!;
        var place = hasPlus ? plus.Rect!.WorldCenter : slot.ViewContainer.WorldCenter;
        Assert.Equal(hasPlus, plus.Active);
        Assert.Equal(currency == CRYSTALS ? UITip.TipAnchor.UpRight : UITip.TipAnchor.Up, slot.Tip!.TipAnchor);

        Assert.True(ShowsAfterClick(place));
        Assert.False(ShowsAfterClick(new(10, 10)));
        Assert.True(ShowsAfterClick(place));
        bar.SetButtonsActive(false);
        bar.SetState(new());
        run.Host.StepSeconds(1);
        Assert.False(slot.Tip.IsShowing || plus.Active);
        Assert.False(ShowsAfterClick(place));

        bool ShowsAfterClick(Vector2 at)
        {
            run.Host.Click(at);
            run.Host.StepSeconds(5);
            return slot.Tip.IsShowing;
        }
    }

    static TopPanel Show(TopPanel.State state)
    {
        var bar = UIManager.Instance.TopPanel;
        bar.Object.Active = true;
        bar.SetState(state);
        return bar;
    }

    static string TextOf(CurrencySlot slot) => slot.Object.GetBelow<Label>()!.Text;
}
