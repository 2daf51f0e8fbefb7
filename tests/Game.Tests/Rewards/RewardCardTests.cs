using Dunetrekka.Gallery;

namespace Dunetrekka.Game.Tests.Rewards;

public class RewardCardTests : RewardStage
{
    [Fact]
    public void The_single_card_hears_no_click_while_it_moves_and_ends_with_the_top_bar_up_to_date()
    {
        var window = Open(UiWindows.SingleItemOffer,
            Winner.Wins(Coins(300) + new CompositeResource { Missions = ["l2_m1"] }, new RewardWindowConfig()));
        Click(2);
        AssertShown("Coins", "300", "1 550");
        Click(2);
        AssertShown("Sand", "Congratulations!");
        Assert.Single(Heard, AudioClipsEnum.ChestNewPart);
        Click();
        Assert.Equal((false, 1550), (window.IsActive, ShownCoins));
    }

    [Fact]
    public void The_pop_up_skips_what_is_empty_and_goes_on_at_every_click_or_escape()
    {
        var rewards = new BaseRewardUIAdapter();
        rewards.CurrencyRewards.AddRange(new(CurrencyItem.ZeroCoins, 0), new(new(50, CurrencyTypes.CRYSTALS), 40));
        rewards.PartRewards.AddRange(new(BigWheel, 0, 0, 0, false), Winner.Cards(Wheel, 1));
        var window = Open(UiWindows.RewardApply, new ExpRewardWindowConfig(rewards), seconds: 0.3f);
        AssertShown("Crystals");
        Run.Host.Press(Key.Escape);
        Run.Host.StepSeconds(0.3);
        AssertShown("Meadow Wheel");
        Click();
        Assert.False(window.IsActive);
    }

    [Theory, InlineData(3, "2/1"), InlineData(2, null)]
    public void Spare_cards_count_once_and_are_paid_onto_the_coins_also_after_crystals(int cards, string? bar)
    {
        var reward = new CompositeResource
        {
            CurrencyItems = new() { [CurrencyTypes.COINS] = 140, [CurrencyTypes.CRYSTALS] = 5 },
            RoverPartCards = new() { [BigWheel] = cards }, RoverPartCardsOver = new() { [BigWheel] = 2 },
        };
        Open(UiWindows.SingleItemOffer, Winner.Wins(reward, new RewardWindowConfig()), seconds: 2);
        Click(2);
        Click();
        Assert.True(Run.Host.StepUntil(() => Texts.Contains("Full set")));
        var all = RoverPartsManager.Instance.CardsMaxCount(BigWheel);
        AssertShown($"+{cards}", bar ?? $"{all}/{all}");
        Run.Host.StepSeconds(4);
        AssertShown("+40 coins for the spares", "1 390");
    }

    [Fact]
    public void The_chest_window_counts_down_and_lists_everything_before_the_next_chest_drops()
    {
        var config = Winner.Wins(Winner.Treasure, new ChestsRewardWindowConfig());
        config.RewardedChests.Enqueue(Winner.Wins(Coins(7), new RewardWindowConfig()).RewardedChests.Peek());
        var window = Open(UiWindows.ChestReward, config);
        Click();
        Assert.Empty(Texts);
        Run.Host.Press(Key.Escape);
        AssertShown("960", "5");
        foreach (var texts in new string[][] { ["Crystals", "4"], ["+8", "3"], ["New part", "2"], ["+3", "1"], ["New outfit"],
            ["Your rewards", "1 000"] })
        {
            Click();
            Click();
            AssertShown(texts);
        }
        Assert.Equal(["25", "1 000", "+8", "+1", "+3", "New outfit"], Texts.Except(["Your rewards", "NEW!", "Click to continue"]));

        Click(4);
        AssertShown("7", "0");
        Click(2);
        Click();
        Assert.Equal((false, 2257), (window.IsActive, ShownCoins));
    }

    [Fact]
    public void A_chest_from_the_race_results_starts_there_and_goes_without_a_list()
    {
        var config = new ChestsRewardWindowConfig { OpenedFromUIWindow = UiWindows.RaceStats, StartPosition = new(100, 200) };
        var window = Open(UiWindows.ChestReward, Winner.Wins(Coins(5), config), seconds: 0.04f);
        var chest = Assert.Single(App.Scenes.FindAll<UIChestComponent>()).Object;
        Assert.InRange(chest.Position.X, 95, 120);
        Assert.InRange(chest.LocalScale.X, 0.65f, 0.7f);
        Run.Host.StepSeconds(4);
        Click(0);
        Assert.False(window.Object.Active);
    }

    [Theory]
    [InlineData(1, "3"), InlineData(2, "03"), InlineData(3, "013"), InlineData(4, "0123"), InlineData(7, "0011223")]
    public void The_sounds_of_the_list_rise_in_thirds(int entries, string sounds) =>
        Assert.Equal(sounds, string.Concat(UIChestAllRewardController.SoundIndices(entries)));
}
