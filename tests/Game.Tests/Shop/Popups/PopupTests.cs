using Dunetrekka.LocalCloud;
using static Dunetrekka.Contract.CurrencyTypes;

namespace Dunetrekka.Game.Tests.Shop.Popups;

/// <summary>The pop-ups of the shop in the whole game, with its services.</summary>
public sealed class PopupTests : IDisposable
{
    readonly TestRun run = RunningGame.Start().EnterMenu();
    WindowUI window = null!;

    public PopupTests() => run.Host.StepSeconds(2);

    static UserProgress Progress => CoreData.BasicUserProgress!;

    static Faults Faults => LocalServices.Instance.Cloud.Result.Faults;

    static bool IsRevealing => UIManager.Instance.GetWindowByType(UiWindows.RewardWindow)!.IsActive;

    static string? Tooltip => App.Scenes.FindAll<TooltipUI>().SingleOrDefault(tip => tip.Object.Active)?.Object.GetBelow<Bubble>()!.Text;

    static PopUpBuyPackConfig Chest => new() { ID = "part_pack_basic", Price = new(1, KEYCARDS) };

    static PopUpApplyBuyCoinsConfig Exchange => new() { CurrencyDataItem = CurrExchangeManager.Instance.GetGameItemByID("coins_pack_2") };

    static PopUpBuyPackConfig SpeedPack => new() { ID = "part_pack_speed", Price = new(240, CRYSTALS) };

    List<string> Texts => [.. window.Object.GetAllBelow<Label>().Where(label => label.Object.ActiveInTree).Select(label => label.Text)];

    public void Dispose() => run.Dispose();

    [Theory]
    [InlineData(UiWindows.PopUpApplyBuyCoins, CRYSTALS, 40, "Crystals missing: 1")]
    [InlineData(UiWindows.PopUpBuyChest, KEYCARDS, 5, "Not enough keycards")]
    [InlineData(UiWindows.PopUpSporterPack, CRYSTALS, 240, "Crystals missing: 1")]
    public void A_shortfall_and_a_refusal_cost_nothing_and_then_a_double_click_buys_once(
        UiWindows id, CurrencyTypes currency, int price, string shortfall)
    {
        var owned = CurrencyManager.BalanceOf(currency);
        CurrencyManager.SetCurrency(new(price - 1, currency), updateBar: true);
        Open(id, id switch { UiWindows.PopUpApplyBuyCoins => Exchange, UiWindows.PopUpBuyChest => Chest, _ => SpeedPack });
        run.Host.Press(Key.Enter);
        Assert.Equal(currency == CRYSTALS ? null : shortfall, Tooltip);
        Click("Apply");
        Assert.Equal(shortfall, Tooltip);

        // The services know nothing of this money.
        CurrencyManager.AddCurrency(new(1, currency), updateBar: true);
        Click("Apply");
        Assert.Equal((TextPresets.GetLocalization(InGameText.REWARD_REFUSED), price), (Tooltip, CurrencyManager.BalanceOf(currency)));
        Assert.True(window.IsActive && !IsRevealing);

        CurrencyManager.SetCurrency(new(owned, currency), updateBar: true);
        GetRich();
        owned = CurrencyManager.BalanceOf(currency);
        Faults.Delay = TimeSpan.FromSeconds(0.3);
        Click("Apply", thenWait: 0.1);
        Click("Apply", thenWait: 2);
        Assert.True(!window.IsActive && IsRevealing);
        Assert.Equal(owned - price, CurrencyManager.BalanceOf(currency));
        UIManager.Instance.CloseAllWindows();
        run.Host.StepSeconds(1);
        Assert.All(CurrencyManager.MainCurrencies.Select(CurrencyManager.GetCurrency),
            money => Assert.Equal(money.BalanceItem, money.BarBalanceItem));
    }

