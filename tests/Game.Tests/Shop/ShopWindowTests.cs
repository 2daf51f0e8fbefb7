using System.Numerics;
using static Dunetrekka.Contract.CurrencyTypes;

namespace Dunetrekka.Game.Tests.Shop;

/// <summary>The shop in the whole game, with its services.</summary>
public sealed class ShopWindowTests : IDisposable
{
    readonly TestRun run = RunningGame.Start().EnterMenu();

    public ShopWindowTests()
    {
        run.Host.StepSeconds(3);
        Reopen();
    }

    static UserProgress Progress => CoreData.BasicUserProgress!;

    static WindowUI Window => UIManager.Instance.GetWindowByType(UiWindows.Shop)!;

    static StrongScrollRect Scroll => Window.Object.GetBelow<StrongScrollRect>()!;

    static string LitTab => All<ShopScrollItemUI>().Single(tab => tab.IsSelected).Object.Name;

    public void Dispose() => run.Dispose();

    [Theory]
    [InlineData(UiWindows.PopUpStarterPack, "xstarter_pack_2", "PART_PACK_STARTER")]
    [InlineData(UiWindows.PopUpApplyBuyWeekly, "weekly_offer_3", "weekly_offers")]
    [InlineData(UiWindows.PopUpBuyChest, "part_pack_starter_1", "weekly_offer", "Prem_Starroad_2")]
    public void Ids_choose_their_pop_ups(UiWindows popup, params string[] ids) =>
        Assert.All(ids, id => Assert.Equal(popup, ShopOfferController.GetPopUpEnum(id)));

    [Fact]
    public void One_of_everything_can_be_bought_and_the_top_bar_is_right_afterwards()
    {
        App.Preferences.Set(PrefsPresets.SeasonEnd, "2999-01-01");
        Progress.WeeklyOfferManager!.AvailableOffers.Value = ["weekly_offer_1"];
        Progress.CompanyMissions.Value["l2_m1"] = new("l2_m1");
        Reopen();
        Click(All<CrystalsShopItemUI>()[^1].UiButtonBuy, times: 2);
        run.Choose("Buy");
        EndReveal();
        Assert.InRange(CurrencyManager.BalanceOf(CRYSTALS), 7000, 7100);

        ShopItemUI[] tiles =
        [
            All<CoinsShopItemUI>()[^1], All<KeycardsShopItemUI>()[0], .. All<DailyDealsItemUI>(), All<PartOfferItemUI>()[0],
            All<BellsOfferItemUI>()[0], All<StarterPackOfferItemUI>()[0], All<StarPassOfferItemUI>()[0],
            All<WeeklyOffersItemUI>()[0], All<SporterPackOfferItemUI>()[0],
        ];
        foreach (var tile in tiles)
        {
            Click(tile.UiButtonBuy, times: 2);
            run.Host.Click(App.Scenes.FindAll<CustomButton>().Single(button => button.Object.Name == "Apply").Object.Rect!.WorldCenter);
            if (tile is IAPShopItemUI { PurchaseDataItem: not null }) run.Choose("Buy");
            EndReveal();
        }
        Assert.All(All<DailyDealsItemUI>(), (deal, i) => Assert.Equal(i == 0 ? "Collected" : "Sold out", deal.UiTextProductPrice.Text));
        Assert.Contains("Watch ad", All<BellsOfferItemUI>()[0].UiTextProductPrice.Text);
        Assert.DoesNotContain(All<OfferItemUI>(), tile => tile is StarterPackOfferItemUI or StarPassOfferItemUI);
    }

    [Fact]
    public void Clicks_that_go_on_after_a_picture_buy_nothing()
    {
        Click(All<CrystalsShopItemUI>()[^1].UiButtonBuy);
        run.Choose("Buy");
        EndReveal();
        var (coins, crystals) = (CurrencyManager.BalanceOf(COINS), CurrencyManager.BalanceOf(CRYSTALS));
        Click(All<CoinsShopItemUI>()[2].Object.GetAllBelow<Rect>().First(piece => piece.Object.Name == "Picture"), times: 12);
        Assert.Equal((coins, crystals), (CurrencyManager.BalanceOf(COINS), CurrencyManager.BalanceOf(CRYSTALS)));
    }

