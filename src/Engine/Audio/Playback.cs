using System.Numerics;

namespace Dunetrekka.Engine;

/// <summary>
/// One run through a sound. Volume and pitch glide from block to block, and a released playback fades out by itself,
/// so that nothing ever clicks.
/// </summary>
sealed class Playback
{
    readonly Sound sound;
    double at;
    double speed;
    Vector2 gain;
    float fade = 1;
    float fadeSeconds, fadePerSample;
    bool begun;

    public Playback(Voice voice, double time)
    {
        Voice = voice;
        sound = voice.Sound;
        at = time * sound.Rate;
        sound.Keep();
    }

    /// <summary>The voice whose wishes it follows; none once it was released.</summary>
    public Voice? Voice { get; private set; }

    public bool Loop { get; set; }
    public float Pitch { get; set; }
    public Vector2 Volume { get; set; }
    public SoundGroup Group { get; set; } = null!;

    public double Time => at / sound.Rate;

    public bool HasEnded { get; private set; }

    public void Release(float newFadeSeconds)
    {
        Voice = null;
        fadeSeconds = newFadeSeconds;
    }

    /// <summary>Takes over what the frame has asked for. Never while it is mixed.</summary>
    public void FollowVoice(bool isHeard)
    {
        if (Voice is not null) Voice.Steer(this);
        else
        {
            fadePerSample = 1 / Math.Max(fadeSeconds * Audio.Rate, 1);
            HasEnded = HasEnded || !begun;
        }
        if (isHeard && !HasEnded) sound.Load();
    }

    /// <summary>Lets go of its sound, once it has ended.</summary>
    public void Close() => sound.Release();

    public void Mix(Span<Vector2> output, float masterVolume, bool isHeard)
    {
        if (HasEnded || isHeard && !sound.IsLoaded) return;

        fade = Math.Max(0, fade - fadePerSample * output.Length);
        var wantedGain = Volume * (Group.Gain * masterVolume * fade);
        var wantedSpeed = (double)Pitch * sound.Rate / Audio.Rate;
        if (!begun)
        {
            // The attack of a sound stays as it was made; a start in its midst is eased in.
            gain = at == 0 ? wantedGain : Vector2.Zero;
            speed = wantedSpeed;
            begun = true;
        }

        if (isHeard && (gain != Vector2.Zero || wantedGain != Vector2.Zero))
        {
            AddTo(output, wantedGain, wantedSpeed);
            if (Group.Recording is { } recording) AddTo(recording.Last(output.Length), wantedGain, wantedSpeed);
        }
        at += output.Length * (speed + wantedSpeed) / 2;
        gain = wantedGain;
        speed = wantedSpeed;
        if (Loop) at %= sound.Samples;
        HasEnded = fade == 0 || at >= sound.Samples;
    }

    void AddTo(Span<Vector2> output, Vector2 wantedGain, double wantedSpeed)
    {
        var place = at;
        var step = speed;
        var loudness = gain;
        var stepChange = (wantedSpeed - speed) / output.Length;
        var loudnessChange = (wantedGain - gain) / output.Length;
        step += stepChange / 2;
        foreach (ref var sample in output)
        {
            if (place >= sound.Samples)
            {
                if (!Loop) return;
                place %= sound.Samples;
            }
            sample += sound.Read(place, Loop) * loudness;
            place += step;
            step += stepChange;
            loudness += loudnessChange;
        }
    }
}
