namespace Dunetrekka.Game;

/// <summary>Tells when the particle system of its object emits no more and its last particle has gone.</summary>
public sealed class ParticleSystemStoppedReceiver : Component, ILateUpdate
{
    bool wasAlive;

    public event Action? ParticleSystemStopped;

    public void LateUpdate()
    {
        var isAlive = Get<ParticleSystem>() is { IsPlaying: true } or { Particles.IsEmpty: false };
        var hasStopped = wasAlive && !isAlive;
        wasAlive = isAlive;
        if (hasStopped) ParticleSystemStopped?.Invoke();
    }
}
