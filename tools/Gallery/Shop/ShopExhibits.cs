using Dunetrekka.Contract;
using Dunetrekka.Game;

namespace Dunetrekka.Gallery;

/// <summary>The shop, and its tiles in all their states.</summary>
static class ShopExhibits
{
    const string Wheel = "part_terra_wheel_basic", BigWheel = "part_sand_wheel_big";

    public static ExhibitGroup Group { get; } = new("Shop",
    [
        new("shop", () => Window(UiWindows.Shop), 1.5f),
        new("shop-proposal", () => Window(UiWindows.OffersProposal), 1.5f),
        new("shop-offers", Offers, 1),
        new("shop-chests", Chests, 1),
        new("shop-tiles", SmallTiles, 0.4f),
        new("shop-ladder", Ladders, 1),
    ]);

    static UserProgress Progress => CoreData.BasicUserProgress!;

    static DateTime Tomorrow => TimeManager.Instance.RealUtcTime.AddHours(30);

    /// <summary>Opens a window of the shop, without the sections that only the services can fill.</summary>
    static void Window(UiWindows window)
    {
        var ui = WindowExhibits.Open();
        Stock();
        foreach (var pack in new[] { "part_pack_starter", "part_pack_basic", "part_pack_sand" })
            Progress.AvailablePartPacks.Value[pack] = Tomorrow;
        ui.OpenWindow(window);
    }

    static void Offers()
    {
        var sheet = Sheet(0.72f);
        App.Preferences.Delete(PrefsPresets.NotifiedOffers + AdBellsOfferManager.OfferAdBellsID + AdBellsOfferManager.FreePrefix);
        var row = sheet.AddRow("First", 24);
        Offer<StarterPackOfferItemUI>(row, "part_pack_starter", Tomorrow);
        Offer<WeeklyOffersItemUI>(row, "weekly_offer_2", Tomorrow);
        Offer<StarPassOfferItemUI>(row, RewardRoadManager.PREM_EXTRA_STRING, Tomorrow);
        Offer<SporterPackOfferItemUI>(row, "part_pack_speed");
        Offer<BellsOfferItemUI>(row, AdBellsOfferManager.OfferAdBellsID);

        row = sheet.AddRow("Later", 24);
        Offer<OfferItemUI>(row, "part_pack_starter", TimeManager.Instance.RealUtcTime);
        CoreData.BasicNativeStore.GetPurchaseByBaseID("weekly_offer_1")!.FloatPrice = -1;
        Offer<WeeklyOffersItemUI>(row, "weekly_offer_1", Tomorrow);
        Offer<StarPassOfferItemUI>(row, RewardRoadManager.PREM_BASE_STRING);
        Offer<SporterPackOfferItemUI>(row, "part_pack_speed").Lock(true);
        Progress.AdBellsOfferManager.WriteFreePrefs();
        Offer<BellsOfferItemUI>(row, AdBellsOfferManager.OfferAdBellsID);
    }

    static void Chests()
    {
        var row = Sheet(1).AddRow("Chests", 24);
        CurrencyManager.GetCurrency(CurrencyTypes.KEYCARDS).OnValueChanged = null;
        CurrencyManager.AddCurrency(new(7, CurrencyTypes.KEYCARDS), updateBar: true);
        foreach (var planet in new[] { "basic", "sand", "ice", "cave" }) Offer<PartOfferItemUI>(row, "part_pack_" + planet);
    }

    static void SmallTiles()
    {
        var grid = Sheet(0.78f).AddGrid("Tiles", ShopPieces.SmallTile, 24, columns: 7);
        for (var i = 1; i <= 6; i++)
        {
            var tile = grid.AddTile<CrystalsShopItemUI>("Crystals");
            tile.Initialize(new($"crystals_pack_{i}"));
            tile.GetSequence().AppendInterval(1).Looped().BoundTo(tile);
        }
        foreach (var pack in CurrExchangeManager.Instance.GetAllCurrExchange())
            grid.AddTile<ExchangeShopItemUI>(pack.ID, pack.ID.StartsWith("coins") ? new CoinsShopItemUI() : new KeycardsShopItemUI())
                .Initialize(pack);

        Progress.RoverParts.Value[BigWheel].Level.Value = RoverPartsManager.Instance.PartMaxLevel(BigWheel);
        CompositeResource money = CompositeResource.Parse("r_coins 80"), cards = new() { RoverPartCards = new() { [Wheel] = 15 } };
        (CompositeResource, int, bool)[] deals =
        [
            (money, 0, false), (money, 0, true), (CompositeResource.Parse("r_keycards 5"), 140, false), (cards, 400, false), (cards, 400, true),
            (new() { RoverPartCards = new() { [BigWheel] = 3 } }, 800, false),
        ];
        foreach (var (goods, price, isBought) in deals)
            grid.AddTile<DailyDealsItemUI>("Deal")
                .Initialize("deal", goods, new(price, CurrencyTypes.COINS), isBought, new Badge(IsFree: price == 0));
    }

    static void Ladders()
    {
        var sheet = Sheet(0.72f).AddGrid("Ladders", new(1040, 830), 40, columns: 2);
        foreach (var taken in new[] { 0, 2, 4, 5 })
        {
            var group = ShopGroupControlerUI.Make(sheet, "Ladder", InGameText.SHOP_TIP_ADS);
            group.SetHeader($"{taken} taken");
            List<ShopOfferConfig> chests = [.. Enumerable.Range(1, 5).Select(i => new ShopOfferConfig(new SubclassDropReward
            {
                ID = $"ad_{i}", active = i > taken, chest_id = "asis", cards = new(),
                coins = i is 1 or 3 ? 60 : 0, crystals = i == 4 ? 4 : 0, keycards = i,
            }))];
            group.AddLadder().Setup(new(chests, Tomorrow, _ => { }, () => false));

            // Only the services count ads.
            group.Object.GetBelow<HeadAdLadderItem>()!.Setup(new(new(chests[^1], CanClaim: taken == 4, () => { }), taken, 4));
        }
    }

    static T Offer<T>(Component row, string id, DateTime end = default) where T : OfferItemUI, new()
    {
        var tile = row.AddTile<T>(id);
        Progress.AvailablePartPacks.Value[id] = end;
        tile.Initialize(new(id, end), Progress.OffersNotifiers.GetValueOrDefault(id));
        return tile;
    }

    static Stack Sheet(float scale)
    {
        var sheet = Stand.MakeStage(Colors.DarkText).AddColumn("Sheet", 32).Pin(At.Center);
        sheet.Object.LocalScale = new(scale);
        Stock();
        return sheet;
    }

    /// <summary>The star passes were shown before, as there are no services here to tell.</summary>
    static void Stock()
    {
        PopupExhibits.Stock();
        foreach (var pass in new[] { RewardRoadManager.PREM_BASE_STRING, RewardRoadManager.PREM_EXTRA_STRING })
            Progress.ShownOffers.Value[pass] = TimeManager.Instance.RealUtcTime;
    }

    sealed record Badge(bool IsFree) : INotifier
    {
        public bool HasFree => IsFree;
    }
}
