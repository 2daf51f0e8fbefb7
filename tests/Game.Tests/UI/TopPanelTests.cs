using Dunetrekka.Contract;
using Dunetrekka.Game.Tests.Data;

namespace Dunetrekka.Game.Tests.UI;

public class TopPanelTests
{
    [Fact]
    public void The_bar_counts_up_what_it_shows_and_rewards_fly_only_there()
    {
        using var run = new TestRun();
        var (bar, coins) = (UIManager.Instance.TopPanel, CurrencyManager.GetCurrency(CurrencyTypes.COINS));
        coins.SetBalance(1000, updateVisualBalance: true);
        bar.Object.Active = true;
        bar.SetState(new() { CurrenciesToShow = [CurrencyTypes.COINS] });
        var slot = bar.GetCurrencySlotPosition(CurrencyTypes.COINS)!;
        Assert.Equal("1,000", slot.Amount);

        coins.SetBalance(1250, updateVisualBalance: true);
        run.Host.StepSeconds(0.7);
        Assert.InRange(int.Parse(slot.Amount.Replace(",", "")), 1001, 1249);
        run.Host.StepSeconds(1);
        Assert.Equal("1,250", slot.Amount);
        Assert.Null(bar.GetCurrencySlotPosition(CurrencyTypes.KEYCARDS));
        Assert.Null(bar.GetCurrencySlotPosition(CurrencyTypes.STARS));

        bar.SetState(new() { ShowStarRoadProgressOnly = true });
        Assert.NotNull(bar.GetCurrencySlotPosition(CurrencyTypes.KEYCARDS));
        Assert.NotNull(bar.GetCurrencySlotPosition(CurrencyTypes.STARS));
    }

    [Theory]
    [InlineData(0, "/ 5", 0, 0)]
    [InlineData(7, "/ 10", 0.4f, 1)]
    [InlineData(23, "/ 20", 1, 3)]
    public void The_star_road_shows_the_way_to_the_next_reward(int stars, string expectedGoal, float expectedWay, int expectedRewards)
    {
        using var run = new TestRun();
        SmallGame.Begin();
        SmallGame.WinStars(stars);
        CurrencyManager.SetCurrency(new(stars, CurrencyTypes.STARS), updateBar: true);
        var bar = UIManager.Instance.TopPanel;
        bar.Object.Active = true;
        bar.SetState(new() { ShowStarRoadButton = true });
        run.Host.StepSeconds(0.5);

        var road = bar.Object.GetBelow<TopBarStarRoadButtonUI>()!.Object;
        Assert.Contains(expectedGoal, road.GetAllBelow<Label>().Select(label => label.Text));
        Assert.Equal(expectedWay, road.GetBelow<CustomSliderUI>()!.Value, 0.001);
        Assert.Equal(expectedRewards, road.GetBelow<NotificationMark>()!.Count);
    }
}
