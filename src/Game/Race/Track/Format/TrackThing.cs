namespace Dunetrekka.Game;

/// <summary>Something that stands on a stretch. Measures are metres.</summary>
public abstract class TrackThing
{
    /// <summary>Metres from the beginning of its stretch.</summary>
    public float At { get; init; }

    /// <summary>Throws a <see cref="TrackMistake"/> if it can't be built. It runs beside the frame, so it touches no scene.</summary>
    public virtual void Check(TrackSpan span) { }

    /// <summary>Makes its objects, anew for each copy of the track.</summary>
    public abstract void Build(TrackSite site);
}
