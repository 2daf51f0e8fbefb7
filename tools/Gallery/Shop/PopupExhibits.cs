using System.Globalization;
using Dunetrekka.Game;
using Dunetrekka.RaceRunner;
using Newtonsoft.Json;
using static Dunetrekka.Contract.CurrencyTypes;

namespace Dunetrekka.Gallery;

/// <summary>The pop-ups that sell or give something, for a player with 1,250 coins, 40 crystals and 3 keycards.</summary>
static class PopupExhibits
{
    const string Wheel = "part_terra_wheel_basic";

    public static ExhibitGroup Group { get; } = new("Shop pop-ups",
    [
        Of("exchange", UiWindows.PopUpApplyBuyCoins, () => Exchange("coins_pack_1")),
        Of("exchange-short", UiWindows.PopUpApplyBuyCoins, () => Exchange("keycards_pack_3"), click: "Apply"),
        Of("exchange-store", UiWindows.PopUpApplyBuyCoins, () =>
            new PopUpApplyBuyCoinsConfig { CurrencyInAppDataItem = Product("crystals_pack_4") }),
        Of("deal-free", UiWindows.PopUpApplyBuyDaily, () => Deal(new() { CurrencyItems = new() { [COINS] = 150 } }, 0)),
        Of("deal-part", UiWindows.PopUpApplyBuyDaily, () => Deal(new() { RoverPartCards = new() { [Wheel] = 10 } }, 400)),
        Of("deal-top", UiWindows.PopUpApplyBuyDaily, () =>
        {
            Progress.RoverParts.Value[Wheel].Level.Value = RoverPartsManager.Instance.PartMaxLevel(Wheel);
            return Deal(new() { RoverPartCards = new() { [Wheel] = 10 } }, 4000);
        }),
        Of("buy-chest", UiWindows.PopUpBuyChest, () =>
        {
            // So many would open a hint, for which there are no services here.
            CurrencyManager.GetCurrency(KEYCARDS).OnValueChanged = null;
            CurrencyManager.AddCurrency(new(10, KEYCARDS), updateBar: true);
            return Pack("part_pack_basic");
        }),
        Of("buy-chest-sand", UiWindows.PopUpBuyChest, () => Pack("part_pack_sand"), click: "Apply"),
        Of("buy-chest-ice", UiWindows.PopUpBuyChest, () => Pack("part_pack_ice")),
        Of("buy-chest-cave", UiWindows.PopUpBuyChest, () => Pack("part_pack_cave")),
        new("pack-cells", Cells),
        Of("buy-starter", UiWindows.PopUpStarterPack, () => Pack("part_pack_starter", hours: 71)),
        Of("buy-speed", UiWindows.PopUpSporterPack, () =>
        {
            new CompositeResource { RoverPartCards = new() { ["part_speedpack_turbine"] = 1 } }.Give(updateBar: true);
            return Pack("part_pack_speed");
        }),
        Of("buy-weekly", UiWindows.PopUpApplyBuyWeekly, () => Offer("weekly_offer_2", hours: 30)),
        Of("buy-pass", UiWindows.PopUpApplyBuyStarPass, () => Offer("prem_starroad_2", hours: 47)),
        Of("buy-pass-tip", UiWindows.PopUpApplyBuyStarPass, () => Offer("prem_starroad_1"), click: "Info"),
        Of("bells-free", UiWindows.PopUpApplyBuyBells, () => null),
        Of("bells-ad", UiWindows.PopUpApplyBuyBells, () =>
        {
            Progress.AdBellsOfferManager.WriteFreePrefs();
            return null;
        }),
        Of("no-bells", UiWindows.PopUpNotEnoughBell, () => InsteadOfBells(new(0, XMAS_BELL))),
        Of("no-bells-crystals", UiWindows.PopUpNotEnoughBell, () => InsteadOfBells(new(-15, CRYSTALS))),
        Of("wheel-banner", UiWindows.PopUpXmasRouletteBanner, () => null),
        Of("no-coins", UiWindows.PopUpNotEnoughResources, () => new NotEnoughResourcesWindowConfig { NeededCurrency = new(1350, COINS) }),
        Of("no-crystals", UiWindows.PopUpNotEnoughResources, () => null),
        Of("season", UiWindows.PopUpCollectLeaderboardReward, SeasonReward),
        Of("season-tip", UiWindows.PopUpCollectLeaderboardReward, SeasonReward, click: "Info"),
    ]);