    [Fact]
    public void A_pop_up_that_waits_for_its_answer_stays_open_except_for_a_reload()
    {
        GetRich();
        Open(UiWindows.PopUpBuyChest, Chest);
        Faults.Delay = TimeSpan.FromSeconds(4);
        Click("Apply", thenWait: 0.1);
        Click("Close", thenWait: 0.1);
        run.Host.Click(new(5, 5));
        run.Host.Press(Key.Escape);
        Assert.True(window.IsActive);

        Faults.Delay = default;
        GameManager.Instance.ReloadGame();
        run.Host.StepSeconds(8);
        Assert.False(window.IsActive || IsRevealing);
        run.EnterMenu();
        Open(UiWindows.PopUpBuyChest, Chest);
        run.Host.Click(new(5, 5));
        Assert.False(window.IsActive);
    }

    [Fact]
    public void The_click_that_follows_the_opening_one_leaves_the_pop_up_open()
    {
        window = UIManager.Instance.OpenWindow(UiWindows.PopUpApplyBuyCoins, Exchange)!;
        run.Host.StepSeconds(0.15);
        run.Host.Click(new(5, 5));
        Assert.True(window.IsActive);
    }

    [Fact]
    public void The_click_that_follows_the_opening_one_buys_nothing()
    {
        GetRich();
        var crystals = CurrencyManager.BalanceOf(CRYSTALS);
        window = UIManager.Instance.OpenWindow(UiWindows.PopUpApplyBuyCoins, Exchange)!;
        run.Host.StepSeconds(0.15);
        Click("Apply");
        Assert.Equal(crystals, CurrencyManager.BalanceOf(CRYSTALS));
    }

    [Fact]
    public void A_deal_is_marked_as_bought_only_when_it_was_granted()
    {
        var deals = Progress.ShopDailyDealsConfig.Value;
        var free = deals.SlotPrices.First(price => price.Value.Price == 0).Key;
        var marks = 0;
        foreach (var (id, expected) in new[] { ("gone", 0), (free, 1) })
        {
            Open(UiWindows.PopUpApplyBuyDaily, new PopUpApplyBuyDailyConfig
            {
                dealsID = id, resource = deals.Slots[free], currency = deals.SlotPrices[free], setIsBuyed = _ => marks++,
            });
            Assert.Contains("Free", Texts);
            Click("Apply");
            Assert.Equal((expected, expected == 1), (marks, IsRevealing));
            window.ForceClose();
        }
    }

    [Fact]
    public void A_deal_goes_when_those_of_the_next_day_come()
    {
        var (id, goods) = Progress.ShopDailyDealsConfig.Value.Slots.GetAt(0);
        Open(UiWindows.PopUpApplyBuyDaily, new PopUpApplyBuyDailyConfig { dealsID = id, resource = goods, currency = CurrencyItem.ZeroCoins });
        run.Host.Wind(TimeSpan.FromDays(1));
        Assert.True(run.Host.StepUntil(() => !window.IsActive));
    }

    [Theory]
    [InlineData(UiWindows.PopUpStarterPack, "part_pack_starter", "$2.99")]
    [InlineData(UiWindows.PopUpApplyBuyStarPass, "prem_starroad_2", "<s>$9.98</s>")]
    [InlineData(UiWindows.PopUpApplyBuyWeekly, "weekly_offer_1", "<s>$3.98</s>")]
    [InlineData(UiWindows.PopUpApplyBuyCoins, "crystals_pack_1", "$0.99")]
    public void What_the_store_sells_is_revealed_once_it_is_paid(UiWindows id, string product, string price)
    {
        Progress.WeeklyOfferManager!.AvailableOffers.Value = ["weekly_offer_1"];
        var crystals = CurrencyManager.BalanceOf(CRYSTALS);
        Open(id, id == UiWindows.PopUpApplyBuyCoins ? new PopUpApplyBuyCoinsConfig { CurrencyInAppDataItem = Product(product) } : Offer(product));
        Assert.Contains(price, Texts);
        Assert.Contains(TextPresets.GetEnumValueLocalization(ServiceText.PRETEND_PRICES), Texts);
        Click("Apply");
        run.Press("Buy");
        run.Host.StepSeconds(2);
        Assert.True(!window.IsActive && IsRevealing);
        Assert.Equal(crystals + Product(product).GameResource.CurrencyItems[CRYSTALS], CurrencyManager.BalanceOf(CRYSTALS));
    }

