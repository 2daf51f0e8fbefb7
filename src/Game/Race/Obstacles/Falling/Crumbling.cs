using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>The burst in which a slab or a stone ends.</summary>
public sealed class Crumbling(Rubble rubble) : Component
{
    const int DustCount = 14, StoneCount = 20;

    ParticleSystem dust = null!, stones = null!;

    public void Burst(Vector2 point)
    {
        Object.Position = point;
        dust.Emit(DustCount);
        stones.Emit(StoneCount);
    }

    protected override void OnCreated()
    {
        dust = Object.Add(new ParticleSystem(rubble.DustBurst()));
        stones = Object.Add(new ParticleSystem(rubble.StoneBurst()));
    }
}
