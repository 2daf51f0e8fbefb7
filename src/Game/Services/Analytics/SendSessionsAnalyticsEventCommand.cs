namespace Dunetrekka.Game;

/// <summary>Tells the analytics that a session has begun, and once that it is the first.</summary>
public sealed class SendSessionsAnalyticsEventCommand : BaseCommand
{
    protected override void ExecInternal()
    {
        AnalyticsManager.TrackNewSession();
        if (!App.Preferences.Has(PrefsPresets.IsFirstSession))
        {
            App.Preferences.Set(PrefsPresets.IsFirstSession, 0);
            AnalyticsManager.TrackFirstStart();
        }
        NotifyComplete();
    }
}