    [Theory]
    [InlineData(UiWindows.PopUpStarterPack, "part_pack_starter")]
    [InlineData(UiWindows.PopUpApplyBuyStarPass, "prem_starroad_2")]
    public void What_is_sold_once_takes_its_pop_up_and_its_reminder_away_when_a_late_payment_arrives(UiWindows id, string product)
    {
        var reminders = new EditorStubNotificationCenter();
        NotificationManager.Instance.NotificationCenter = reminders;
        RewardRoadManager.Instance.WatchOfferEnd(RewardRoadManager.Instance.OfferInfo.End);
        var before = CountReminders();
        Outside.Faults.Purchase = PurchaseFault.Deferred;
        Open(id, Offer(product));
        Click("Apply");
        run.Press("Buy");
        run.Host.StepSeconds(1);
        Assert.True(window.IsActive);

        DebugOptions.Current.PayDeferredPurchases();
        run.Host.StepSeconds(1);
        Assert.Equal((false, before - 1), (window.IsActive, CountReminders()));

        int CountReminders()
        {
            reminders.ClearNotifications();
            NotificationManager.Instance.CreateNotifications();
            return reminders.Scheduled.Count;
        }
    }

    [Fact]
    public void Pop_ups_go_with_their_offers()
    {
        var weekly = Progress.WeeklyOfferManager!.AvailableOffers;
        foreach (var left in new List<string>?[] { null, [], ["weekly_offer_2"] })
        {
            weekly.Value = ["weekly_offer_1"];
            ClosesBy(UiWindows.PopUpApplyBuyWeekly, Offer("weekly_offer_1"), () => weekly.Value = left);
        }
        RewardRoadManager.Instance.ExtraBonusStarPass.Value = true;
        ClosesBy(UiWindows.PopUpApplyBuyStarPass, Offer("prem_starroad_2"), () => RewardRoadManager.Instance.ExtraBonusStarPass.Value = false);
        ClosesBy(UiWindows.PopUpStarterPack, Offer("part_pack_starter", TimeManager.Instance.RealUtcTime.AddMinutes(5)),
            () => run.Host.Wind(TimeSpan.FromMinutes(5)));

        void ClosesBy(UiWindows id, BaseWindowConfig config, Action end)
        {
            Open(id, config);
            Assert.True(window.IsActive);
            end();
            run.Host.StepSeconds(1.5);
            Assert.False(window.IsActive);
        }
    }

    [Fact]
    public void The_bells_of_the_day_count_as_taken_when_they_have_come_and_the_next_ones_take_an_ad()
    {
        Open(UiWindows.PopUpApplyBuyBells);
        Faults.Delay = TimeSpan.FromSeconds(1);
        Click("Apply", thenWait: 0.2);
        Assert.True(Progress.AdBellsOfferManager.HasAdBellsOffer("free"));
        Faults.Delay = default;
        Assert.True(run.Host.StepUntil(() => IsRevealing));
        Assert.False(Progress.AdBellsOfferManager.HasAdBellsOffer("free"));
        UIManager.Instance.GetWindowByType(UiWindows.RewardWindow)!.ForceClose();

        Open(UiWindows.PopUpApplyBuyBells);
        Click("Apply");
        Assert.Equal(45, CurrencyManager.BalanceOf(XMAS_BELL));
        Assert.True(run.Host.StepUntil(() => IsRevealing));
        Assert.Equal(90, CurrencyManager.BalanceOf(XMAS_BELL));
        Assert.Equal([false, true], [Progress.AdBellsOfferManager.HasAdBellsOffer("1"), Progress.AdBellsOfferManager.HasAdBellsOffer("2")]);
    }

