namespace Dunetrekka.Game;

/// <summary>Shows the game's own cartoons in turn. It has no account and no connection, so it needs to be told nothing of either.</summary>
public sealed class PracticeAdNetwork : IAdNetwork
{
    const double SecondsToNextAd = 1;

    Task reports = Task.CompletedTask;
    double readyAt;
    int shown;

    public event Action? Started;
    public event Action<AdsType>? Opened, Closed;
    public event Action? Rewarded;
    public event Action<AdsType, int, string>? ShowFailed;

    public bool HasConsent { set { } }
    public bool TracksNetworkState { set { } }
    public bool IsApplicationPaused { set { } }

    static ServiceFaults Faults => ServiceFaults.Current;

    public void Start(string appKey, params AdsType[] adUnits)
    {
        if (!Faults.AdNetworkNeverStarts) Report(() => Started?.Invoke());
    }

    public bool IsReady(AdsType type) => !Faults.NoAdReady && App.Time.RealNow >= readyAt;

    public void Show(AdsType type, string placement)
    {
        readyAt = double.MaxValue;
        if (Faults.AdErrorCode is var code and not 0)
        {
            End(() => ShowFailed?.Invoke(type, code, ""));
            return;
        }
        var pays = type == AdsType.Rewarded;
        var lateness = TimeSpan.FromSeconds(Faults.SecondsToLateReward);
        var isWatched = false;
        var screen = new PracticeAdScreen(AdCartoon.Make(shown++), pays);
        screen.Watched += () =>
        {
            isWatched = true;
            if (pays && lateness == TimeSpan.Zero) Report(() => Rewarded?.Invoke());
        };
        screen.OnCloseStarted += async () =>
        {
            End(() => Closed?.Invoke(type));
            if (!isWatched || !pays || lateness == TimeSpan.Zero) return;
            await Task.Delay(lateness, App.Time.Real);
            Report(() => Rewarded?.Invoke());
        };
        screen.ShowForSession();
        Report(() => Opened?.Invoke(type));
    }

    /// <summary>Does nothing, as the next interstitial gets ready by itself.</summary>
    public void LoadInterstitial() { }

    async void End(Action news)
    {
        Report(news);
        await reports;
        readyAt = App.Time.RealNow + SecondsToNextAd;
    }

    /// <summary>Raises an event on a worker thread, in order with the others.</summary>
    void Report(Action news)
    {
        reports = After(reports);

        async Task After(Task earlier)
        {
            await earlier;
            try { await App.Work.Run(news); }
            catch (Exception error) { App.Log.Error($"PracticeAdNetwork: {error}"); }
        }
    }
}
