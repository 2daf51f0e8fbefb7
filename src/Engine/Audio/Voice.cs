using System.Numerics;

namespace Dunetrekka.Engine;

/// <summary>Plays a sound, as often as you like; everything about it can change while it plays.</summary>
public sealed class Voice(Sound sound, string groupName = "")
{
    readonly SoundGroup group = App.Audio.Group(groupName);
    Playback? playback;
    double time;

    public Sound Sound
    {
        get => sound;
        set
        {
            if (sound == value) return;
            Stop();
            sound = value;
        }
    }

    /// <summary>From 0 to 1.</summary>
    public float Volume { get; set => field = Math.Clamp(Checked(value), 0, 1); } = 1;

    /// <summary>Speed of playing, from 0 to 4: 2 is twice as fast and an octave higher.</summary>
    public float Pitch { get; set => field = Math.Clamp(Checked(value), 0, 4); } = 1;

    public bool Loop { get; set; }

    /// <summary>A point of the world that the sound comes from; without one it is heard everywhere alike.</summary>
    public Vector2? Position { get; set => field = value is { } point ? new(Checked(point.X), Checked(point.Y)) : null; }

    /// <summary>Up to this many metres from the listener a sound with a position keeps its full volume.</summary>
    public float NearDistance { get; set => field = Checked(value); } = 5;

    /// <summary>From this many metres on a sound with a position is silent.</summary>
    public float FarDistance { get; set => field = Checked(value); } = 40;

    public bool IsPlaying => playback is { HasEnded: false };

    /// <summary>Seconds into the sound. A stopped voice starts from here; a playing one jumps.</summary>
    public double Time
    {
        get => IsPlaying ? playback!.Time : time;
        set
        {
            Checked((float)value);
            var wasPlaying = IsPlaying;
            Stop();
            time = Math.Clamp(value, 0, sound.Length);
            if (wasPlaying) Play();
        }
    }

    public void Play()
    {
        if (IsPlaying) return;
        playback = new(this, time);
        time = 0;
        App.Audio.Add(playback);
    }

    /// <summary>Fades out and goes back to the beginning. The voice is free at once, even to play again.</summary>
    public void Stop(float fadeSeconds = 0)
    {
        playback?.Release(fadeSeconds);
        playback = null;
        time = 0;
    }

    /// <summary>Tells the playback how the voice wants to be heard.</summary>
    internal void Steer(Playback target)
    {
        target.Loop = Loop;
        target.Pitch = Pitch;
        target.Group = group;
        target.Volume = new Vector2(Volume);
        if (Position is not { } position) return;

        var way = position - App.Audio.Listener;
        var distance = way.Length();
        var nearness = Math.Clamp((FarDistance - distance) / (FarDistance - NearDistance), 0, 1);
        var side = way.X / (distance + NearDistance);
        target.Volume *= nearness * nearness * new Vector2(Math.Min(1, 1 - side), Math.Min(1, 1 + side));
    }

    static float Checked(float value) => float.IsFinite(value) ? value : throw new ArgumentException($"A voice can't take {value}.");
}
