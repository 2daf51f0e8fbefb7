using Dunetrekka.Contract;
using Dunetrekka.Game.Tests.Data;

namespace Dunetrekka.Game.Tests.Rewards;

public class RewardWindowConfigTests
{
    [Fact]
    public void Every_piece_of_a_reward_counts_up_from_where_the_one_before_it_ended()
    {
        using var run = new TestRun();
        SmallGame.Begin();
        CurrencyManager.AddCurrency(new(1000, CurrencyTypes.COINS), updateBar: true);
        CoreData.BasicUserProgress!.PartCards.Value["part_wheel"] = new(7);
        CompositeResource[] chests =
        [
            new() { CurrencyItems = new() { [CurrencyTypes.COINS] = 100 }, RoverPartCards = new() { ["part_wheel"] = 5 } },
            new()
            {
                CurrencyItems = new() { [CurrencyTypes.COINS] = 50, [CurrencyTypes.CRYSTALS] = 3 },
                RoverPartCards = new() { ["part_wheel"] = 2, ["part_parcel"] = 4 },
                RoverPartCardsOver = new() { ["part_wheel"] = 2, ["part_parcel"] = 1 },
                PilotSkins = ["comet_helm"],
            },
        ];
        foreach (var chest in chests) chest.Give(updateBar: false);

        var config = new RewardWindowConfig();
        config.SetChestsData(chests, ChestType.Big);
        var all = Assert.Single(config.RewardedChests);
        Assert.Equal(1000, config.InitCoinsValue);
        Assert.Equal(
        [
            new(new(100, CurrencyTypes.COINS), 1000), new(new(35, CurrencyTypes.COINS), 1100), new(new(3, CurrencyTypes.CRYSTALS), 0),
        ], all.CurrencyRewards);
        Assert.Equal(
        [
            ("part_wheel", 5, 0, 6, false, 1100, 1100),
            ("part_parcel", 4, 1, 0, true, 1135, 1140),
            ("part_wheel", 2, 2, 11, false, 1140, 1150),
        ], all.PartRewards.Select(it =>
            (it.ID, it.AddedValue, it.ExtraValue, it.ValueBeforeAdding, it.IsNew, it.ExtraCoins.LowerPrice, it.ExtraCoins.Price)));

        Assert.Equal(
        [
            new CurrencyUIAdapter(new(135, CurrencyTypes.COINS), 1000), new CurrencyUIAdapter(new(3, CurrencyTypes.CRYSTALS), 0),
            new SkinUIAdapter("comet_helm"),
            new PartCardUIAdapter("part_wheel", 7, 2, 6, false), new PartCardUIAdapter("part_parcel", 4, 1, 0, false),
        ], all.GetAllRewards(isSquashed: true));
    }

    [Fact]
    public void Cards_that_are_spent_already_dont_count()
    {
        using var run = new TestRun();
        SmallGame.Begin();
        CoreData.BasicUserProgress!.PartCards.Value["part_wheel"] = new(1);
        var chest = new CompositeResource { RoverPartCards = new() { ["part_wheel"] = 5 } };
        chest.Give(updateBar: false);
        SmallGame.Own("part_wheel", level: 1);

        var config = new RewardWindowConfig();
        config.SetChestsData([chest]);
        Assert.Equal((0, 0), (config.RewardedChests.Peek().PartRewards[0].AddedValue, config.RewardedChests.Peek().PartRewards[0].ValueBeforeAdding));
    }

    [Fact]
    public void Extra_cards_of_a_part_that_the_chest_lacks_are_an_error()
    {
        using var run = new TestRun();
        SmallGame.Begin();
        new RewardWindowConfig().SetChestsData([new() { RoverPartCardsOver = new() { ["part_wheel"] = 2 } }]);
        Assert.Contains("Compensation Error", Assert.Single(run.TakeErrors()));
    }

    [Fact]
    public void A_chest_that_nobody_knows_is_a_medium_one()
    {
        using var run = new TestRun();
        AssetLoader.LoadDataItemAssets("catalogue/chests.json", StoreChestsManager.Instance);
        Assert.Equal(ChestType.Big, ChestRewardUIAdapter.GetTypeFromID("part_pack_ice"));
        foreach (var id in typeof(ChestRewardUIAdapter).GetFields()) ChestRewardUIAdapter.GetTypeFromID((string)id.GetValue(null)!);
        Assert.Empty(run.TakeErrors());
        Assert.Equal(ChestType.Medium, ChestRewardUIAdapter.GetTypeFromID("CHEST_SMALL"));
        Assert.Single(run.TakeErrors());
    }
}
