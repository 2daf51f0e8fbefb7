namespace Dunetrekka.Game;

/// <summary>Puts up a track.</summary>
public sealed class LoadTrackResourcesCommand(string trackName) : BaseCommand
{
    protected override void ExecInternal() => ResourcesManager.Instance.LoadTrackAsync(trackName, track =>
    {
        if (track != null)
        {
            TrackController.Instance.InitTrack(track);
            NotifyComplete();
        }
        else _ = Backend.MockFatalError($"There is no track \"{trackName}\".", "");
    });
}
