using System.Numerics;

namespace Dunetrekka.Game;

public sealed class PumpkinsThing : HeapThing
{
    /// <summary>The health of each pumpkin.</summary>
    public float Health { get; init; } = 6;

    /// <summary>Whether they are round, so that they roll.</summary>
    public bool Roll { get; init; }

    protected override Vector2 Extent => new Vector2(1, Roll ? 1 : PumpkinTrackObstacle.Flatness) * (Size ?? 1.1f);

    protected override bool IsRound => Roll;

    public override void Check(TrackSpan span)
    {
        base.Check(span);
        TrackMistake.Unless(Health > 0, "a pumpkin needs health");
    }

    protected override void Fill(SceneObject thing, Planet planet, int look) =>
        thing.Add(new PumpkinTrackObstacle(Extent.X, Roll) { MaxHealth = Health });
}
