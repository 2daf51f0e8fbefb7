namespace Dunetrekka.Game;

/// <summary>Shows videos that pay, and interstitials, which don't.</summary>
public abstract class BaseAdsSDK : BaseSDK
{
    public delegate void AdVideoStarted(AdsType type);
    public delegate void AdVideoFinished(AdsType type);
    public delegate void AdVideoRewardedSuccess();
    public delegate void AdVideoRewardedFailed(AdsType type);

    public event AdVideoStarted? OnAdVideoStarted;

    /// <summary>Raised when the video is gone, or could not be shown.</summary>
    public event AdVideoFinished? OnAdVideoFinished;

    /// <summary>Raised after a video, and a second after one that was closed early: so nothing may pay on it.</summary>
    public event AdVideoRewardedSuccess? OnAdVideoRewardedSuccess;

    public event AdVideoRewardedFailed? OnAdVideoRewardedFailed;

    public abstract bool IsRewardedVideoAvailable(AdsPlacements adsPlacement);
    public abstract bool IsInterstitialAvailable(AdsPlacements adsPlacement);

    /// <summary>Does nothing, and calls nobody, when no video is available.</summary>
    /// <param name="onReward">Called when the player has earned what the video was for.</param>
    /// <param name="onFinish">Called when the video has closed or has failed to show.</param>
    public abstract void ShowRewardedVideo(AdsPlacements adsPlacement, Action? onReward = null, Action? onFinish = null);

    public abstract void ShowInterstitial(AdsPlacements adsPlacement);
    public abstract void LoadInterstitial();

    protected void RaiseStarted(AdsType type) => OnAdVideoStarted?.Invoke(type);
    protected void RaiseFinished(AdsType type) => OnAdVideoFinished?.Invoke(type);
    protected void RaiseRewardedSuccess() => OnAdVideoRewardedSuccess?.Invoke();
    protected void RaiseRewardedFailed(AdsType type) => OnAdVideoRewardedFailed?.Invoke(type);
}
