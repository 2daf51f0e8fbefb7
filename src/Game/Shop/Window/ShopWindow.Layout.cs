namespace Dunetrekka.Game;

public sealed partial class ShopWindow
{
    ShopGroupControlerUI offers = null!, deals = null!, ads = null!, chests = null!, crystals = null!, coins = null!, keycards = null!;
    ShopOfferController offerStrip = null!, chestStrip = null!;
    AdLadderController ladder = null!;
    ShopScrollUI tabs = null!;
    NotificationMark freeDealMark = null!;
    Label pretendNote = null!;

    protected internal override void Compose()
    {
        this.AddScenery("terra");
        var screen = this.AddFullStage("Stage");
        AddAwning(screen);
        var stage = screen.AddRect("Counter");
        stage.Set(At.Left, At.Right, At.Center, default, new(0, Stage.Height));

        var frame = stage.AddRect("Frame").InFrame().Stretch(new(36, 314, 36, 12));
        var list = frame.AddSidewaysList("List", 56, new(16, 4, 24, 0)).Stretch(new(30, 28, 30, 62));
        pretendNote = frame.AddLabel("Note", "", Texts.Caption).Dock(Edge.Bottom, 32, new(64, 0, 64, 28));
        AddSections(list.Rows);
        AddTabs(stage, list.Scroll);
        Object.Add(new UiDefaultWindowAnimation { ContainerToAnimate = frame });
    }

    static void AddAwning(Component stage)
    {
        const float Height = 208, PairWidth = 180;
        const int Pairs = 26;
        var awning = stage.AddRow("Awning", stretches: true).Pin(At.Top, default, new(Pairs * PairWidth, Height));
        for (var i = 0; i < Pairs; i++) awning.AddImage("Stripes", Art.Kit("awning"), SpriteFit.Sliced).ShareRoom();
    }

    void AddSections(Component row)
    {
        offers = ShopGroupControlerUI.Make(row, "Offers", InGameText.SHOP_TIP_OFFERS);
        offerStrip = offers.Object.Add(ShopOfferController.OfSpecialOffers(offers.Items));

        deals = ShopGroupControlerUI.Make<DailyDealsItemUI>(row, "Deals", InGameText.SHOP_TIP_DEALS);
        ads = ShopGroupControlerUI.Make(row, "Ladder", InGameText.SHOP_TIP_ADS);
        ladder = ads.AddLadder();

        chests = ShopGroupControlerUI.Make(row, "Chests", InGameText.SHOP_TIP_CHESTS);
        chestStrip = chests.Object.Add(ShopOfferController.OfChests(chests.Items));

        crystals = ShopGroupControlerUI.Make<CrystalsShopItemUI>(row, "Crystals", InGameText.SHOP_TIP_CRYSTALS);
        coins = ShopGroupControlerUI.Make<CoinsShopItemUI>(row, "Coins", InGameText.SHOP_TIP_COINS);
        keycards = ShopGroupControlerUI.Make<KeycardsShopItemUI>(row, "Keycards", InGameText.SHOP_TIP_KEYCARDS);
    }

    void AddTabs(Component stage, StrongScrollRect scroll)
    {
        var bar = stage.AddTabs("Tabs").Dock(Edge.Top, 100, new(84, 224, 84, 0));
        tabs = bar.Object.Add(new ShopScrollUI(bar, scroll));
        tabs.AddTab(InGameText.SHOP_OFFERS, Art.Icon("gift"), offers);
        freeDealMark = tabs.AddTab(InGameText.SHOP_TAB_DEALS, Art.Icon("cards"), deals).AddBadge("Free").OnCorner(new(-24, 14));
        tabs.AddTab(InGameText.SHOP_TAB_ADS, Art.Icon("ad"), ads);
        tabs.AddTab(InGameText.CHEST_PACKS, SpriteHelperUI.Instance.GetChestSprite(ChestType.Small)!, chests);
        tabs.AddTab(InGameText.CRYSTAL_PACKS, Art.Icon("crystal"), crystals);
        tabs.AddTab(InGameText.COIN_PACKS, Art.Icon("coin"), coins);
        tabs.AddTab(InGameText.KEYCARDS_PACK, Art.Icon("keycard"), keycards);
    }
}
