using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>Ground in the air, to drive on or under. With one end in a wall it is an overhang.</summary>
public sealed class IslandThing : TrackThing
{
    /// <summary>The height of the left end of its top above the road.</summary>
    public required float Height { get; init; }

    /// <summary>The further corners of its top, from the left end.</summary>
    public required Vector2[] Points { get; init; }

    public float Thickness { get; init; } = 1.5f;

    public Lining? Lining { get; init; }

    public override void Check(TrackSpan span) =>
        TrackMistake.Unless(Rock.LeadsOn(Corners(span)) && Thickness > 0, "an island must lead on to the right, and have a thickness");

    public override void Build(TrackSite site) => site.Ground.AddIsland(Corners(site), Thickness, Lining);

    Vector2[] Corners(TrackSpan span) => [.. Points.Prepend(Vector2.Zero).Select(point => span.OnRoad(At, Height) + point)];
}
