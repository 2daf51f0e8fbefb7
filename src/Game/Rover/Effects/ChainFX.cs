namespace Dunetrekka.Game;

/// <summary>A chain tears at the ground, however slowly the rover moves.</summary>
public sealed class ChainFX(IEnumerable<RoverPartWheelComponentPhysics> wheels) : BasicWheelFX(wheels)
{
    const float ChainParticlesVelocity = -10;

    /// <summary>Metres a second at the rim; below that the chain stands still.</summary>
    const float Slowest = 0.2f;

    public override void FixedUpdate()
    {
        if (Part.ElementState != ElementStates.Enabled || FindTouch() is not var (wheel, point, normal)) return;
        Emitters.UpdateChainFxParticleSystemTransform(point, normal, wheel.CollisionSurfacePhysicsMaterial.Value);
        EmitFx(wheel);
    }

    protected override void EmitFx(RoverPartWheelComponentPhysics wheel)
    {
        if (MathF.Abs(wheel.RimSpeed) >= Slowest)
            Emitters.Emit(wheel.CollisionSurfacePhysicsMaterial.Value, ChainParticlesVelocity, skidFactor: float.NaN);
    }

    protected override void OnCreated() => Emitters = Object.Add(new WheelParticleSystemHolder(order: 0));

    // Chains are not counted among the wheels.
    protected override void OnEnabled() { }

    protected override void OnDisabled() { }
}
