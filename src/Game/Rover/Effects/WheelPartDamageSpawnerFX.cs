using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>Its numbers leave the wheel the way its spring is pressed.</summary>
public sealed class WheelPartDamageSpawnerFX : AbstractPartDamageSpawnerFX
{
    protected override Vector2 NumbersDirection => Object.Up;

    protected override Vector2 SpawnPos => Part.PartMainCollider.Object.Position;
}
