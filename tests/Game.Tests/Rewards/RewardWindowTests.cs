using Dunetrekka.Gallery;

namespace Dunetrekka.Game.Tests.Rewards;

public class RewardWindowTests : RewardStage
{
    [Fact]
    public void A_single_reward_counts_up_and_reaches_the_top_bar_only_when_the_window_closes()
    {
        App.Time.Scale = 0;
        var window = Reveal(Coins(150), seconds: 0.8f);
        Assert.DoesNotContain("Click to continue", Texts);
        Run.Host.StepSeconds(2);
        AssertShown("Coins", "+150", "Coins saved up", "1 400", "Click to continue");
        Assert.Equal(1250, ShownCoins);

        Run.Host.Press(Key.Space);
        Run.Host.Step(3);
        Assert.Equal((false, 1400), (window.IsActive, ShownCoins));
    }

    [Fact]
    public void A_chest_opens_by_itself_and_its_rewards_follow_click_by_click_up_to_the_summary()
    {
        var window = Open(UiWindows.RewardWindow, Winner.Wins(Winner.Treasure, new RewardWindowConfig(), ChestType.Big, starPass: true));
        Click(1.7f);
        Assert.Equal([AudioClipsEnum.ChestDrop, AudioClipsEnum.ChestOpen], Heard);
        Run.Host.StepSeconds(0.7);
        Assert.Empty(App.Scenes.FindAll<UIChestComponent>());

        string[][] steps =
        [
            ["Coins", "+960"], ["Crystals", "+25"], ["Meadow Wheel", "+8", "2"], ["Nitro", "NEW!", "0/1", "1"], ["Dune Wheel", "+3", "0"],
            ["New outfit", "NEW!"], ["Star pass Active"], ["Your rewards", "+960", "+25", "+8", "+1", "+3", "New outfit"],
        ];
        foreach (var texts in steps)
        {
            Click();
            AssertShown(texts);
            Click();
        }
        Assert.False(window.IsActive);
    }

    [Theory, InlineData(Wheel, 8, 0), InlineData(Nitro, 1, 0), InlineData(BigWheel, 3, 2)]
    public void Finishing_a_step_by_a_click_ends_as_waiting_does(string part, int cards, int spare)
    {
        var config = Winner.Wins(Cards(part, cards, spare), new RewardWindowConfig());
        Open(UiWindows.RewardWindow, config, seconds: 5);
        var waited = Texts;
        Click(1);
        Open(UiWindows.RewardWindow, config);
        Click(2);
        Assert.Equal(waited, Texts);
    }

    [Fact]
    public void Spare_cards_leave_the_bar_alone_and_turn_into_coins()
    {
        Reveal(Cards(BigWheel, 3, spare: 2) + Coins(40));
        Assert.True(Run.Host.StepUntil(() => Texts.Contains("Full set")));
        AssertShown("+3", "2/1");
        Assert.True(Run.Host.StepUntil(() => Texts.Contains("1 250")));
        Run.Host.StepSeconds(2);
        AssertShown("1 290");
        Assert.DoesNotContain("2/1", Texts);
    }

    [Fact]
    public void The_bar_of_a_part_at_its_top_level_does_not_rise()
    {
        var config = Winner.Wins(Cards(Wheel, 2, 0), new RewardWindowConfig());
        CoreData.BasicUserProgress!.RoverParts.Value[Wheel].Level.Value = RoverPartsManager.Instance.PartMaxLevel(Wheel);
        Open(UiWindows.RewardWindow, config, seconds: 3);
        AssertShown("+2", TextPresets.GetLocalization(InGameText.MAX));
        Assert.DoesNotContain(AudioClipsEnum.ScoreTick, Heard);
    }

    [Theory, InlineData(0.3f), InlineData(1.95f), InlineData(2.2f), InlineData(2.6f)]
    public void An_opening_right_after_escape_begins_clean(float escapeAfter)
    {
        Open(UiWindows.RewardWindow, Winner.Wins(Winner.Treasure, new RewardWindowConfig(), ChestType.Small), escapeAfter);
        Run.Host.Press(Key.Escape);
        Assert.Equal(2250, ShownCoins);

        var window = Reveal(Coins(5), seconds: 3);
        Assert.Equal(["+5", "2 255", "Click to continue", "Coins", "Coins saved up"], Texts.Order(StringComparer.Ordinal));
        Assert.Empty(App.Scenes.FindAll<UIChestComponent>());
        Click();
        Assert.False(window.IsActive);
    }

    [Fact]
    public void The_summary_merges_money_and_names_a_planet()
    {
        CompositeResource[] bundles = [Coins(100), Coins(50), new() { Missions = ["l2_m1"] }];
        foreach (var bundle in bundles) bundle.Give(updateBar: false);
        RewardPresenter.Reveal(bundles, header: "Gifts");
        Run.Host.StepSeconds(2);
        Click(2);
        Click(2);
        Assert.Equal(["+150", "Click to continue", "Gifts", "Sand"], Texts.Order(StringComparer.Ordinal));
    }

    [Fact]
    public void Keys_are_not_heard_below_a_message()
    {
        var window = Reveal(Coins(5), seconds: 2);
        UI.OpenWindow(UiWindows.PopUpQuitGame);
        Run.Host.StepSeconds(1);
        Run.Host.Press(Key.Space);
        Run.Host.Step(3);
        Assert.Equal(1250, ShownCoins);
        Run.Host.Press(Key.Escape);
        Run.Host.StepSeconds(1);
        Run.Host.Press(Key.Enter);
        Run.Host.Step(3);
        Assert.False(window.IsActive);
    }

    [Theory, InlineData(UiWindows.RewardWindow), InlineData(UiWindows.SingleItemOffer), InlineData(UiWindows.ChestReward)]
    public void A_window_without_a_chest_closes_at_once(UiWindows id)
    {
        Open(id, new ChestsRewardWindowConfig(), seconds: 1);
        Assert.False(UI.HasOpenWindow);
        Assert.Empty(Texts);
    }

    static CompositeResource Cards(string part, int cards, int spare) =>
        new() { RoverPartCards = new() { [part] = cards }, RoverPartCardsOver = new() { [part] = spare } };

    WindowUI Reveal(CompositeResource reward, float seconds = 0.1f) =>
        Open(UiWindows.RewardWindow, Winner.Wins(reward, new RewardWindowConfig()), seconds);
}
