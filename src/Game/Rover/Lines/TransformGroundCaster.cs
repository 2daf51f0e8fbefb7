using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>Drops a point from its object: onto the ground, or as far as it reaches.</summary>
/// <param name="smoothFactor">The share of its way that the point makes up in a second.</param>
public sealed class TransformGroundCaster(uint layers, float maxCastDistance, float smoothFactor) : Component, IFixedUpdate, ITrackPoint
{
    readonly List<RayHit> hits = [];

    public SceneObject TargetPoint => field ??= new("Point", Object) { LocalPosition = new(0, -maxCastDistance) };

    public void FixedUpdate()
    {
        App.Physics.RayCast(Object.Position, -Object.Up, hits, maxCastDistance, layers);
        if (hits is [{ Collider.IsTrigger: true }, ..]) return;
        var place = new Vector2(0, hits.Count > 0 ? -hits[0].Distance : -maxCastDistance);
        TargetPoint.LocalPosition = Vector2.Lerp(TargetPoint.LocalPosition, place, MathF.Min(smoothFactor * App.Time.FixedStep, 1));
    }
}
