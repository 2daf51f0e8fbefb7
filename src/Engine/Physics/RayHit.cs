using System.Numerics;

namespace Dunetrekka.Engine;

/// <param name="Normal">Points out of the surface.</param>
public readonly record struct RayHit(Collider Collider, Vector2 Point, Vector2 Normal, float Distance);
