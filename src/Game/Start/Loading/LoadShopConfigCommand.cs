using R3;

namespace Dunetrekka.Game;

/// <summary>Asks for what changes from day to day, all at once: shop, offers, deals, tasks and endless missions.</summary>
public sealed class LoadShopConfigCommand : StartupCommand
{
    protected override Task Load()
    {
        var screen = GameManager.Instance.LoadingScreen;
        screen.SetLoadingText("Loading shop data");
        screen.SetLoadingProgress(0.006942f);
        var progress = CoreData.BasicUserProgress!;
        return Observable.Merge(
            progress.SendDeviceInfo(), progress.GetAdChestConfig(), progress.GetShopConfig(), progress.GetDailyDealsConfig(),
            progress.GetWeeklyOfferConfig(), progress.AgendasManager.UpdateAgendasConfig(),
            progress.GetFarmingMissionsConfig()).WaitAsync();
    }
}
