using R3;

namespace Dunetrekka.Game;

/// <summary>Starts the ad network, silences the game for its videos, and brings what it reports to the main thread.</summary>
public sealed class AdNetworkSDK(IAdNetwork network) : BaseAdsSDK, IAdsSDK
{
    /// <summary>How long after the close a reward is still expected.</summary>
    static readonly TimeSpan Grace = TimeSpan.FromSeconds(1);

    bool isListening, isAvailToUse;
    AdsPlacements lastAdsPlacement;
    string lastMissionAdStartID = "";
    Action? lastOnReward, lastOnFinish;
    IDisposable? adClosedObserver;

    public override void Init(bool allowIDFA)
    {
        if (!isListening) Listen();
        network.HasConsent = allowIDFA;
        network.Start(SDKSettings.Current.AppKey, AdsType.Rewarded, AdsType.Interstitial);
        network.TracksNetworkState = true;
    }

    public override bool IsRewardedVideoAvailable(AdsPlacements adsPlacement) => isAvailToUse && network.IsReady(AdsType.Rewarded);

    public override bool IsInterstitialAvailable(AdsPlacements adsPlacement)
    {
        if (!isAvailToUse) return false;
        var isReady = network.IsReady(AdsType.Interstitial);
        App.Log.Info($"AdNetworkSDK.IsInterstitialAvailable: {adsPlacement} {isReady}");
        if (!isReady) network.LoadInterstitial();
        return isReady;
    }

    public override void ShowRewardedVideo(AdsPlacements adsPlacement, Action? onReward = null, Action? onFinish = null)
    {
        if (!IsRewardedVideoAvailable(adsPlacement)) return;
        adClosedObserver?.Dispose();
        lastAdsPlacement = adsPlacement;
        lastOnReward = onReward;
        lastOnFinish = onFinish;
        lastMissionAdStartID = CoreData.BasicUserProgress?.CurrentMission.ID ?? "";
        AudioManager.Instance.SetMute(true);
        network.Show(AdsType.Rewarded, adsPlacement.ToString());
        AnalyticsManager.TrackStartRewardAD(lastMissionAdStartID, adsPlacement);
    }

    public override void ShowInterstitial(AdsPlacements adsPlacement)
    {
        if (!IsInterstitialAvailable(adsPlacement)) return;
        App.Log.Info($"AdNetworkSDK.ShowInterstitial: {adsPlacement}");
        network.Show(AdsType.Interstitial, adsPlacement.ToString());
    }

    public override void LoadInterstitial()
    {
        if (isAvailToUse) network.LoadInterstitial();
    }

    protected override void OnApplicationPause(bool paused) => network.IsApplicationPaused = paused;

    void Listen()
    {
        isListening = true;
        MainThreadQueue.Init();
        Action<Action> beginInvokeOnMainThread = MainThreadQueue.Instance!.BeginInvokeOnMainThread;
        network.Started += () => beginInvokeOnMainThread(OnStarted);
        network.Opened += type => beginInvokeOnMainThread(() => OnOpened(type));
        network.Closed += type => beginInvokeOnMainThread(type == AdsType.Rewarded ? OnVideoClosed : OnInterstitialClosed);
        network.Rewarded += () => beginInvokeOnMainThread(OnRewarded);
        network.ShowFailed += (type, code, description) => beginInvokeOnMainThread(() => OnShowFailed(type, code, description));
    }

    void OnStarted()
    {
        isAvailToUse = true;
        InitSDKComplete();
    }

    void OnOpened(AdsType type)
    {
        if (type == AdsType.Interstitial) App.Log.Info("AdNetworkSDK: interstitial opened");
        RaiseStarted(type);
    }

    void OnRewarded()
    {
        AnalyticsManager.TrackSuccessRewardedAD(lastMissionAdStartID, lastAdsPlacement);
        lastOnReward?.Invoke();
        RaiseRewardedSuccess();
        lastAdsPlacement = AdsPlacements.None;
        adClosedObserver?.Dispose();
    }

    void OnVideoClosed()
    {
        FinishVideo();
        if (lastAdsPlacement == AdsPlacements.None) return;
        adClosedObserver = Observable.Timer(Grace, App.Time.Real).Subscribe(_ =>
        {
            RaiseRewardedSuccess();
            lastAdsPlacement = AdsPlacements.None;
        });
    }

    void OnInterstitialClosed()
    {
        App.Log.Info("AdNetworkSDK: interstitial closed");
        RaiseFinished(AdsType.Interstitial);
        network.LoadInterstitial();
    }

    void OnShowFailed(AdsType type, int code, string description)
    {
        if (type == AdsType.Interstitial) App.Log.Info($"AdNetworkSDK: interstitial show failed: {code} {description}");
        RaiseRewardedFailed(type);
        if (FixedText(code) is { } text) App.Log.Error($"AdNetworkSDK: {code}: {(description == "" ? text : description)}");
        if (type != AdsType.Rewarded) return;
        lastAdsPlacement = AdsPlacements.None;
        FinishVideo();
        UIManager.Instance.ShowTooltip(TextPresets.GetEnumValueLocalization(ServiceText.AD_FAILED));
    }

    void FinishVideo()
    {
        AudioManager.Instance.SetMute(false);
        lastOnFinish?.Invoke();
        RaiseFinished(AdsType.Rewarded);
    }

    /// <summary>None for an error that isn't worth a line in the log.</summary>
    static string? FixedText(int code) => code switch
    {
        508 => "The ad network reports an error",
        510 => "Server response or adapters loading failed",
        1022 => "Cannot show an RV while another RV is showing",
        1023 => "Show RV called when there are no available ads to show",
        1036 => "Cannot show an interstitial while another interstitial is showing",
        1037 => "Cannot load an interstitial while another interstitial is showing",
        _ => null,
    };
}
