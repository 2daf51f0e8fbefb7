namespace Dunetrekka.Game;

public sealed class CrashReportingSDK(ICrashReporter reporter) : BaseSDK, IAnalyticsSDK
{
    /// <summary>A purchase counts in each of these times from the installation that isn't over yet.</summary>
    static readonly (string Event, int Days)[] PurchaseWindows = [("Purchases1D", 1), ("Purchases7D", 7), ("Purchases28D", 28)];

    bool isAvailToUse;

    public override async void Init(bool allowIDFA)
    {
        var status = await reporter.CheckDependencies();
        isAvailToUse = status == ICrashReporter.DependencyStatus.Available;
        if (isAvailToUse) Prepare();
        else App.Log.Error($"CrashReportingSDK: could not resolve all dependencies: {status}");
        InitSDKComplete();
    }

    public void TrackIAP(string purchaseID, float floatPrice, string currencyCode, int coins, int crystals)
    {
        if (!isAvailToUse) return;
        var elapsed = TimeManager.Instance.RealUtcTime - CoreData.InstallData;
        foreach (var (name, days) in PurchaseWindows)
            if (elapsed < TimeSpan.FromDays(days))
                reporter.Send(name, ("item_id", purchaseID), ("price", (double)floatPrice), ("currency", currencyCode));
    }

    protected override void OnDestroyed() => reporter.TreatsUncaughtExceptionsAsFatal = false;

    void Prepare()
    {
        reporter.TreatsUncaughtExceptionsAsFatal = true;
        reporter.SetCustomKey("deviceId", App.Device.Id);
        if (CoreData.BasicUserProfile?.UserId is not { Length: > 0 } user) return;
        reporter.SetCustomKey("userId", user);
        reporter.UserId = user;
    }
}
