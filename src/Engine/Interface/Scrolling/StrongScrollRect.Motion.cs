using System.Numerics;

namespace Dunetrekka.Engine;

/// <summary>How the content moves.</summary>
public sealed partial class StrongScrollRect
{
    /// <summary>How easily the content is pulled past an edge.</summary>
    const float RubberFactor = 0.55f;

    /// <summary>Slower than this, in units per second, counts as standing still.</summary>
    const float SlowestSpeed = 1;

    /// <summary>How fast the measured speed follows the finger's, per second.</summary>
    const float SpeedFollowing = 10;

    /// <summary>Differences up to this size count as none.</summary>
    const float Tolerance = 0.01f;

    /// <summary>
    /// Takes the places of view and content, both in the view's space. Smaller content counts as filling the view,
    /// growing away from its pivot.
    /// </summary>
    void Measure()
    {
        viewArea = ViewRect.Area;
        contentArea = default;
        if (!Content.IsAlive()) return;

        var toView = Matrix3x2.Identity;
        for (var item = Content.Object; item != ViewRect.Object; item = item.Parent!) toView *= item.ToParent;
        contentArea = Content.Area.Transform(toView);

        var missing = Vector2.Max(Vector2.Zero, viewArea.Size - contentArea.Size);
        contentArea = new(contentArea.Min - missing * Content.Pivot, contentArea.Max + missing * (Vector2.One - Content.Pivot));
    }

    /// <summary>How far the content would have to go back after a movement, to show no gap at an edge.</summary>
    Vector2 WayBackInside(Vector2 movement)
    {
        if (MovementType == MovementType.Unrestricted) return Vector2.Zero;
        var toMin = viewArea.Min - contentArea.Min - movement;
        var toMax = viewArea.Max - contentArea.Max - movement;
        return new(
            !Horizontal ? 0 : toMin.X < 0 ? toMin.X : Math.Max(toMax.X, 0),
            !Vertical ? 0 : toMax.Y > 0 ? toMax.Y : Math.Min(toMin.Y, 0));
    }

    /// <summary>What shows of a pull past the edge: ever less, and never more than the view's size.</summary>
    static Vector2 Rubber(Vector2 pull, Vector2 viewSize)
    {
        var share = Vector2.One - Vector2.One / (Vector2.Abs(pull) * RubberFactor / viewSize + Vector2.One);
        return Vector2.CopySign(share * viewSize, pull);
    }

    void SetContentAnchoredPosition(Vector2 position)
    {
        if (!Horizontal) position.X = Content!.AnchoredPosition.X;
        if (!Vertical) position.Y = Content!.AnchoredPosition.Y;
        if (IsSame(position, Content!.AnchoredPosition)) return;
        Content.AnchoredPosition = position;
        Measure();
    }

    void FollowSpeed(float seconds)
    {
        if (!Inertia || seconds <= 0) return;
        var speed = (Content!.AnchoredPosition - announced.Position) / seconds;
        Velocity = Vector2.Lerp(Velocity, speed, Math.Min(1, seconds * SpeedFollowing));
    }

    /// <summary>Springs back from beyond the edges or runs out; returns what is left of the way back inside.</summary>
    Vector2 Glide(Vector2 wayBack, float seconds)
    {
        var position = Content!.AnchoredPosition;
        var velocity = Velocity;
        for (var axis = 0; axis < 2; axis++)
        {
            var speed = velocity[axis];
            var springsBack = MovementType == MovementType.Elastic && wayBack[axis] != 0;
            if (springsBack)
                position[axis] = Smoothing.Damp(position[axis], position[axis] + wayBack[axis], ref speed, Elasticity, seconds);
            else speed *= Inertia ? MathF.Pow(DecelerationRate, seconds) : 0;

            if (Math.Abs(speed) < SlowestSpeed) speed = 0;
            if (!springsBack) position[axis] += speed * seconds;
            velocity[axis] = speed;
        }
        Velocity = velocity;
        if (velocity == Vector2.Zero) return wayBack;

        if (MovementType == MovementType.Clamped)
        {
            wayBack = WayBackInside(position - Content.AnchoredPosition);
            position += wayBack;
        }
        SetContentAnchoredPosition(position);
        return wayBack;
    }

    float NormalizedPositionOn(int axis)
    {
        Measure();
        var hidden = contentArea.Size[axis] - viewArea.Size[axis];
        var before = viewArea.Min[axis] - contentArea.Min[axis];
        return hidden > Tolerance ? before / hidden : before > Tolerance ? 1 : 0;
    }

    void SetNormalizedPosition(float value, int axis)
    {
        if (!Content.IsAlive()) return;
        EnsureLaidOut();
        Measure();
        var hidden = contentArea.Size[axis] - viewArea.Size[axis];
        var way = viewArea.Min[axis] - value * hidden - contentArea.Min[axis];
        if (Math.Abs(way) <= Tolerance) return;

        var position = Content.AnchoredPosition;
        var velocity = Velocity;
        position[axis] += way;
        velocity[axis] = 0;
        Content.AnchoredPosition = position;
        Velocity = velocity;
        Measure();
    }

    static bool IsSame(Vector2 a, Vector2 b) => Vector2.DistanceSquared(a, b) < 1e-10f;

    static bool IsSame(Bounds a, Bounds b) => IsSame(a.Center, b.Center) && IsSame(a.Size / 2, b.Size / 2);
}
