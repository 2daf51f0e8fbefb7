using System.Numerics;

namespace Dunetrekka.Engine;

/// <param name="Normal">Points away from the other collider.</param>
/// <param name="Velocity">Of this collider's surface against the other's, before the impact.</param>
public readonly record struct ContactPoint(Vector2 Position, Vector2 Normal, Vector2 Velocity);
