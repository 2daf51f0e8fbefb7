using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>A geyser around its place, on the floor.</summary>
public sealed class GeyserThing : TrackThing
{
    public GeyserFluid Fluid { get; init; }

    public float Width { get; init; } = 4;

    public float Height { get; init; } = 4.6f;

    /// <summary>Degrees to the right by which it leans, and carries.</summary>
    public float Lean { get; init; }

    /// <summary>Metres a second that the eruption gives to whatever it meets.</summary>
    public float Kick { get; init; } = 7;

    /// <summary>Newtons on each body in the pillar while it stands.</summary>
    public float Lift { get; init; } = 180;

    /// <summary>The share of their speed along the pillar that bodies lose in a second.</summary>
    public float Drag { get; init; } = 6;

    /// <summary>Seconds, as are the next three.</summary>
    public float Sleep { get; init; } = 2;

    public float Prepare { get; init; } = 1;

    public float Overshoot { get; init; } = 0.6f;

    public float Active { get; init; } = 2;

    public override void Check(TrackSpan span)
    {
        const float MostLean = 25, ShortestWarning = 1, MostUneven = 0.25f;
        TrackMistake.Unless(Width >= 1 && Height >= 2, "a geyser must be 1 m wide and 2 m high");
        TrackMistake.Unless(MathF.Abs(Lean) <= MostLean, $"a geyser leans by {MostLean} degrees at most");
        TrackMistake.Unless(Prepare >= ShortestWarning, $"a geyser must warn for {ShortestWarning} s");
        TrackMistake.Unless(new[] { Kick, Lift, Drag, Sleep, Overshoot, Active }.Min() >= 0, "a geyser has no forces or times below 0");
        // Its sides may lie on the rounded foot of a wall.
        var reach = MathF.Max(Width / 2 - 1, 0.5f);
        TrackMistake.Unless(
            new[] { -reach, reach }.All(side => MathF.Abs(span.OnFloor(At + side).Y - span.OnFloor(At).Y) < MostUneven),
            "a geyser needs a level floor");
    }

    public override void Build(TrackSite site)
    {
        var foot = site.OnFloor(At);
        var half = new Vector2(Width / 2, 0);
        var up = Angle.Direction(90 - Lean) * Height;
        site.Ground.Put(new GeyserObst(this), foot, Width / 2);
        site.Ground.Object.ShowOnMinimap(MinimapShapeKind.Obstacle, [foot - half, foot + half, foot + up + half / 3, foot + up - half / 3]);
    }
}

/// <summary>What a geyser throws. They differ only in their looks.</summary>
public enum GeyserFluid
{
    Water,
    Steam,
    Acid,
}
