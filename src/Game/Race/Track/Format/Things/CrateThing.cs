namespace Dunetrekka.Game;

/// <summary>A crate of an endless track; what it holds goes by how many came before it.</summary>
public sealed class CrateThing : TrackThing
{
    public float Height { get; init; }

    public override void Build(TrackSite site) => site.Ground.Put(new FarmingBoxObst(), site.OnRoad(At, Height), reach: 0.6f);
}
