using Dunetrekka.Contract;
using Dunetrekka.Game;
using R3;
using static Dunetrekka.Game.SkinPartSelectorUI;

namespace Dunetrekka.Gallery;

/// <summary>The cells that show rewards and outfits.</summary>
static class RewardCellExhibits
{
    public static void Rewards()
    {
        var page = Page();
        var cards = page.AddRow("Cards", 32);
        Item().SetReward(new CurrencyUIAdapter(new(12_500, CurrencyTypes.COINS), 0));
        Item().SetReward(Winner.Cards("part_terra_wheel_basic", 5));
        Item().SetReward(Winner.Cards("part_nitro", 1));
        Item().SetReward(Skin("cowboy_helm"));
        Item().SetReward(Skin("santa_chest"));
        Item().SetReward(Skin("yeti_pants"));
        Item().SetReward(Winner.Planet);

        var track = page.AddRow("Experience", 48);
        foreach (var (level, isAvailable, isReceived) in new[] { (0, true, true), (1, true, false), (2, false, false) })
        {
            var reward = track.AddExpReward("Reward");
            reward.CurrencyContainer.SetCurrencyData(new(50 * (level + 1), CurrencyTypes.CRYSTALS), isSmallPack: level == 0);
            reward.IsAvailable = isAvailable;
            reward.IsReceived = isReceived;
            reward.SetRewardState();
            track.AddLevelMark("Level").Initialize(level, 400 * level, 0);
        }

        var others = page.AddRow("Others", 32);
        var outfit = others.AddSkinCell("Outfit");
        outfit.SetSkin(Skin("miner_helm"), Skin("miner_chest"), Skin("miner_pants"));
        outfit.SetQuantityData(new(120, CurrencyTypes.CRYSTALS));
        var chest = others.AddChestCell("Chest");
        chest.SetChestRarity(ChestType.Medium);
        chest.ChestAnimator!.GetAnimationSequence();
        others.AddStoreChestCell("Store chest").SetChestData(StoreChestsManager.Instance.GetGameItemByID(ChestRewardUIAdapter.BigCrateID));
        others.AddPlanetTitle("Planet").Init(Winner.Planet);

        BaseRewardItemUI Item() => cards.AddRewardItem("Reward");
    }

    public static void Outfits()
    {
        var grid = Page().AddGrid("Outfits", new(400, 380), 24, columns: 4);
        foreach (var outfit in SkinsManager.Instance.GetAllItemsID().GroupBy(id => id.Split('_')[0]))
        {
            var set = grid.AddSkinVariant(outfit.Key);
            foreach (var id in outfit.Take(outfit.Key == "yeti" ? 1 : 3)) set.SetSkinPartData(Skin(id));
            set.InitDefault();
            set.HelmetSelector.SetState(outfit.Key == "cowboy" ? ClothesPartState.Selected : ClothesPartState.Available);
            foreach (var selector in new[] { set.HelmetSelector, set.ChestSelector, set.PantsSelector })
                selector.OnButtonClickEvent.Where(_ => selector.SelectorState != ClothesPartState.Locked)
                    .Subscribe(_ => selector.SetState(ClothesPartState.Selected)).EndWith(selector);
            set.SetAllItemAnimation();
        }
    }

    static RoverPilotSkinDataItem Skin(string id) => SkinsManager.Instance.GetGameItemByID(id);

    static Stack Page()
    {
        Winner.Begin();
        return Stand.MakeCanvas(Colors.DarkText).AddColumn("Page", 48).Pin(At.Center);
    }
}
