using System.Numerics;
using R3;

namespace Dunetrekka.Game;

/// <summary>The two ads of one opening of the results, one at a time. A flow that has begun goes on when the window closes.</summary>
sealed class FinishRaceAdFlows(RaceStatsWindowConfig config, FinishRaceAdButton button) : IDisposable
{
    const AdsPlacements PopupPlacement = AdsPlacements.dtk2_rewarded_finish_extra_reward;
    const AdsPlacements ButtonPlacement = AdsPlacements.dtk2_rewarded_2xcoins_levelend;
    const int ExtraPerIcon = 5;

    static readonly string[] MissionsForNotShowPopup = ["l1_m1", "l1_m2", "l1_m3"];

    readonly CompositeDisposable clicks = [];
    FinishRaceAdBounsPopup? popup;
    bool isRequesting;

    static UserProgress Progress => CoreData.BasicUserProgress!;

    bool IsOpen => !clicks.IsDisposed;

    /// <summary>Sets the button up, if there is something to double and an ad for it.</summary>
    public bool OfferDoubling()
    {
        var coins = config.Collected.Find(row => row.Currency.CurrencyType == CurrencyTypes.COINS)?.Currency.Price ?? 0;
        if (coins <= 0 || !HasAd(ButtonPlacement)) return false;
        button.Interactable = true;
        button.Setup(coins, (size, position) => DoubleCoins(new(coins, CurrencyTypes.COINS), size, position)).AddTo(clicks);
        return true;
    }

    /// <summary>Sets the pop-up up, if the race has earned it.</summary>
    public bool OfferExtraReward()
    {
        List<RewardInfo> earned = [.. from row in config.OneTimeRewards where row.IsEarned select row.Reward];
        var kind = earned.Aggregate(ExtraAdRewardType.None, (all, reward) => all | reward.AdType);
        if (kind == ExtraAdRewardType.None || !HasAd(PopupPlacement) || MissionsForNotShowPopup.Contains(Progress.CurrentMission.ID))
            return false;
        popup = (FinishRaceAdBounsPopup)UIManager.Instance.GetWindowByType(UiWindows.FinishRaceAdBonusPopup)!;
        popup.Setup(earned, (size, position) => ClaimExtraReward(kind, size, position), popup.Close).AddTo(clicks);
        return true;
    }

    public void Dispose() => clicks.Dispose();

    static bool HasAd(AdsPlacements placement) => SDKManager.Instance.QuorMediator?.IsRewardedVideoAvailable(placement) ?? false;

    async void DoubleCoins(CurrencyItem coins, Vector2 size, Vector2 position)
    {
        if (isRequesting) return;
        using var block = UIManager.Instance.BlockScreen();
        if (!await Watch(ButtonPlacement)) return;
        if (IsOpen) button.Interactable = false;
        if (Settle(await Progress.AdGetDoubleCurrencies([coins]))) Fly(coins, size, position, amountPerEach: 1);
    }

    async void ClaimExtraReward(ExtraAdRewardType kind, Vector2 size, Vector2 position)
    {
        if (isRequesting || !await Watch(PopupPlacement)) return;
        var claim = await Progress.AdGetFinishExtraReward(config.MissionID, kind);
        if (!Settle(claim)) return;
        if (IsOpen) popup!.Close();
        foreach (var (currency, amount) in claim.Sum.CurrencyItems)
            Fly(new(amount, currency), size, position, amountPerEach: amount < ExtraPerIcon ? 1 : ExtraPerIcon);
    }

    async Task<bool> Watch(AdsPlacements placement)
    {
        isRequesting = true;
        return isRequesting = await AdWatcher.Watch(placement);
    }

    /// <summary>After a claim that gave nothing no further ad is accepted.</summary>
    bool Settle(ClaimResult claim)
    {
        isRequesting = !claim.IsGranted;
        claim.TellIfRefused();
        if (!IsOpen) CurrencyManager.SyncAllCurrencyBarBalance();
        else if (!claim.IsGranted)
        {
            button.Interactable = false;
            popup?.CanClaim = false;
        }
        return claim.IsGranted;
    }

    void Fly(CurrencyItem money, Vector2 size, Vector2 position, int amountPerEach)
    {
        if (IsOpen) UIFxManager.Instance.GetSequence(RaceStatsWindow.GetFlyingConfig(money, size, position, amountPerEach)).Play();
    }
}
