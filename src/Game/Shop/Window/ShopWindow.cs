using R3;

namespace Dunetrekka.Game;

/// <summary>The shop: one long list of all that is for sale. What its tiles sell is bought in pop-ups, or from the store.</summary>
public sealed partial class ShopWindow : WindowUI
{
    const string CrystalPackPrefix = "crystals_pack_";

    /// <summary>The least time between the highlights of two tiles, and the rest after the last.</summary>
    const float HighlightSeconds = 1;

    Sequence? highlight;
    ShopWindowConfig? windowConfig;

    public override TopPanel.State TopPanelState =>
        field ??= new() { ShowBackButton = true, OnBackButtonClicked = Close, WindowTitle = InGameText.WINDOW_SHOP_HEADER };

    static UserProgress Progress => CoreData.BasicUserProgress!;

    public override void SetWindowConfig(BaseWindowConfig config) => windowConfig = config as ShopWindowConfig;

    public override void Open(bool isForce = false)
    {
        tabs.Rewind();
        var coinTiles = InitExchangeItems<CoinsShopItemUI>(coins, CurrencyTypes.COINS, "InitExchangeItemsCoins");
        InitExchangeItems<KeycardsShopItemUI>(keycards, CurrencyTypes.KEYCARDS, "InitExchangeItemsKeycards");
        InitOffers();
        base.Open(isForce);

        Listen(OffersOnSale.Changes(), InitOffers);
        InitAdLadder();
        Listen(Progress.ShopDailyDealsConfig, InitDailyItems);
        InitAnimSequence(InitCrystalItems().Select(tile => tile.GetSequence()), coinTiles.Select(tile => tile.GetSequence()));
        tabs.UpdateDetectionValues();
        if (windowConfig is { NeededCurrency: var needed } && SectionOf(needed) is { } section) tabs.GoTo(section);
        windowConfig = null;
    }

    /// <summary>Makes the tiles of the closed shop ahead of its opening; not those of the offers, which would count as seen.</summary>
    public void Prepare()
    {
        if (Object.Active) return;
        InitTextFields();
        var coinTiles = InitExchangeItems<CoinsShopItemUI>(coins, CurrencyTypes.COINS, "InitExchangeItemsCoins");
        InitExchangeItems<KeycardsShopItemUI>(keycards, CurrencyTypes.KEYCARDS, "InitExchangeItemsKeycards");
        _ = OffersOnSale.Now();
        Listen(OffersOnSale.Changes(), tabs.UpdateDetectionValues);
        InitAdLadder();
        Listen(Progress.ShopDailyDealsConfig, InitDailyItems);
        InitAnimSequence(InitCrystalItems().Select(tile => tile.GetSequence()), coinTiles.Select(tile => tile.GetSequence()));
        RoverTweenExtensions.KillAndNull(ref highlight);
        WindowActiveSubscriber.Clear();
    }

    public override void Close()
    {
        highlight?.Rewind();
        base.Close();
    }

    protected override void InitTextFields()
    {
        offers.SetHeader(TextPresets.GetLocalization(InGameText.SHOP_OFFERS));
        deals.SetHeader(TextPresets.GetLocalization(InGameText.DAILY_DEALS));
        ads.SetHeader(TextPresets.GetLocalization(InGameText.LADDER_AD_CHEST_TITLE));
        chests.SetHeader(TextPresets.GetLocalization(InGameText.CHEST_PACKS));
        crystals.SetHeader(TextPresets.GetLocalization(InGameText.CRYSTAL_PACKS));
        coins.SetHeader(TextPresets.GetLocalization(InGameText.COIN_PACKS));
        keycards.SetHeader(TextPresets.GetLocalization(InGameText.KEYCARDS_PACK));
        pretendNote.Text = TextPresets.GetEnumValueLocalization(ServiceText.PRETEND_PRICES);
    }

