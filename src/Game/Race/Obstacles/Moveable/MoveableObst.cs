using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>A body that the rover can push about. Each race finds it where it was put, at rest.</summary>
public class MoveableObst : BaseObst, IObstacle, IFixedUpdate
{
    /// <summary>Degrees a second that something round loses in a second, so that it comes to rest.</summary>
    const float RollingLoss = 70;

    /// <summary>Metres a second.</summary>
    const float SlowestMove = 0.5f;

    (Vector2 Position, float Rotation) home;

    public Body Body { get; private set; } = null!;

    /// <summary>What is smashed keeps its last speed, but goes nowhere.</summary>
    public bool IsOnTheMove => Body.Simulated && Body.Velocity.Length() > SlowestMove;

    public float Hardness { get; protected set; } = 1;

    protected bool Rolls { get; set; }

    public override void SetDefaultState()
    {
        (Object.LocalPosition, Object.LocalRotation) = home;
        Body.Velocity = Vector2.Zero;
        Body.AngularVelocity = 0;
        base.SetDefaultState();
    }

    public void FixedUpdate()
    {
        if (!Rolls) return;
        var spin = Body.AngularVelocity;
        var loss = RollingLoss * App.Time.FixedStep;
        Body.AngularVelocity = spin - Math.Clamp(spin, -loss, loss);
    }

    protected override void OnCreated()
    {
        home = (Object.LocalPosition, Object.LocalRotation);
        Body = Object.Add<Body>();
    }

    /// <summary>Adds a box without corners that could catch on the ground.</summary>
    protected Collider AddBevelledBox(Vector2 size, float bevel)
    {
        var (outer, inner) = (size / 2, size / 2 - new Vector2(bevel));
        Vector2[] right = [new(inner.X, -outer.Y), new(outer.X, -inner.Y), new(outer.X, inner.Y), new(inner.X, outer.Y)];
        return Object.Add(new PolygonCollider { Points = [.. right, .. right.Select(corner => -corner)] });
    }
}
