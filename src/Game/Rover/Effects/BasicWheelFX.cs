using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>Lets a part's wheels throw up what they roll over, and be heard. Velocities are counter-clockwise.</summary>
public class BasicWheelFX(IEnumerable<RoverPartWheelComponentPhysics> wheels) : BasePartFX, IFixedUpdate
{
    static readonly PerRun<int> countWheels = new(0);

    /// <summary>The wheels from left to right.</summary>
    readonly BasicWheelFXStateHandler[] handlers =
        [.. wheels.OrderBy(wheel => wheel.Object.LocalPosition.X).Select(wheel => new BasicWheelFXStateHandler(wheel))];

    /// <summary>How many effects of wheels run. Each draws before the ones that came earlier.</summary>
    public static int CountWheels => countWheels.Value;

    /// <summary>How much faster the rim last was than the wheel, as a share.</summary>
    public float SkidFactor { get; private set; }

    protected WheelParticleSystemHolder Emitters { get; set; } = null!;

    /// <summary>The hindmost wheel that touches something: behind it nothing covers the dust.</summary>
    public BasicWheelFXStateHandler GetWheelPartForVelocity(float velocity) =>
        (velocity <= 0 ? Array.Find(handlers, IsAtWork) : Array.FindLast(handlers, IsAtWork)) ?? handlers[0];

    public virtual void FixedUpdate()
    {
        if (FindTouch() is not var (wheel, point, normal)) return;
        Emitters.UpdateParticleSystemTransform(point, normal, -wheel.RimSpeed, wheel.CollisionSurfacePhysicsMaterial.Value);
        EmitFx(wheel);
    }

    protected virtual void EmitFx(RoverPartWheelComponentPhysics wheel)
    {
        var speed = wheel.WheelRigidbody.Velocity.Length();
        SkidFactor = (MathF.Abs(wheel.RimSpeed) - speed) / speed;
        Emitters.Emit(wheel.CollisionSurfacePhysicsMaterial.Value, -wheel.RimSpeed, SkidFactor);
    }

    /// <summary>Finds where a wheel touches something. In a fluid, it throws from its lowest point.</summary>
    protected (RoverPartWheelComponentPhysics Wheel, Vector2 Point, Vector2 Normal)? FindTouch()
    {
        var handler = GetWheelPartForVelocity(-handlers[0].PhysicsComponent.RimSpeed);
        var wheel = handler.PhysicsComponent;
        if (handler.OnGround) return (wheel, wheel.CollisionPoint, wheel.CollisionNormal);
        return handler.InFluid ? (wheel, wheel.Object.Position - Vector2.UnitY * wheel.WheelCollider.Radius, Vector2.UnitY) : null;
    }

    protected override void OnCreated() => Emitters = Object.Add(new WheelParticleSystemHolder(order: CountWheels));

    protected override void OnEnabled() => countWheels.Value++;

    protected override void OnDisabled() => countWheels.Value--;

    static bool IsAtWork(BasicWheelFXStateHandler handler) => handler.OnGround || handler.InFluid;

    /// <summary>Where one of the wheels is.</summary>
    public sealed record BasicWheelFXStateHandler(RoverPartWheelComponentPhysics PhysicsComponent)
    {
        public bool OnGround => PhysicsComponent.HasCollision;

        public bool InFluid => PhysicsComponent.IsInFluid;
    }
}
