using System.Numerics;

namespace Dunetrekka.Engine;

/// <summary>Where a body is, with its turn in radians and all full turns counted.</summary>
readonly record struct Pose(Vector2 Position, float Radians)
{
    public bool IsFinite => float.IsFinite(Position.X) && float.IsFinite(Position.Y) && float.IsFinite(Radians);

    public static Pose Between(Pose from, Pose to, float share) =>
        new(Vector2.Lerp(from.Position, to.Position, share), from.Radians + (to.Radians - from.Radians) * share);
}