    static UserProgress Progress => CoreData.BasicUserProgress!;

    /// <param name="click">The name of a button to press once it has opened.</param>
    static Exhibit Of(string name, UiWindows id, Func<BaseWindowConfig?> config, string? click = null) => new(name, () =>
    {
        var ui = WindowExhibits.Open();
        Stock();
        var window = ui.OpenWindow(id, config())!;
        if (click is not null)
            window.After(1, () => window.Object.GetAllBelow<CustomButton>().Single(button => button.Object.Name == click).OnPointerClick(new()));
    }, 1.8f);

    /// <summary>Every kind of cell, also those that no pack holds today.</summary>
    static void Cells()
    {
        var row = WindowExhibits.Open().OverlayCanvas.AddRow("Cells", 16).Pin(At.Center);
        Stock();
        object[] items =
        [
            new CurrencyItem(10, 20, COINS), new CurrencyItem(1500, KEYCARDS), new RarityDrop(Contract.RarityType.Epic, 2),
            new PartCards(Wheel, 12),
            new SpecialCards { Count = 3, PossiblePartsID = { RoverPartsManager.Instance.GetGameItemByID("part_ice_chainsaw") } },
            new PilotSkin("cowboy_helm", SpriteHelperUI.Instance.RewardSkin),
        ];
        foreach (var item in items) BuyPackItem.AddTo(row).Init(item, isFixed: false);
    }

    public static void Stock()
    {
        Stand.SilenceServices();
        Winner.Begin();
        var store = CoreData.BasicNativeStore;
        AssetLoader.LoadDataItemAssets("catalogue/products.json", store);
        AssetLoader.LoadDataItemAssets("catalogue/exchange.json", CurrExchangeManager.Instance);
        IConfigurableByServer[] catalogues =
            [PartPacksManager.Instance, WeeklyOffersConfig.Instance, RewardRoadManager.Instance, CurrExchangeManager.Instance, store];
        var config = Workshop.Config;
        foreach (var catalogue in catalogues) catalogue.ApplyGameConfig(config);
        var prices = File.ReadAllText(Path.Combine(App.Setup.ContentFolder, "server/prices.json"));
        foreach (var (id, price) in JsonConvert.DeserializeObject<Dictionary<string, string>>(prices)!)
            store.UpdatePurchasePrice(Product(id)!.ID, price, float.Parse(price.TrimStart('$'), CultureInfo.InvariantCulture), "USD");
    }

    static PurchaseDataItem? Product(string id) => CoreData.BasicNativeStore.GetPurchaseByBaseID(id);

    static DateTime In(int hours) => hours == 0 ? default : TimeManager.Instance.RealUtcTime.AddHours(hours);

    static PopUpApplyBuyCoinsConfig Exchange(string id) => new() { CurrencyDataItem = CurrExchangeManager.Instance.GetGameItemByID(id) };

    static PopUpApplyBuyDailyConfig Deal(CompositeResource goods, int coins) =>
        new() { dealsID = "deal", resource = goods, currency = new(coins, COINS) };

    static NotEnoughBellWindowConfig InsteadOfBells(CurrencyItem payment) => new() { CurrencyToShow = payment, OnClick = _ => { } };

    static PopUpBuyPackConfig Offer(string id, int hours = 0) => new() { InAppPurchaseDataItem = Product(id), TimerReset = In(hours) };

    static PopUpBuyPackConfig Pack(string id, int hours = 0)
    {
        var pack = PartPacksManager.Instance.GetGameItemByID(id);
        return new()
        {
            ID = id, Header = TextPresets.GetLocalization(pack.LocalizationName), Price = pack.OtherPrice.FirstCurrency,
            InAppPurchaseDataItem = Product(id), TimerReset = In(hours),
        };
    }

    static PopUpCollectLeaderboardRewardConfig SeasonReward() => new()
    {
        Rewards = [new() { CurrencyItems = new() { [COINS] = 1500, [CRYSTALS] = 20, [KEYCARDS] = 5 } }],
        UserRecords =
        [
            new() { index = 3, mileage = 123456, tournament_id = "2024-01-01T12:00:00Z|7dft|l1_el|local" },
            new() { index = 17, mileage = 48020, tournament_id = "2024-01-01T12:00:00Z|7dft|l2_el|local" },
        ],
    };
}
