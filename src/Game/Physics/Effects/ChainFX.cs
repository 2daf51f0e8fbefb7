namespace Dunetrekka.Game;

/// <summary>A chain tears at the ground, however slowly the rover moves.</summary>
public sealed class ChainFX(IEnumerable<RoverPartWheelComponentPhysics> wheels) : BasicWheelFX(wheels)
{
    const float ChainParticlesVelocity = 10;

    /// <summary>Metres a second at the rim; below that the chain stands still.</summary>
    const float Slowest = 0.2f;

    protected override float RimSpeed(RoverPartWheelComponentPhysics wheel) =>
        Part.ElementState != ElementStates.Enabled || MathF.Abs(wheel.RimSpeed) < Slowest
            ? 0
            : MathF.CopySign(ChainParticlesVelocity, wheel.RimSpeed);

    protected override float SkidFactor(RoverPartWheelComponentPhysics wheel) => 0;
}
