namespace Dunetrekka.Game;

/// <summary>A piece of a track's ground, which begins where the one before it ends. Measures are metres.</summary>
public abstract class Stretch
{
    /// <summary>Other ground than the planet's.</summary>
    public PatchMaterial? Patch { get; init; }

    /// <summary>What stands on the stretch.</summary>
    public TrackThing[] Things { get; init; } = [];

    /// <summary>Whether it has a bridge. Then its rims must be sharp, or wheels would dip before the first slab.</summary>
    protected bool IsBridged => Things.Any(thing => thing is BridgeThing);

    /// <summary>Leads the line on, or throws a <see cref="TrackMistake"/>. It runs beside the frame, so it touches no scene.</summary>
    public abstract void Shape(TrackLine line);

    /// <summary>Adds what belongs to it beyond its ground.</summary>
    public virtual void Build(TrackSite site) { }
}
