namespace Dunetrekka.Game;

/// <summary>A stretch of a track that is being built; things are put on its ground.</summary>
public sealed record TrackSite : TrackSpan
{
    public TrackSite(TrackSpan span, Ground ground) : base(span) => Ground = ground;

    public Ground Ground { get; }
}