    [Fact]
    public void Told_nothing_the_note_about_missing_money_speaks_of_crystals()
    {
        Open(UiWindows.PopUpNotEnoughResources, new NotEnoughResourcesWindowConfig { NeededCurrency = new(1350, COINS) });
        Assert.Contains(Texts, text => text.Contains("1 350"));
        Click("Close");
        Open(UiWindows.PopUpNotEnoughResources);
        Assert.Contains("Not enough crystals", Texts);
        Assert.DoesNotContain(Texts, text => text.Contains("1 350"));
    }

    [Fact]
    public void A_chest_flips_through_the_parts_that_the_player_may_know()
    {
        Open(UiWindows.PopUpBuyChest, Chest);
        var seen = Watch();
        Assert.Contains("5-15", Texts);
        Assert.True(seen.Count > 3);
        Assert.All(seen, part => Assert.Equal(Progress.CurrentMission.Location.Biome, part.Biome));
        Click("Close");

        Open(UiWindows.PopUpBuyChest, new PopUpBuyPackConfig { ID = "part_pack_sand", Price = Chest.Price });
        Assert.Empty(Watch());
        Click("Close");
        new CompositeResource { RoverPartCards = new() { ["part_sand_wheel_big"] = 1 } }.Give(updateBar: true);
        Open(UiWindows.PopUpBuyChest, new PopUpBuyPackConfig { ID = "part_pack_sand", Price = Chest.Price });
        Assert.Equal("part_sand_wheel_big", Assert.Single(Watch()).ID);

        HashSet<RoverPartDataItem> Watch()
        {
            var pictures = new HashSet<Sprite?>();
            for (var time = 0.0; time < 6; time += 0.2)
            {
                run.Host.StepSeconds(0.2);
                pictures.UnionWith(window.Object.GetAllBelow<Image>().Select(image => image.Sprite));
            }
            return [.. RoverPartsManager.Instance.AllRoverParts.Values.Where(part => pictures.Contains(part.IconModelElement))];
        }
    }

    [Fact]
    public void The_reward_of_a_season_is_summed_up_and_reaches_the_top_bar_also_when_it_is_clicked_away()
    {
        List<CompositeResource> rewards =
            [new() { CurrencyItems = new() { [COINS] = 100, [CRYSTALS] = 5 } }, new() { CurrencyItems = new() { [COINS] = 50, [KEYCARDS] = 3 } }];
        foreach (var reward in rewards) reward.Give(updateBar: false);
        Open(UiWindows.PopUpCollectLeaderboardReward, new PopUpCollectLeaderboardRewardConfig
        {
            Rewards = rewards, UserRecords = [new() { index = 3, mileage = 123456, tournament_id = "2023-01-02T00:00:00Z|7dft|l1_el|local" }],
        });
        Assert.Superset(new HashSet<string> { "Season 6 is over", "150", "5", "3" }, Texts.ToHashSet());
        Click("Info");
        Assert.Contains(App.Scenes.FindAll<Label>(), label => label.Text.EndsWith("TERRA</color> place 3\nBest run: 1 235 m"));
        run.Host.Press(Key.Escape);
        Assert.Equal(CurrencyManager.BalanceOf(COINS), CurrencyManager.GetCurrency(COINS).BarBalanceItem.Price);
    }

    static PurchaseDataItem Product(string id) => CoreData.BasicNativeStore.GetPurchaseByBaseID(id)!;

    static PopUpBuyPackConfig Offer(string id, DateTime end = default) =>
        new() { ID = id, InAppPurchaseDataItem = Product(id), TimerReset = end };

    void GetRich()
    {
        Product("crystals_pack_4").Buy(_ => Progress.ExchangeCurrency("keycards_pack_2"));
        run.Press("Buy");
        run.Host.StepSeconds(1);
    }

    void Open(UiWindows id, BaseWindowConfig? config = null)
    {
        window = UIManager.Instance.OpenWindow(id, config)!;
        run.Host.StepSeconds(1);
    }

    void Click(string button, double thenWait = 0.5)
    {
        run.Host.Click(window.Object.GetAllBelow<CustomButton>().Single(one => one.Object.Name == button).Object.Rect!.WorldCenter);
        run.Host.StepSeconds(thenWait);
    }
}
