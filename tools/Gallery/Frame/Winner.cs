using Dunetrekka.Contract;
using Dunetrekka.Game;
using Dunetrekka.RaceRunner;

namespace Dunetrekka.Gallery;

/// <summary>A player on the first planet who wins whatever an exhibit wants to show.</summary>
public static class Winner
{
    public static GameLocationDataItem Planet => GameLocationsManager.Instance.GetGameItemByID("l2");

    /// <summary>Money, cards of a known part, a new part, spare cards and a helmet.</summary>
    public static CompositeResource Treasure => new()
    {
        CurrencyItems = new() { [CurrencyTypes.COINS] = 1000, [CurrencyTypes.CRYSTALS] = 25 },
        RoverPartCards = new() { ["part_sand_wheel_big"] = 3, ["part_nitro"] = 1, ["part_terra_wheel_basic"] = 8 },
        RoverPartCardsOver = new() { ["part_sand_wheel_big"] = 2 }, PilotSkins = ["cowboy_helm"],
    };

    public static void Begin()
    {
        InlineIcons.Add();
        Workshop.StockMissions();
        if (SkinsManager.Instance.GetAllItemsID().Count == 0) AssetLoader.LoadDataItemAssets("catalogue/skins.json", SkinsManager.Instance);
        if (StoreChestsManager.Instance.GetAllItemsID().Count == 0)
            AssetLoader.LoadDataItemAssets("catalogue/chests.json", StoreChestsManager.Instance);
        var progress = CoreData.BasicUserProgress = new(new()
        {
            wallet = [new() { ID = "coins", count = 1250 }, new() { ID = "crystals", count = 40 }, new() { ID = "keycards", count = 3 }],
        });
        progress.CompanyMissions.Value["l1_m1"] = new("l1_m1");
        progress.ActiveCompanyMissionID.Value = "l1_m1";
        new CompositeResource { RoverPartCards = new() { ["part_terra_wheel_basic"] = 3, ["part_sand_wheel_big"] = 2 } }
            .Give(updateBar: true);
    }

    public static T Wins<T>(CompositeResource reward, T config, ChestType chest = ChestType.AsIs, bool starPass = false)
        where T : RewardWindowConfig
    {
        reward.Give(updateBar: false);
        config.SetChestsData([reward], chest, starPass);
        return config;
    }

    public static PartCardUIAdapter Cards(string part, int count) =>
        Wins(new() { RoverPartCards = new() { [part] = count } }, new RewardWindowConfig()).RewardedChests.Peek().PartRewards[0];
}
