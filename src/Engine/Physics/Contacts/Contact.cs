using System.Numerics;

namespace Dunetrekka.Engine;

/// <summary>Two colliders that touch, seen from one of them. Its data is good while the listener runs.</summary>
public readonly struct Contact
{
    readonly Touch touch;
    readonly bool isSecond;

    internal Contact(Touch touch, bool isSecond)
    {
        this.touch = touch;
        this.isSecond = isSecond;
    }

    public Collider Collider => isSecond ? touch.Second : touch.First;

    public Collider Other => isSecond ? touch.First : touch.Second;

    /// <summary>The other body's object, or that of the collider if it is ground.</summary>
    public SceneObject OtherObject => Other.Body?.Object ?? Other.Object;

    /// <summary>Velocity of this body against the other as it was before the impact.</summary>
    public Vector2 RelativeVelocity => isSecond ? -touch.Velocity : touch.Velocity;

    /// <summary>At least one as long as the contact lasts, none when it has ended.</summary>
    public int PointCount => touch.Points.Count;

    public ContactPoint this[int index]
    {
        get
        {
            var point = touch.Points[index];
            return isSecond ? point with { Normal = -point.Normal, Velocity = -point.Velocity } : point;
        }
    }
}

/// <param name="Normal">Points away from the other collider.</param>
/// <param name="Velocity">Of this collider's surface against the other's, before the impact.</param>
public readonly record struct ContactPoint(Vector2 Position, Vector2 Normal, Vector2 Velocity);
