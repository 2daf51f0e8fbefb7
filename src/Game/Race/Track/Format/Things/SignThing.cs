namespace Dunetrekka.Game;

/// <summary>Warns of what comes.</summary>
public sealed class SignThing : TrackThing
{
    public required Warning Warns { get; init; }

    public override void Check(TrackSpan span) =>
        TrackMistake.Unless(span.OnRoad(At, -0.25f).Y < span.OnFloor(At).Y, "a sign needs ground to stand on");

    public override void Build(TrackSite site) => site.Ground.Put(new TooltipObst(Warns), site.OnFloor(At), reach: 1.5f);
}
