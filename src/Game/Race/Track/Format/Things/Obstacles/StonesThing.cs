namespace Dunetrekka.Game;

/// <summary>Loose rocks that drop stones on its place. They hang on a ceiling or an island, which is a thing of its own.</summary>
public sealed class StonesThing : TrackThing
{
    /// <summary>The height above the road of the rock that they hang on.</summary>
    public required float Height { get; init; }

    /// <summary>How far before the place the rover sets them off.</summary>
    public float Before { get; init; } = 16;

    /// <summary>Seconds from when the rover sets them off until the stone drops.</summary>
    public float Drop { get; init; } = 1.8f;

    /// <summary>Seconds of calm before the rocks shake again.</summary>
    public float Pause { get; init; } = 3;

    public override void Check(TrackSpan span)
    {
        const float LeastFall = 1;
        TrackMistake.Unless(Height >= FallingStonesObst.Hang + LeastFall, "stones need room to fall");
        TrackMistake.Unless(Before > 0 && Drop > 0 && Pause >= 1, "stones need a way and a time to warn, and a pause of 1 s");
    }

    public override void Build(TrackSite site)
    {
        const float Beyond = 3, Around = 6, ShakesOn = 0.2f, OnMap = 1.6f;
        var place = site.OnRoad(At, Height);
        var entry = site.OnRoad(At - Before);
        var floor = site.Road.LowestBetween(place.X - Before, place.X + Beyond);
        var zone = new Bounds(new(-Before, floor - place.Y), new(Beyond, MathF.Max(entry.Y + Around - place.Y, 0)));
        var stones = new FallingStonesObst(zone, Rubble.OfRock(site.Ground.Planet))
        {
            DropPartAfterShakeStart = Drop, ShakeTime = Drop + ShakesOn, DelayBetweenLoop = Pause,
        };
        site.Ground.Put(stones, place, entry.X, place.X + Beyond);
        site.Ground.Object.ShowOnMinimap(MinimapShapeKind.Obstacle,
            [place with { X = place.X - OnMap }, place with { Y = place.Y - OnMap }, place with { X = place.X + OnMap }]);
    }
}
