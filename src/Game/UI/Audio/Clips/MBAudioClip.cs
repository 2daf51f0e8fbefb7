using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>A handle with a voice of its own, however long it waits to be played.</summary>
public sealed class MBAudioClip : AbstractMBAudioClip
{
    const float FadeSeconds = 0.2f;

    enum Stage { Silent, Delayed, Sounding, Fading }

    readonly AudioManager manager;
    readonly AudioClipsEnum clipId;
    Stage stage;
    float volume, secondsLeft;

    internal MBAudioClip(AudioManager manager, AudioClipsEnum clipId, Voice source)
    {
        this.manager = manager;
        this.clipId = clipId;
        Source = source;
        volume = source.Volume;
    }

    public override event Action? Ended;

    public override Voice Source { get; }

    public override AbstractMBAudioClip Play()
    {
        if (manager.IsEffectsMute) return this;
        manager.List(this);
        Source.Position = GlobalPosition;
        Source.Volume = volume;
        if (PlayDelay > 0)
        {
            stage = Stage.Delayed;
            secondsLeft = PlayDelay;
        }
        else Sound();
        return this;
    }

    public override AbstractMBAudioClip Stop(bool smooth)
    {
        if (!smooth || !Source.IsPlaying) End();
        else if (stage != Stage.Fading)
        {
            stage = Stage.Fading;
            secondsLeft = FadeSeconds;
            // Its owner may have tuned the voice since.
            volume = Source.Volume;
        }
        return this;
    }

    public override AbstractMBAudioClip SetLoop()
    {
        Source.Loop = true;
        return this;
    }

    public override AbstractMBAudioClip SetVolumeMultiply(float volumeMultiply)
    {
        Source.Volume = volume *= volumeMultiply;
        return this;
    }

    public override AbstractMBAudioClip SetRandomStartTime()
    {
        Source.Time = manager.Random.NextDouble() * Source.Sound.Length;
        return this;
    }

    public override AbstractMBAudioClip SetGlobalPosition(Vector2 position)
    {
        GlobalPosition = position;
        return this;
    }

    internal void Advance()
    {
        switch (stage)
        {
            case Stage.Delayed when (secondsLeft -= App.Time.Delta) <= 0:
                Sound();
                break;
            case Stage.Sounding when !Source.IsPlaying:
            case Stage.Fading when (secondsLeft -= App.Time.RealDelta) <= 0:
                End();
                break;
            case Stage.Fading:
                Source.Volume = volume * secondsLeft / FadeSeconds;
                break;
        }
    }

    void Sound()
    {
        stage = Stage.Sounding;
        if (Source.IsPlaying) Source.Time = 0;
        else manager.Sound(clipId, Source);
    }

    void End()
    {
        stage = Stage.Silent;
        Source.Stop();
        manager.Unlist(this);
        (var ended, Ended) = (Ended, null);
        ended?.Invoke();
    }
}
