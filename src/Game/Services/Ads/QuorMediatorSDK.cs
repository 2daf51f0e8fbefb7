namespace Dunetrekka.Game;

/// <summary>The game's way to ads. It decides who sees interstitials, and how often.</summary>
public sealed class QuorMediatorSDK : BaseAdsSDK, IAdsSDK
{
    /// <summary>Seconds from any video to the next interstitial.</summary>
    public const int INTERSTITIAL_INTERVAL = TimeManager.SecondsBetweenAds;

    BaseAdsSDK? targetAdsSDK;

    public override void Init(bool allowIDFA)
    {
        targetAdsSDK = SDKManager.Instance.Get<AdNetworkSDK>();
        targetAdsSDK?.OnAdVideoStarted += RaiseStarted;
        targetAdsSDK?.OnAdVideoFinished += OnTargetFinished;
        InitSDKComplete();
    }

    public override bool IsRewardedVideoAvailable(AdsPlacements adsPlacement) =>
        targetAdsSDK?.IsRewardedVideoAvailable(adsPlacement) ?? false;

    public override bool IsInterstitialAvailable(AdsPlacements adsPlacement) =>
        targetAdsSDK?.IsInterstitialAvailable(adsPlacement) ?? false;

    public override void ShowRewardedVideo(AdsPlacements adsPlacement, Action? onReward = null, Action? onFinish = null) =>
        targetAdsSDK?.ShowRewardedVideo(adsPlacement, onReward, onFinish);

    /// <summary>Shows an ad that pays nothing, but not too often, and never to a player who has bought something.</summary>
    public override void ShowInterstitial(AdsPlacements adsPlacement)
    {
        if (CoreData.BasicUserProgress?.AllInApps.Value is not [] || !IsInterstitialAvailable(adsPlacement)) return;
        if (!TimeManager.Instance.IsInterstitialAvailableByTime()) return;
        targetAdsSDK!.ShowInterstitial(adsPlacement);
        TimeManager.Instance.UpdateInterstitialTimer();
    }

    public override void LoadInterstitial() => targetAdsSDK?.LoadInterstitial();

    protected override void OnDisabled()
    {
        targetAdsSDK?.OnAdVideoStarted -= RaiseStarted;
        targetAdsSDK?.OnAdVideoFinished -= OnTargetFinished;
    }

    void OnTargetFinished(AdsType type)
    {
        TimeManager.Instance.UpdateInterstitialTimer();
        RaiseFinished(type);
    }
}
