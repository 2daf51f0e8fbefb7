using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>Throws out particles, lets them drift, and then pulls each to a target so that it arrives as its life ends.</summary>
/// <remarks>Both systems move with their objects, and lie at the same place.</remarks>
public class AccrualParticlesControllerUI : Component, ILateUpdate
{
    Routine? emission;

    public required ParticleSystem ParticleSystemTarget { get; init; }

    /// <summary>Lies behind the other system, and emits in step with it.</summary>
    public required ParticleSystem ParticleSystemUnderlay { get; init; }

    public required Rect TargetTransform { get; init; }

    /// <summary>How many particles show an amount.</summary>
    public required Curve EmitCountConverterCurve { get; init; }

    /// <summary>Gives both systems the same new luck for each emission, so that their particles go in pairs.</summary>
    public bool RandomSeed { get; init; }

    /// <summary>Whether the underlay is pulled along.</summary>
    public bool MoveUnderlayParticles { get; init; }

    public float ParticlesEmitDuration { get; init; } = 0.225f;

    /// <summary>Seconds from the last particle to the pull.</summary>
    public float ParticlesMoveOverrideDelay { get; init; } = 0.85f;

    /// <summary>Whether the pull has begun.</summary>
    public bool IsMoveOverride { get; private set; }

    public Vector2 LocalTargetPosition => ParticleSystemTarget.Object.WorldToLocal(TargetTransform.WorldCenter);

    /// <summary>Emits particles for an amount. An emission that is under way ends.</summary>
    /// <param name="oneToOne">A particle for each unit, instead of what the curve says.</param>
    public virtual void CustomEmit(int count, bool oneToOne)
    {
        if (count <= 0 || !IsRunning) return;
        StopAnimation();
        if (RandomSeed)
        {
            var seed = App.Random.Next();
            ParticleSystemTarget.Random = new(seed);
            ParticleSystemUnderlay.Random = new(seed);
        }
        emission = StartRoutine(UniformDistributionEmit(oneToOne ? count : (int)MathF.Round(EmitCountConverterCurve.At(count))));
    }

    public virtual void StopAnimation()
    {
        IsMoveOverride = false;
        ParticleSystemTarget.StopAndClear();
        ParticleSystemUnderlay.StopAndClear();
        emission?.Stop();
    }

    public void LateUpdate()
    {
        if (IsMoveOverride) ParticlesMoveOverride();
    }

    protected virtual void Emit(int count)
    {
        ParticleSystemTarget.Emit(count);
        ParticleSystemUnderlay.Emit(count);
    }

    protected virtual void ParticlesMoveOverride()
    {
        var particles = ParticleSystemTarget.Particles;
        MoveParticlesToTarget(particles);
        if (!MoveUnderlayParticles) return;
        var underlay = ParticleSystemUnderlay.Particles;
        for (var i = 0; i < Math.Min(particles.Length, underlay.Length); i++)
        {
            underlay[i].Position = particles[i].Position;
            underlay[i].Velocity = particles[i].Velocity;
        }
    }

    /// <summary>Emits evenly by the clock, so that it takes as long at any frame rate.</summary>
    IEnumerator<Wait> UniformDistributionEmit(int count)
    {
        var began = App.Time.Now;
        for (var emitted = 0; emitted < count;)
        {
            if (emitted > 0) yield return Wait.NextFrame;
            var due = (int)Math.Min(count, 1 + (ParticlesEmitDuration > 0 ? (App.Time.Now - began) / ParticlesEmitDuration * count : count));
            Emit(due - emitted);
            emitted = due;
        }
        yield return Wait.Seconds(ParticlesMoveOverrideDelay);
        IsMoveOverride = true;
    }

    void MoveParticlesToTarget(Span<Particle> particles)
    {
        var target = LocalTargetPosition;
        foreach (ref var particle in particles)
            particle.Position = Vector2.Lerp(particle.Position, target, Math.Min(1, App.Time.Delta / (particle.Lifetime - particle.Age)));
    }
}
