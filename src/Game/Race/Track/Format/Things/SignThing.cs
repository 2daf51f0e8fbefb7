namespace Dunetrekka.Game;

/// <summary>Warns of what comes.</summary>
public sealed class SignThing : TrackThing
{
    public required Warning Warns { get; init; }

    public override void Check(TrackSpan span) => TrackMistake.Unless(span.HasGroundAt(At), "a sign needs ground to stand on");

    public override void Build(TrackSite site) => site.Ground.Put(new TooltipObst(Warns), site.OnFloor(At), reach: 1.5f);
}
