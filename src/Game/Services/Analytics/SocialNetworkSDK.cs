namespace Dunetrekka.Game;

/// <summary>Tells the social network of each start and each return to the game, and of nothing else.</summary>
public sealed class SocialNetworkSDK(ISocialNetwork network) : BaseSDK, IAnalyticsSDK
{
    bool allowIDFA;

    public override void Init(bool allowIDFA)
    {
        this.allowIDFA = allowIDFA;
        StartAndActivate();
        InitSDKComplete();
    }

    protected override void OnApplicationPause(bool paused)
    {
        // Until the next frame the clock still shows when the window was minimised.
        if (!paused && IsInited && ServiceFiles.HasConsent) App.Work.Post(StartAndActivate);
    }

    void StartAndActivate()
    {
        if (network.IsInitialized) Activate();
        else network.Start(Activate);
    }

    void Activate()
    {
        if (!network.IsInitialized)
        {
            App.Log.Info("SocialNetworkSDK: the social network SDK failed to start");
            return;
        }
        network.AdvertiserTracking = allowIDFA;
        network.AdvertiserIdCollection = allowIDFA;
        network.ActivateApp();
    }
}