    protected override void OnDisabled()
    {
        RoverTweenExtensions.KillAndNull(ref highlight);
        base.OnDisabled();
    }

    static bool IsShowable(bool canShow, string id)
    {
        if (!canShow) App.Log.Warning($"ShopWindow: {id} has no product or owned part and is left out");
        return canShow;
    }

    static void BuyCrystals(PurchaseDataItem product) => product.Buy(answer =>
    {
        RewardPresenter.Reveal([new ClaimResult(answer).Sum]);
        Progress.GetShopConfig();
    });

    static T[] InitExchangeItems<T>(ShopGroupControlerUI group, CurrencyTypes currency, string step) where T : ExchangeShopItemUI
    {
        var packs = CurrExchangeManager.Instance.GetAllCurrExchange().FindAll(pack => pack.GameCurrency.CurrencyType == currency);
        if (packs.Count > 0) return group.Fill(packs, (T tile, CurrencyExchangeDataItem pack) => tile.Initialize(pack));
        App.Log.Error($"ShopWindow.{step}: exchangeItems is empty");
        return [];
    }

    ShopGroupControlerUI? SectionOf(CurrencyTypes currency) => currency switch
    {
        CurrencyTypes.COINS => coins,
        CurrencyTypes.CRYSTALS => crystals,
        CurrencyTypes.KEYCARDS => keycards,
        _ => null,
    };

    void InitOffers()
    {
        var onSale = OffersOnSale.Now();
        chestStrip.InitOffers(onSale);
        offerStrip.InitOffers(onSale);
        tabs.UpdateDetectionValues();
    }

    void InitDailyItems(ShopDailyDealsConfig config)
    {
        string[] slots = [.. config.Slots.Keys.Where(id => IsShowable(DailyDealsItemUI.CanShow(config.Slots[id]), id))];
        deals.Fill(slots, (DailyDealsItemUI tile, string id) =>
            tile.Initialize(id, config.Slots[id], config.SlotPrices[id], !config.ActiveSlots.Contains(id), Progress.DailyDealsNotifiers[id]));
        deals.SetTime(config.CompleteTime, TextPresets.GetLocalization(InGameText.MISSION_RESET_FORMAT));
        freeDealMark.SetActiveMark(hasNew: false, hasFree: Progress.DailyDealsNotifiers.Values.Any(deal => deal.HasFree), hasAny: false);
        tabs.UpdateDetectionValues();
    }

    CrystalsShopItemUI[] InitCrystalItems()
    {
        var packs = Progress.ShopConfig?.Value
            .FindAll(offer => offer.ID.Contains(CrystalPackPrefix) && IsShowable(offer.PurchaseDataItem is not null, offer.ID));
        return crystals.Fill(packs ?? [], (CrystalsShopItemUI tile, ShopOfferConfig pack) =>
        {
            tile.Initialize(pack);
            Listen(tile.BuyClicks, () => BuyCrystals(pack.PurchaseDataItem!));
        });
    }

    /// <summary>The highlights wander through both lists so that they reach the largest packs together.</summary>
    void InitAnimSequence(params IEnumerable<Sequence>[] lists)
    {
        var lasting = Array.ConvertAll(lists, list => list.Where(sequence => sequence.Duration > 0).ToList());
        highlight?.Kill();
        highlight = new();
        for (var fromEnd = lasting.Max(list => list.Count); fromEnd > 0; fromEnd--)
        {
            highlight.AppendInterval(HighlightSeconds);
            foreach (var list in lasting)
                if (fromEnd <= list.Count) highlight.Join(list[^fromEnd]);
        }
        highlight.AppendInterval(HighlightSeconds).Looped().InRealTime().BoundTo(this);
    }
}

/// <summary>For a player who comes for something.</summary>
public sealed class ShopWindowConfig : BaseWindowConfig
{
    /// <summary>Its packs come into view.</summary>
    public required CurrencyTypes NeededCurrency { get; init; }
}
