using System.Runtime.CompilerServices;

namespace Dunetrekka.Game;

/// <summary>Hears the results of the attribution service.</summary>
public sealed class AttributionCallbacks : Component
{
    public async void OnConversionData(string conversionData)
    {
        Log(conversionData);
        var sending = Backend.ProfileSendConversionData(conversionData);
        if (conversionData != "") AnalyticsManager.TrackConversionData(conversionData);
        await sending;
    }

    public void OnConversionDataFailure(string error) => Log(error);
    public void OnAppOpenAttribution(string attribution) => Log(attribution);
    public void OnAppOpenAttributionFailure(string error) => Log(error);
    public void OnInviteLinkGenerated(string link) => Log(link);
    public void OnInviteLinkFailure(string error) => Log(error);
    public void OnStoreLinkGenerated(string link) => Log(link);

    static void Log(string result, [CallerMemberName] string callback = "") => App.Log.Info($"AttributionCallbacks.{callback}: {result}");
}
