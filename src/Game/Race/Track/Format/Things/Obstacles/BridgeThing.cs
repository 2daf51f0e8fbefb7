using System.Numerics;
using static Dunetrekka.Game.FallingBridgePartObst;

namespace Dunetrekka.Game;

/// <summary>Slabs that fall when the rover has touched them, from its place on.</summary>
public sealed class BridgeThing : TrackThing
{
    public required SlabKind Slabs { get; init; }

    /// <summary>The bridge's length; it leads to the end of its stretch when left out.</summary>
    public float? Length { get; init; }

    /// <summary>The height of both ends above the road.</summary>
    public float Height { get; init; }

    /// <summary>How much higher the middle of the bridge is than its ends.</summary>
    public float Arc { get; init; }

    /// <summary>Seconds from the first touch until a slab drops.</summary>
    public float Shake { get; init; } = 0.6f;

    public override void Check(TrackSpan span)
    {
        const float LeastFall = 0.3f;
        TrackMistake.Unless((Length ?? span.Length - At) >= UsualWidth / 2 && Shake > 0, "a bridge needs a length, and time to shake");
        var joints = Joints(span);
        foreach (var (left, right) in joints.Zip(joints.Skip(1)))
        {
            var inward = Vector2.Normalize(right - left) * LowerPlay;
            TrackMistake.Unless(IsClear(left + inward) && IsClear(right - inward), $"a slab has no room to fall at {left.X:0} m");
        }

        bool IsClear(Vector2 top) => top.Y - Thickness - span.Surface.HeightAt(top.X) >= LeastFall;
    }

    public override void Build(TrackSite site)
    {
        var joints = Joints(site);
        var bridge = new FallingBridgeObst([.. joints.Select(joint => joint - joints[0])], Slabs, Rubble.Of(Slabs, site.Ground.Planet), Shake);
        site.Ground.Put(bridge, joints[0], joints[0].X, joints[^1].X);
        var asleep = SleeperShapes.Of(bridge.Object);
        foreach (var (left, right) in joints.Zip(joints.Skip(1)))
            asleep.Add(ShapeOnMap(Vector2.Distance(left, right)), (left + right) / 2, Angle.Of(right - left));
    }

    Vector2[] Joints(TrackSpan span)
    {
        var length = Length ?? span.Length - At;
        var (start, end) = (span.OnRoad(At, Height), span.OnRoad(At + length, Height));
        var count = Math.Max((int)MathF.Round(Vector2.Distance(start, end) / UsualWidth), 1);
        return [.. Enumerable.Range(0, count + 1).Select(i => (float)i / count)
            .Select(share => Vector2.Lerp(start, end, share) + new Vector2(0, Arc * 4 * share * (1 - share)))];
    }
}
