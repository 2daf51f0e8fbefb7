namespace Dunetrekka.Game;

/// <summary>A box without gravity. It may reach beyond its stretch, and into ground and rock.</summary>
public sealed class WeightlessThing : TrackThing
{
    public required float Length { get; init; }

    /// <summary>The height of its upper edge, above the road where it begins.</summary>
    public required float Height { get; init; }

    /// <summary>The height of its lower edge, above the road where it begins; a metre below the lowest road when left out.</summary>
    public float? Bottom { get; init; }

    public override void Check(TrackSpan span) =>
        TrackMistake.Unless(Length >= 1 && Box(span).Height >= 1, "a weightless zone must be 1 m long and high");

    public override void Build(TrackSite site)
    {
        var box = Box(site);
        var (min, max) = box;
        site.Ground.Put(new ZeroGravity(box.Size), box.Center, Length / 2);
        site.Ground.Object.ShowOnMinimap(MinimapShapeKind.Zone, [min, new(max.X, min.Y), max, new(min.X, max.Y)]);
    }

    Bounds Box(TrackSpan span)
    {
        var start = span.OnRoad(At);
        var right = span.Start.X + At + Length;
        return new(start with { Y = start.Y + Bottom ?? span.Road.LowestBetween(start.X, right) - 1 }, new(right, start.Y + Height));
    }
}
