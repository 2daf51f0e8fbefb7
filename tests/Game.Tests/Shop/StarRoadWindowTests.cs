using System.Numerics;
using Dunetrekka.Contract;
using Dunetrekka.Game.Tests.Backend;
using Dunetrekka.Game.Tests.Data;
using Dunetrekka.Game.Tests.Data.Progress;

namespace Dunetrekka.Game.Tests.Shop;

/// <summary>The star road in the whole game, with its services.</summary>
public sealed class StarRoadWindowTests : IDisposable
{
    readonly TestRun run = RunningGame.Start().EnterMenu();

    static UserProgress Progress => CoreData.BasicUserProgress!;

    static WindowUI Window => UIManager.Instance.GetWindowByType(UiWindows.StarRoad)!;

    static StrongScrollRect Scroll => Window.Object.GetBelow<StrongScrollRect>()!;

    static List<BaseStarRoadRewardUI> Cells => [.. Window.Object.GetAllBelow<BaseStarRoadRewardUI>(includeInactive: true)];

    static string? Tooltip => App.Scenes.FindAll<TooltipUI>().SingleOrDefault()?.Object.GetBelow<Bubble>()!.Text;

    public void Dispose() => run.Dispose();

    [Fact]
    public void Winning_missions_and_clicking_along_the_road_opens_every_planet_and_gives_every_reward()
    {
        run.Host.StepSeconds(3);
        foreach (var (stars, reward) in RewardRoadManager.Instance.StarRoadResources)
        {
            WinUntil(stars);
            Reopen();
            Click(Cell(stars), times: 2);
            Assert.True(UIManager.Instance.IsInFront(
                UIManager.Instance.GetWindowByType(reward.IsLocation ? UiWindows.SingleItemOffer : UiWindows.RewardWindow)!), $"at {stars}");
            EndReveal();
            Assert.False(Cell(stars).Get<CustomButton>()!.Interactable);
        }
        Assert.Equal(7, GameLocationsManager.Instance.GetAllSortedLocations().Count(Progress.IsLocationUnlocked));

        // A chest that was left closed would be opened at the next login.
        var collected = Possessions.Describe();
        run.Restart();
        run.EnterMenu();
        Assert.Equal(collected, Possessions.Describe());
    }

    [Fact]
    public void Missing_stars_and_refusals_are_told_and_a_lock_keeps_quiet()
    {
        Reopen();
        Click(Cell(2, isPremium: true));
        Assert.Null(Tooltip);
        Click(Cell(4));
        Assert.Equal("Stars needed: 4", Tooltip);

        // The services know nothing of these.
        SmallGame.WinStars(3);
        Reopen();
        for (var i = 0; i < 2; i++)
        {
            UIManager.Instance.CloseTooltip();
            run.Host.StepSeconds(1);
            Click(Cell(2));
            Assert.Equal(TextPresets.GetLocalization(InGameText.REWARD_REFUSED), Tooltip);
            Assert.True(UIManager.Instance.IsInFront(Window));
        }
        Assert.Empty(Progress.OpenedStarsRewards.Value);
    }

    [Theory]
    [InlineData(0, 0)]
    [InlineData(1, 0.5f)]
    [InlineData(13, 7.5f)]
    [InlineData(130, 52)]
    public void The_slider_stands_between_the_stages(int stars, float stages)
    {
        SmallGame.WinStars(stars);
        Reopen();
        var slider = Window.Object.GetAllBelow<Slider>().Single(slider => slider is not Scrollbar);
        Assert.Equal(stages / 52, slider.Value, 1e-5);
        Assert.Equal(stars > 0, slider.Handle!.Object.Active);
    }

    [Fact]
    public void Keys_and_drags_move_the_road_and_collect_nothing()
    {
        WinUntil(2);
        Reopen();
        var from = Cell(2).Object.Rect!.WorldCenter;
        run.Host.Drag(from, from - new Vector2(0, 60));
        run.Host.StepSeconds(2);
        Assert.Empty(Progress.OpenedStarsRewards.Value);
        run.Host.Press(Key.Up, 400);
        Assert.Equal((true, false), (Cell(120).IsRunning, Cell(2).IsRunning));
        run.Host.Press(Key.Down, 420);
        Assert.Equal(0, Scroll.VerticalNormalizedPosition, 1e-3);
    }

    [Fact]
    public void A_bought_pass_opens_the_locks_on_the_return_and_only_once()
    {
        WinUntil(2);
        Reopen();
        Assert.Contains(RewardRoadManager.PREM_EXTRA_STRING, Progress.ShownOffers.Value.Keys);
        Assert.True(TimeManager.Instance.TimerIsExist(RewardRoadManager.StarPassTimer));
        Assert.Equal(52, Cells.Count(cell => cell.IsLocked));
        Click(Button("StarPass"));
        Click(Button("Apply"));
        run.Choose("Buy");
        run.Host.StepSeconds(5);
        Assert.False(Button("StarPass").Interactable);

        run.Host.Press(Key.Escape);
        run.Host.StepSeconds(0.3);
        Assert.Equal((true, false), (Cell(2, isPremium: true).IsLocked, Cell(120, isPremium: true).IsLocked));
        run.Host.StepSeconds(2);
        Click(Cell(2, isPremium: true));
        EndReveal();
        Assert.Equal([2], Progress.OpenedStarsPremRewards.Value);
        Assert.DoesNotContain(Cells, cell => cell.IsLocked);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_pass_that_is_paid_late_opens_the_locks_too(bool isPopupOpen)
    {
        WinUntil(2);
        Reopen();
        Outside.Faults.Purchase = PurchaseFault.Deferred;
        Click(Button("StarPass"));
        Click(Button("Apply"));
        run.Choose("Buy");
        run.Host.StepSeconds(1);
        if (!isPopupOpen) run.Host.Press(Key.Escape);
        run.Host.StepSeconds(1);

        DebugOptions.Current.PayDeferredPurchases();
        run.Host.StepSeconds(3);
        Assert.True(UIManager.Instance.IsInFront(Window));
        Assert.DoesNotContain(Cells, cell => cell.IsLocked);
    }

    static CustomButton Button(string name) => App.Scenes.FindAll<CustomButton>().Single(button => button.Object.Name == name);

    static BaseStarRoadRewardUI Cell(int stars, bool isPremium = false) =>
        Cells.Single(cell => cell.StarCount == stars && cell.Object.Parent!.Name == (isPremium ? "Premium" : "Free"));

    void WinUntil(int stars)
    {
        while (Progress.CollectedStars.CurrentValue < stars) run.WinNextMission();
    }

    void Reopen()
    {
        UIManager.Instance.CloseAllWindows();
        run.Host.StepSeconds(0.3);
        UIManager.Instance.OpenWindow(UiWindows.StarRoad);
        run.Host.StepSeconds(0.5);
    }

    void Click(Component piece, int times = 1)
    {
        for (var i = 0; i < times; i++) run.Host.Click(piece.Object.Rect!.WorldCenter);
        run.Host.StepSeconds(1);
    }

    void EndReveal()
    {
        run.Host.Press(Key.Escape);
        run.Host.StepSeconds(0.4);
        Assert.True(UIManager.Instance.IsInFront(Window));
        Assert.All(CurrencyManager.MainCurrencies.Select(CurrencyManager.GetCurrency),
            money => Assert.Equal(money.Balance.CurrentValue, money.BarBalanceItem.Price));
    }
}
