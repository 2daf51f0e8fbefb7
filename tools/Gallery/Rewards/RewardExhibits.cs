using Dunetrekka.Contract;
using Dunetrekka.Game;

namespace Dunetrekka.Gallery;

/// <summary>The reward windows. They click through by themselves, unless somebody is quicker.</summary>
static class RewardExhibits
{
    public static void Reveal() =>
        Show(UiWindows.RewardWindow, 2, () => Winner.Wins(Winner.Treasure, new RewardWindowConfig(), ChestType.Big, starPass: true));

    public static void Pack() => Show(UiWindows.RewardWindow, 0.35f, () => Winner.Wins(
        new()
        {
            CurrencyItems = new() { [CurrencyTypes.COINS] = 124_500, [CurrencyTypes.KEYCARDS] = 2, [CurrencyTypes.XMAS_BELL] = 30 },
            RoverPartCards = new(RoverPartsManager.Instance.GetAllPartsByBiome(BiomeType.Ice)
                .Select(part => KeyValuePair.Create(part.ID, 3))),
            PilotSkins = ["beekeeper_helm", "miner_pants"], Missions = ["l2_m1"],
        },
        new RewardWindowConfig { Header = "Ice pack" }, ChestType.LocationCardPack));

    public static void Chest() => Show(UiWindows.ChestReward, 2, () => Winner.Wins(Winner.Treasure, new ChestsRewardWindowConfig()));

    public static void PopUp() =>
        Show(UiWindows.RewardApply, 2, () =>
            new ExpRewardWindowConfig(Winner.Wins(Winner.Treasure, new RewardWindowConfig()).RewardedChests.Peek()));

    public static void Planet() => Show(UiWindows.SingleItemOffer, 3, () => Winner.Wins(
        new() { CurrencyItems = new() { [CurrencyTypes.CRYSTALS] = 50 }, Missions = ["l2_m1"] }, new RewardWindowConfig()));

    /// <summary>The present for an update. It was taken before, as there are no services here to ask.</summary>
    public static void Present()
    {
        Winner.Begin();
        CoreData.BasicUserProgress!.OpenedUpdateRewards.Value.Add(CoreData.INT_APP_VERSION);
        WindowExhibits.Open().OpenWindow(UiWindows.UpdateRewardWindow);
    }

    static void Show(UiWindows id, float clickSeconds, Func<BaseWindowConfig> win)
    {
        Winner.Begin();
        var ui = WindowExhibits.Open();
        var button = ui.OpenWindow(id, win())!.Object.GetBelow<ContinueButton>(includeInactive: true)!;
        ui.StartRoutine(Click());

        IEnumerator<Wait> Click()
        {
            while (true)
            {
                yield return Wait.Until(() => button.IsRunning);
                yield return Wait.Seconds(clickSeconds);
                if (button.IsRunning) button.OnPointerClick(new());
            }
        }
    }
}