    [Fact]
    public void Tabs_bring_their_sections_into_view_and_follow_keys_and_drags_which_buy_nothing()
    {
        foreach (var item in All<ShopScrollUI>()[0].Items.Reverse())
        {
            run.Host.Click(item.View.Object.Rect!.WorldCenter);
            run.Host.StepSeconds(1);
            var view = Scroll.ViewRect.WorldArea;
            var section = item.Transform.WorldArea;
            Assert.Equal(item.View.Object.Name, LitTab);
            Assert.True(section.Min.X >= view.Min.X && (section.Max.X <= view.Max.X || section.Size.X > view.Size.X - 40), LitTab);
        }

        var button = All<OfferItemUI>()[1].UiButtonBuy.Object.Rect!.WorldCenter;
        run.Host.Drag(button, button - new Vector2(120, 0));
        run.Host.StepSeconds(1);
        Assert.True(UIManager.Instance.IsInFront(Window) && Scroll.HorizontalNormalizedPosition > 0);
        run.Host.Press(Key.Right, frames: 300);
        Assert.Equal("Keycards", LitTab);

        Click(All<KeycardsShopItemUI>()[^1].UiButtonBuy);
        var place = Scroll.HorizontalNormalizedPosition;
        run.Host.Press(Key.Left, frames: 30);
        Assert.Equal(place, Scroll.HorizontalNormalizedPosition, 0.001f);
    }

    [Fact]
    public void Who_is_short_of_something_sees_it_at_once_and_the_next_opening_begins_at_the_left_end()
    {
        foreach (var (currency, tab) in new[] { (COINS, "Coins"), (CRYSTALS, "Crystals") })
        {
            UIManager.Instance.CloseAllWindows();
            UIManager.Instance.OpenWindow(
                UiWindows.PopUpNotEnoughResources, new NotEnoughResourcesWindowConfig { NeededCurrency = new(5, currency) });
            run.Press("To the shop");
            run.Host.StepSeconds(1);
            Assert.Equal(tab, LitTab);
        }
        Reopen();
        Assert.Equal(("Offers", 0), (LitTab, Scroll.HorizontalNormalizedPosition));
    }

    [Fact]
    public void The_ladder_survives_failures_pays_its_head_once_and_renews_at_midnight_with_the_deals()
    {
        Assert.NotNull(All<AdLadderController>()[0].Object.GetBelow<UITimer>());
        Outside.Faults.NoAdReady = true;
        Click(WatchButtons()[0]);
        Assert.Equal(TextPresets.GetLocalization(InGameText.ADS_NOT_READY), Outside.Tooltip);
        Outside.Faults.NoAdReady = false;
        Outside.Faults.AdErrorCode = 509;
        Click(WatchButtons()[0]);
        Outside.Faults.AdErrorCode = 0;
        run.Host.StepSeconds(3);

        foreach (var open in new[] { 4, 3, 2, 1, 1 })
        {
            Assert.Equal(open, WatchButtons().Count);
            Click(WatchButtons()[0]);
            EndReveal();
        }
        Assert.Empty(WatchButtons());

        Click(All<DailyDealsItemUI>()[0].UiButtonBuy);
        Assert.False(UIManager.Instance.IsInFront(Window));
        run.Host.Wind(TimeSpan.FromDays(1));
        run.Host.StepSeconds(3);
        Assert.True(UIManager.Instance.IsInFront(Window));
        Assert.Equal(4, WatchButtons().Count);

        Progress.ShopAdConfig!.Value.Value = null;
        Assert.DoesNotContain(All<ShopScrollItemUI>(), tab => tab.Object.Name == "Ladder");
    }

    [Fact]
    public void An_ad_that_outlasts_a_reload_takes_no_chest_behind_the_players_back()
    {
        Click(WatchButtons()[0]);
        GameManager.Instance.ReloadGame();
        run.Host.StepSeconds(10);
        var coins = CurrencyManager.BalanceOf(COINS);

        run.Restart();
        run.EnterMenu();
        Assert.Equal(coins, CurrencyManager.BalanceOf(COINS));
    }

