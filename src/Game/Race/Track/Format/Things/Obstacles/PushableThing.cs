using System.Numerics;

namespace Dunetrekka.Game;

public sealed class PushableThing : HeapThing
{
    public required PushableKind What { get; init; }

    /// <summary>Kilograms of each; by kind and size when left out.</summary>
    public float? Mass { get; init; }

    protected override Vector2 Extent => Usual.Size * Scale;

    protected override bool IsRound => Usual.IsRound;

    Pushable Usual => Pushable.Of(What);

    float Scale => Size / Usual.Size.X ?? 1;

    public override void Check(TrackSpan span)
    {
        base.Check(span);
        TrackMistake.Unless(Mass is null or > 0, "a thing to push needs a mass");
    }

    protected override void Fill(SceneObject thing, Planet planet, int look)
    {
        thing.LocalScale = new(Scale);
        thing.Add(new PushableObst(What, Mass ?? Usual.Mass * Scale * Scale, Rubble.OfRock(planet), look));
    }
}
