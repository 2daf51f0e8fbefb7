namespace Dunetrekka.Game;

/// <summary>A cell that fills the batteries.</summary>
public sealed class EnergyThing : TrackThing
{
    public float Height { get; init; } = 1.4f;

    public override void Build(TrackSite site) => site.Ground.Put(new EnergyLootObst(), site.OnRoad(At, Height), reach: 0.6f);
}
