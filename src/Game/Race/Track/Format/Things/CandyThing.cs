namespace Dunetrekka.Game;

/// <summary>A sweet of Halloween, which grants nothing.</summary>
public sealed class CandyThing : TrackThing
{
    public float Height { get; init; } = 1.4f;

    public override void Build(TrackSite site)
    {
        var group = site.Ground.Put(new LootObstGroup(), site.OnRoad(At, Height), reach: 0.6f);
        group.Bake([new SceneObject("Candy", group.Object).Add<HalloweenCandyLootObst>()]);
    }
}
