namespace Dunetrekka.Game;

/// <summary>Something that wheels throw up from a ground.</summary>
/// <param name="TargetEmitMaxVelocity">Metres a second at which it leaves at most.</param>
/// <param name="TargetParticleCount">Particles in a physics step for each metre a second at which they leave.</param>
/// <param name="EmitProbability">The share of physics steps in which any fly.</param>
public sealed record WheelParticleFXValue(
    ParticleSettings TargetParticleSystem, float TargetEmitMaxVelocity, float TargetParticleCount, float EmitProbability);
