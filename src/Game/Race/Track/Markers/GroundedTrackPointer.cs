using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>A marker that is set down on the ground near its point, once the rover comes.</summary>
public sealed class GroundedTrackPointer(string drawing, string layer) : TrackPointer(drawing, layer)
{
    /// <summary>Metres above and below its point in which it looks for ground.</summary>
    public const float GroundRaycastDistance = 100;

    const float YOffsetFromGround = 0.16f, YOffsetFromWater = -0.33f;

    /// <summary>Keeps it upright on slopes.</summary>
    public bool IsDisableRotation { get; init; }

    /// <summary>Whether it is yet to be set down.</summary>
    public bool WaitingForShow { get; set; }

    public bool ShowOnMinimap { get; set; }

    /// <summary>Where a run ended.</summary>
    public Vector2 PointerPosition { get; set; }

    public Vector2 GroundPosition => Object.Position;

    public void PutOnPosition()
    {
        WaitingForShow = false;
        ShowOnMinimap = true;
        var ground = TryFindGround(PointerPosition);
        if (ground is { } hit) LandingOnGround(PointerPosition, hit);
        Object.Active = ground is not null;
    }

    /// <summary>Adds nothing yet: the marker gets its look when it is armed.</summary>
    protected override void OnCreated() { }

    /// <summary>The nearest, as the first would be the top of a ceiling; never an underside, nor a boulder that may be pushed away.</summary>
    static RayHit? TryFindGround(Vector2 point)
    {
        var hits = new List<RayHit>();
        var from = point + Vector2.UnitY * GroundRaycastDistance;
        App.Physics.RayCast(from, -Vector2.UnitY, hits, GroundRaycastDistance * 2, TrackController.TerrainMaskLayer);
        hits.RemoveAll(hit => hit.Collider.Object.IsUnderside() || hit.Collider.Get<MoveableObst>() is not null);
        return hits.Count == 0 ? null : hits.MinBy(hit => Vector2.DistanceSquared(hit.Point, point));
    }

    void LandingOnGround(Vector2 point, RayHit hit)
    {
        if (!IsDisableRotation) Object.Rotation = Angle.Of(hit.Normal) - 90;
        Object.Position = point with { Y = hit.Point.Y } + Object.Up * (hit.Collider.Object.IsFluid() ? YOffsetFromWater : YOffsetFromGround);
    }
}
