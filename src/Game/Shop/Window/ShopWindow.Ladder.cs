using R3;

namespace Dunetrekka.Game;

public sealed partial class ShopWindow
{
    const AdsPlacements LadderPlacement = AdsPlacements.rewardedVideo;

    bool lockAdButtons;

    void InitAdLadder()
    {
        lockAdButtons = false;
        var setup = new SerialDisposable().AddTo(WindowActiveSubscriber);
        Listen((Progress.ShopAdConfig?.Value ?? Observable.Return<List<ShopOfferConfig>?>(null)), list =>
        {
            setup.Disposable = ladder.Setup(new(
                list, TimeManager.Instance.GetNearReset(UserProgress.ShopAdResetInterval), ClaimAdChest,
                () => SDKManager.Instance.QuorMediator?.IsRewardedVideoAvailable(LadderPlacement) == true));
            tabs.UpdateDetectionValues();
        });
    }

    async void ClaimAdChest(string chestId)
    {
        var progress = Progress;
        if (lockAdButtons || progress.ShopAdConfig!.IsUpdating) return;
        lockAdButtons = true;
        try
        {
            using (UIManager.Instance.BlockScreen())
                if (await AdWatcher.Watch(LadderPlacement)) (await progress.GetAdChestReward(chestId)).Present();
        }
        finally
        {
            lockAdButtons = false;
        }
    }
}
