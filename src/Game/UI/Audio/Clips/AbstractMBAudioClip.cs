using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>The handle of a sound that can be stopped. Its operations chain.</summary>
public abstract class AbstractMBAudioClip
{
    /// <summary>Raised once, when the sound has been stopped or has played to its end.</summary>
    public abstract event Action? Ended;

    public abstract Voice? Source { get; }

    /// <summary>Seconds of game time between <see cref="Play"/> and the sound.</summary>
    public float PlayDelay { get; set; }

    /// <summary>The point of the world that it comes from at the next <see cref="Play"/>.</summary>
    public Vector2? GlobalPosition { get; set; }

    public virtual AbstractMBAudioClip Play() => this;

    /// <param name="smooth">Fades out first, in real time.</param>
    public virtual AbstractMBAudioClip Stop(bool smooth) => this;

    public virtual AbstractMBAudioClip SetLoop() => this;

    public virtual AbstractMBAudioClip SetVolumeMultiply(float volumeMultiply) => this;

    public virtual AbstractMBAudioClip SetRandomStartTime() => this;

    public virtual AbstractMBAudioClip SetGlobalPosition(Vector2 position) => this;
}
