using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>Lets a part's wheels throw up what they roll over, and be heard.</summary>
public class BasicWheelFX(IEnumerable<RoverPartWheelComponentPhysics> wheels) : BasePartFX, IFixedUpdate
{
    readonly RoverPartWheelComponentPhysics[] wheels = [.. wheels.OrderBy(wheel => wheel.Object.LocalPosition.X)];
    WheelParticleSystemHolder emitters = null!;

    public void FixedUpdate()
    {
        if (LastAtWork() is not { CollisionSurfacePhysicsMaterial.Value: { } ground } wheel) return;
        var (point, normal) = wheel.HasCollision
            ? (wheel.CollisionPoint, wheel.CollisionNormal)
            : (wheel.Object.Position - Vector2.UnitY * wheel.WheelCollider.Radius, Vector2.UnitY);
        emitters.Emit(ground, point, normal, RimSpeed(wheel), SkidFactor(wheel));
    }

    protected override void OnCreated() => emitters = Object.Add<WheelParticleSystemHolder>();

    /// <summary>Metres a second at which the rim turns; positive drives to the right.</summary>
    protected virtual float RimSpeed(RoverPartWheelComponentPhysics wheel) => wheel.RimSpeed;

    /// <summary>How much faster the rim is than the wheel, as a share.</summary>
    protected virtual float SkidFactor(RoverPartWheelComponentPhysics wheel)
    {
        var speed = wheel.WheelRigidbody.Velocity.Length();
        return (MathF.Abs(wheel.RimSpeed) - speed) / speed;
    }

    /// <summary>The wheel behind which nothing covers the dust.</summary>
    RoverPartWheelComponentPhysics? LastAtWork() => wheels[0].RimSpeed >= 0
        ? Array.Find(wheels, IsAtWork)
        : Array.FindLast(wheels, IsAtWork);

    static bool IsAtWork(RoverPartWheelComponentPhysics wheel) => wheel.HasCollision || wheel.IsInFluid;
}
