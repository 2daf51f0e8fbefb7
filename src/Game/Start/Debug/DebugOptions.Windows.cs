using System.ComponentModel.DataAnnotations;

namespace Dunetrekka.Game;

/// <summary>Windows with made-up content.</summary>
partial class DebugOptions
{
    [Display(GroupName = Gameplay, Order = 108, Name = "OpenOptions")]
    public void OpenOptionsWindow() => Open(UiWindows.Settings);

    [Display(GroupName = Gameplay, Name = "OpenRestoreProfile")]
    public void OpenRestoreProfileWindow() => Open(UiWindows.RestoreProfileWindow, new RestoreProfileWindowConfig
    {
        ID = "556677",
        ttl_stars = 77,
        ttl_mission_count = 55,
        ttl_rover_parts_count = 66,
        wallet = [new() { ID = "COINS", count = 1000 }, new() { ID = "CRYSTALS", count = 2000 }, new() { ID = "KEYCARDS", count = 3000 }],
    });

    [Display(GroupName = Gameplay)]
    public void OpenLeaderboardRewardWindow() =>
        Open(UiWindows.PopUpCollectLeaderboardReward, new PopUpCollectLeaderboardRewardConfig
        {
            Rewards =
            [
                new()
                {
                    CurrencyItems = new()
                    {
                        [CurrencyTypes.COINS] = 1000, [CurrencyTypes.CRYSTALS] = 1000, [CurrencyTypes.KEYCARDS] = 1000,
                    },
                },
            ],
            UserRecords = [new() { index = 1, mileage = 200, tournament_id = "2022-11-21T00:00:00Z|7dft|l1_el|russian" }],
        });

    static void Open(UiWindows window, BaseWindowConfig? config = null)
    {
        if (Progress != null) UIManager.Instance.OpenWindow(window, config);
    }
}
