namespace Dunetrekka.Game;

/// <summary>Shows how a part of the rover fares.</summary>
public abstract class BasePartFX : Component
{
    protected RoverPhysicsElement Part => field ??= Object.GetAbove<RoverPhysicsElement>()!;
}
