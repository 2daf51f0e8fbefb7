namespace Dunetrekka.Game;

/// <summary>A wall of ice that can be broken.</summary>
public sealed class RoverTrackObstacle : Component
{
    const float CollisionMagnitudeDamageCoeff = 10;

    public float Health { get; private set; } = 3;

    public void Damage(float damage)
    {
        Health -= CollisionMagnitudeDamageCoeff * damage;
        if (Health <= 0) Object.Destroy();
    }
}
