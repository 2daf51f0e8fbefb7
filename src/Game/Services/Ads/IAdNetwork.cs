namespace Dunetrekka.Game;

/// <summary>Where ads come from. Its events are raised on threads of its own.</summary>
public interface IAdNetwork
{
    event Action? Started;
    event Action<AdsType>? Opened, Closed;
    event Action? Rewarded;

    /// <summary>Raised with an error code and its description, which may be empty.</summary>
    event Action<AdsType, int, string>? ShowFailed;

    bool HasConsent { set; }
    bool TracksNetworkState { set; }
    bool IsApplicationPaused { set; }

    void Start(string appKey, params AdsType[] adUnits);
    bool IsReady(AdsType type);
    void Show(AdsType type, string placement);
    void LoadInterstitial();
}

public enum AdsType { None, Interstitial, Rewarded }