    [Fact]
    public void A_sections_tip_does_not_stay_behind_when_the_list_moves_on()
    {
        Click(All<CustomButton>().Find(button => button.Object.Name == "Info")!);
        Assert.Single(App.Scenes.FindAll<UITip>());
        run.Host.Press(Key.Right, frames: 60);
        Assert.Empty(App.Scenes.FindAll<UITip>());
    }

    [Fact]
    public void Offers_are_new_once_badges_follow_the_keycards_and_the_star_pass_loses_its_extra_after_two_days()
    {
        Assert.Equal(TextPresets.NEW, BadgeOf<StarterPackOfferItemUI>());
        Reopen();
        Assert.Null(BadgeOf<StarterPackOfferItemUI>());

        Assert.StartsWith("5<sprite", All<PartOfferItemUI>()[0].UiTextProductPrice.Text);
        CurrencyManager.GetCurrency(KEYCARDS).OnValueChanged = null;
        foreach (var (keycards, badge) in new[] { (4, null), (5, "1"), (10, "2") })
        {
            CurrencyManager.SetCurrency(new(keycards, KEYCARDS), updateBar: true);
            Assert.Equal(badge, BadgeOf<PartOfferItemUI>());
        }

        Assert.Equal(RewardRoadManager.PREM_EXTRA_STRING, All<StarPassOfferItemUI>()[0].OfferConfig!.ID);
        run.Host.Wind(TimeSpan.FromHours(48));
        run.Host.StepSeconds(2);
        Assert.Equal(RewardRoadManager.PREM_BASE_STRING, All<StarPassOfferItemUI>()[0].OfferConfig!.ID);

        Progress.WeeklyOfferManager!.AvailableOffers.Value = ["weekly_offer_3", "weekly_offer_4"];
        Assert.Equal("weekly_offer_3", All<WeeklyOffersItemUI>()[0].OfferConfig!.ID);
        Progress.WeeklyOfferManager.AvailableOffers.Value = ["weekly_offer_99"];
        Assert.Empty(All<WeeklyOffersItemUI>());
    }

    static List<T> All<T>() where T : Component => [.. Window.Object.GetAllBelow<T>()];

    static List<CustomButton> WatchButtons() => All<CustomButton>().FindAll(button => button.Object.Name == "Watch");

    static string? BadgeOf<T>() where T : OfferItemUI => All<T>()[0].Object.GetBelow<NotificationMark>()!.Object.GetBelow<Label>()?.Text;

    void Reopen()
    {
        UIManager.Instance.CloseAllWindows();
        run.Host.StepSeconds(1);
        UIManager.Instance.OpenWindow(UiWindows.Shop);
        run.Host.StepSeconds(1);
    }

    void Click(Component piece, int times = 1)
    {
        var place = piece.Object.Rect!;
        var view = Scroll.ViewRect;
        Scroll.HorizontalNormalizedPosition = Math.Clamp(Scroll.HorizontalNormalizedPosition
            + (place.WorldCenter.X - view.WorldCenter.X) / (Scroll.Content!.WorldArea.Size.X - view.WorldArea.Size.X), 0, 1);
        run.Host.Step(2);
        for (var i = 0; i < times; i++)
        {
            run.Host.Click(place.WorldCenter);
            run.Host.StepSeconds(0.1);
        }
        run.Host.StepSeconds(1);
    }

    void EndReveal()
    {
        var reveal = UIManager.Instance.GetWindowByType(UiWindows.RewardWindow)!;
        Assert.True(run.Host.StepUntil(() => reveal.IsActive, 15));
        for (var presses = 0; reveal.IsActive && presses < 100; presses++)
        {
            run.Host.Press(Key.Escape);
            run.Host.StepSeconds(0.5);
        }
        run.Host.StepSeconds(3);
        Assert.True(UIManager.Instance.IsInFront(Window));
        Assert.All(CurrencyManager.MainCurrencies.Select(CurrencyManager.GetCurrency),
            money => Assert.Equal(money.Balance.CurrentValue, money.BarBalanceItem.Price));
    }
}
