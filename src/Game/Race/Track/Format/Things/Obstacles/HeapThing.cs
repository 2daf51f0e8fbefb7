using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>Loose things of one kind, in rows around its place.</summary>
public abstract class HeapThing : TrackThing
{
    /// <summary>Metres between neighbours that touch.</summary>
    const float Play = 0.02f;

    /// <summary>How many lie in each row, from the ground up.</summary>
    public int[] Rows { get; init; } = [1];

    /// <summary>The width of each thing; that of its kind when left out.</summary>
    public float? Size { get; init; }

    /// <summary>From middle to middle; they touch when it is left out.</summary>
    public float? Spacing { get; init; }

    /// <summary>The height of a level place above the road, such as an island, if the things don't lie on the ground.</summary>
    public float? Height { get; init; }

    /// <summary>The things keep still until the cockpit is so far before their place.</summary>
    public float? Release { get; init; }

    /// <summary>The width and height of each thing.</summary>
    protected abstract Vector2 Extent { get; }

    protected abstract bool IsRound { get; }

    float Step => Spacing ?? Extent.X + Play;

    public override void Check(TrackSpan span)
    {
        const int Most = 40;
        const float Smallest = 0.3f;
        TrackMistake.Unless(Rows.Length > 0 && Rows.Min() > 0 && Rows.Sum() <= Most, $"a heap holds 1 to {Most} things, and no empty row");
        TrackMistake.Unless(Extent.X >= Smallest && Step >= Extent.X, $"things of a heap measure {Smallest} m or more, and can't overlap");
    }

    public override void Build(TrackSite site)
    {
        var place = site.OnFloor(At);
        var heap = site.Ground.Put(new Heap(Release), place, reach: ((Rows.Max() - 1) * Step + Extent.X) / 2);
        var lift = Extent.Y / 2;
        var asleep = SleeperShapes.Of(heap.Object);
        foreach (var (row, count) in Rows.Index())
        {
            if (row > 0) lift += RiseOver(Rows[row - 1], count);
            for (var i = 0; i < count; i++)
            {
                var (foot, slope) = Footing(site, (i - (count - 1) / 2f) * Step);
                var middle = foot + Angle.Direction(slope + 90) * (lift + Play);
                Fill(new("Thing", heap.Object) { LocalPosition = middle - place, LocalRotation = slope }, site.Ground.Planet, look: row + i);
                asleep.Add(Bounds.Around(default, Extent), middle, slope);
            }
        }
    }

    /// <summary>Makes an object one of the heap's things.</summary>
    /// <param name="look">Differs among neighbours.</param>
    protected abstract void Fill(SceneObject thing, Planet planet, int look);

    (Vector2 Foot, float Slope) Footing(TrackSpan span, float offset)
    {
        if (Height is { } height) return (span.OnRoad(At, height) + new Vector2(offset, 0), 0);
        var foot = span.OnFloor(At + offset);
        return (foot, span.Surface.SlopeBetween(foot.X - Extent.X / 2, foot.X + Extent.X / 2));
    }

    /// <summary>Round things sink into the hollows of the row below.</summary>
    float RiseOver(int below, int count) =>
        IsRound && (below - count) % 2 != 0 ? MathF.Sqrt(MathF.Max(Extent.Y * Extent.Y - Step * Step / 4, 0)) : Extent.Y;
}
