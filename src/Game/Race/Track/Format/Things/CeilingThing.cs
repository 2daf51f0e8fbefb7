using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>Rock above the road, without an upper end. It may reach beyond its stretch.</summary>
public sealed class CeilingThing : TrackThing
{
    public required float Length { get; init; }

    /// <summary>The headroom at both ends; between them it is straight.</summary>
    public required float Height { get; init; }

    /// <summary>Corners between the ends, from where it begins.</summary>
    public Vector2[] Points { get; init; } = [];

    public Lining? Lining { get; init; }

    public override void Check(TrackSpan span)
    {
        const float LeastHeadroom = 1.5f;
        var corners = Corners(span);
        TrackMistake.Unless(Rock.LeadsOn(corners), "a ceiling must lead on to the right");
        var underside = Underside(span);
        for (var x = corners[0].X; x < corners[^1].X; x += 0.5f)
            TrackMistake.Unless(underside.HeightAt(x) - span.Road.HeightAt(x) >= LeastHeadroom, $"its ceiling shuts the way at {x:0} m");
    }

    public override void Build(TrackSite site) => site.Ground.AddCeiling(Corners(site), Lining);

    public Surface Underside(TrackSpan span) => new(Corners(span), 0, 0);

    Vector2[] Corners(TrackSpan span)
    {
        var start = span.OnRoad(At, Height);
        return [start, .. Points.Select(point => start + point), span.OnRoad(At + Length, Height)];
    }
}
