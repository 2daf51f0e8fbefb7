namespace Dunetrekka.Game;

/// <summary>A row of coins around its place, in an arc over the road.</summary>
public sealed class CoinsThing : TrackThing
{
    const float CoinRadius = 0.4f;

    /// <summary>Five to seven look best.</summary>
    public int Count { get; init; } = 6;

    /// <summary>The height of the row's ends above the road.</summary>
    public float Height { get; init; } = 1.2f;

    /// <summary>How much higher the middle of the row is than its ends.</summary>
    public float Arc { get; init; } = 1.1f;

    /// <summary>Metres from one coin to the next.</summary>
    public float Spacing { get; init; } = 0.85f;

    public override void Check(TrackSpan span) => TrackMistake.Unless(Count > 0 && Spacing > 0, "coins need a count and a spacing");

    public override void Build(TrackSite site)
    {
        var middle = site.OnRoad(At);
        var half = (Count - 1) * Spacing / 2;
        var row = site.Ground.Put(new LootObstGroup(), middle, half + CoinRadius);
        row.Bake(Enumerable.Range(0, Count).Select(i =>
        {
            var place = site.OnRoad(At - half + i * Spacing, Height + Arc * MathF.Sin(MathF.PI * i / Math.Max(Count - 1, 1)));
            return new SceneObject("Coin", row.Object) { LocalPosition = place - middle }.Add<CoinLootObst>();
        }));
    }
}
