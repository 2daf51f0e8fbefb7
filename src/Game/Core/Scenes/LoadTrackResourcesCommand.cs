namespace Dunetrekka.Game;

/// <summary>Puts up a track.</summary>
public sealed class LoadTrackResourcesCommand(string trackName) : BaseCommand
{
    protected override void ExecInternal()
    {
        if (ResourcesManager.Instance.LoadTrack(trackName) is { } track)
        {
            TrackController.Instance.InitTrack(track);
            NotifyComplete();
        }
        else _ = Backend.MockFatalError($"There is no track \"{trackName}\".", "");
    }
}
