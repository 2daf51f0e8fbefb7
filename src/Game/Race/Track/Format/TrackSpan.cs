using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>Where a stretch has come to lie.</summary>
/// <param name="Surface">The ground of the whole track.</param>
/// <param name="Road">The same, but straight across gaps and pools.</param>
public record TrackSpan(Vector2 Start, Vector2 End, Surface Surface, Surface Road)
{
    public float Length => End.X - Start.X;

    /// <summary>A point above the road, so many metres into the stretch.</summary>
    public Vector2 OnRoad(float at, float height = 0) => new(Start.X + at, Road.HeightAt(Start.X + at) + height);

    /// <summary>A point above the ground, so many metres into the stretch: down in a gap or a pool if one is there.</summary>
    public Vector2 OnFloor(float at, float height = 0) => new(Start.X + at, Surface.HeightAt(Start.X + at) + height);

    /// <summary>Whether there is neither a gap nor a pool.</summary>
    public bool HasGroundAt(float at) => OnRoad(at, -0.25f).Y < OnFloor(at).Y;
}

/// <summary>A stretch of a track that is being built; things are put on its ground.</summary>
public sealed record TrackSite : TrackSpan
{
    public TrackSite(TrackSpan span, Ground ground) : base(span) => Ground = ground;

    public Ground Ground { get; }
}
