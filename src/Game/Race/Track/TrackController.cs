namespace Dunetrekka.Game;

/// <summary>Owns the track.</summary>
public sealed class TrackController : MBSingleton<TrackController>
{
    /// <summary>The race buttons work only while racing.</summary>
    public TrackMode CurrentTrackMode { get; private set; }

    public void SetTrackMode(TrackMode mode) => CurrentTrackMode = mode;
}
