using Dunetrekka.Contract;

namespace Dunetrekka.Game.Tests.Data;

public class OffersTests
{
    [Fact]
    public void Offers_and_tasks_are_made_of_the_configuration()
    {
        using var run = new TestRun(SmallGame.Begin);
        var exchange = CurrExchangeManager.Instance.GetAllCurrExchange()[0];
        var weekly = WeeklyOffersConfig.Instance.GetGameItemByID("weekly_offer_1");
        var task = AgendasConfig.Instance.AllAgendas["quick"];

        Assert.Equal((new(7, CurrencyTypes.CRYSTALS), new(3, CurrencyTypes.KEYCARDS)), (exchange.BuyCurrency, exchange.GameCurrency));
        Assert.Equal((3, "COINS 9;part_pack_free ", 2), (weekly.Sale, weekly.Reward.ToString(), weekly.PartPackagesCount));
        Assert.Equal((TaskTypes.TimeMission, "l1_m1", 30, 10), (task.TaskType, task.MissionId, task.Timer, task.Medals));
        Assert.Equal(["COINS 50", "CRYSTALS 5"], AgendasConfig.Instance.AgendasRewards["road"].Values.Select(gift => gift.ToString()));
    }

    [Fact]
    public void Daily_deals_are_taken_over()
    {
        using var run = new TestRun();
        var deals = new ShopDailyDealsConfig(new()
        {
            complete_time = 86400,
            active_slots = ["deal_2"],
            slots_prices = [new() { ID = "deal_2", currency = new() { ID = "coins", count = 60 } }],
            slots = [new() { ID = "deal_2", currencies = [new() { ID = "KEYCARDS", count = 2 }] }],
        });

        Assert.Equal((new DateTime(1970, 1, 2), "deal_2"), (deals.CompleteTime, deals.ActiveSlots.Single()));
        Assert.Equal((new(60, CurrencyTypes.COINS), "KEYCARDS 2"), (deals.SlotPrices["deal_2"], deals.Slots["deal_2"].ToString()));
    }
}
