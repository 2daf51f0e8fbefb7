using System.ComponentModel.DataAnnotations;

namespace Dunetrekka.Game;

/// <summary>The reward windows, with a reward that is shown but not given.</summary>
partial class DebugOptions
{
    [Display(GroupName = Gameplay)]
    public void OpenRewardWindow() => Open(UiWindows.RewardWindow, WithMadeUpChest(new RewardWindowConfig()));

    [Display(GroupName = Gameplay)]
    public void OpenChestWindow() => Open(UiWindows.ChestReward, WithMadeUpChest(new ChestsRewardWindowConfig()));

    [Display(GroupName = Gameplay)]
    public void OpenPopUpRewardWindow() => Open(
        UiWindows.RewardApply, new ExpRewardWindowConfig(WithMadeUpChest(new RewardWindowConfig()).RewardedChests.Peek()));

    static RewardWindowConfig WithMadeUpChest(RewardWindowConfig config)
    {
        var chest = new ChestRewardUIAdapter(ChestType.Big);
        config.RewardedChests.Enqueue(chest);
        if (Progress is null) return config;
        var coins = CurrencyManager.BalanceOf(CurrencyTypes.COINS);
        chest.CurrencyRewards.Add(new(new(500, CurrencyTypes.COINS), coins));
        chest.PartRewards.AddRange(Progress.RoverParts.Value.Values.Where(part => !RoverPartsManager.IsPackage(part.RPDI))
            .Take(2).Select((part, index) =>
                new PartCardUIAdapter(part.RPDI.ID, 4, 0, CardsManager.GetFreeCardsHas(part.RPDI.ID), IsNew: index == 1)));
        chest.SkinsInfo.Add(new(SkinsManager.Instance.GetGameItemByID(SkinsManager.Instance.GetAllItemsID().Last())));
        return config;
    }
}
