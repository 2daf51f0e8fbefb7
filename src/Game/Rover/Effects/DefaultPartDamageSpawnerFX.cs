using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>Its numbers fly away from what the part hit last.</summary>
public sealed class DefaultPartDamageSpawnerFX : AbstractPartDamageSpawnerFX
{
    Vector2 lastCollisionNormal = Vector2.UnitY;

    protected override Vector2 NumbersDirection => lastCollisionNormal;

    protected override Vector2 SpawnPos => Object.Position;

    protected override void OnCreated()
    {
        base.OnCreated();
        Part.CollisionEntered += contact => lastCollisionNormal = contact[0].Normal;
    }
}
