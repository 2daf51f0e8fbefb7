using System.Numerics;

namespace Dunetrekka.Engine;

/// <summary>The mixer. It runs on real time: a paused game can still be heard.</summary>
public sealed class Audio
{
    internal const int Rate = 48000;

    const float LongFrameSeconds = 0.5f;

    readonly Dictionary<string, Sound> sounds = [];
    readonly Dictionary<string, SoundGroup> groups = [];
    readonly List<Playback> playing = [];
    readonly Vector2[] mix = new Vector2[Rate / 10 + 1];
    SoundCard? card;
    SoundRecording? recording;
    double owed;

    internal Audio(bool withSoundCard)
    {
        if (withSoundCard) _ = OpenSoundCard();
    }

    /// <summary>Volume of everything, from 0 to 1.</summary>
    public float Volume { get; set => field = Math.Clamp(value, 0, 1); } = 1;

    /// <summary>Where in the world the player listens from.</summary>
    public Vector2 Listener { get; set; }

    /// <summary>By a sound card or a recording. Otherwise sounds only keep their time.</summary>
    internal bool IsHeard { get; private set; }

    internal IEnumerable<Sound> Sounds => sounds.Values;

    /// <summary>A sound of content/sounds, for example "lootbox". It loads in the background; asking early has it ready in time.</summary>
    public Sound Sound(string name)
    {
        if (!sounds.TryGetValue(name, out var sound)) sounds[name] = sound = new(name);
        return sound;
    }

    /// <summary>The voices that are turned up and down together under this name.</summary>
    public SoundGroup Group(string name)
    {
        if (!groups.TryGetValue(name, out var group)) groups[name] = group = new();
        return group;
    }

    /// <summary>Plays a sound once, everywhere alike or at a point of the world.</summary>
    public Voice Play(string name, string group = "", float volume = 1, Vector2? at = null)
    {
        var voice = new Voice(Sound(name), group) { Volume = volume, Position = at };
        voice.Play();
        return voice;
    }

    /// <summary>Turns every group to its level in the snapshot.</summary>
    public void Blend(SoundSnapshot snapshot, float seconds)
    {
        foreach (var (_, group) in groups) group.Blend(1, seconds);
        foreach (var (name, level) in snapshot.Levels) Group(name).Blend(level, seconds);
    }

    internal void Add(Playback playback) => playing.Add(playback);

    internal SoundRecording Record(string? group)
    {
        IsHeard = true;
        return group is null ? recording = new() : Group(group).Recording = new();
    }

    internal void Advance()
    {
        foreach (var playback in playing) playback.Voice?.Steer(playback);
        if (card is null)
        {
            owed += App.Time.RealDelta * Rate;
            Mix((int)owed);
            owed -= (int)owed;
            return;
        }
        Feed(card.BlocksWanted(App.Time.RealDelta));
    }

    /// <summary>Lets the music last through a frame that is known to be long. New sounds come late until the lead is used up.</summary>
    internal void MixAhead() => Feed(card?.BlocksMissing(LongFrameSeconds) ?? 0);

    internal void Close() => card?.Dispose();

    void Feed(int blocks)
    {
        for (; blocks > 0; blocks--) card!.Play(Mix(SoundCard.BlockLength));
    }

    ReadOnlySpan<Vector2> Mix(int length)
    {
        var output = mix.AsSpan(0, length);
        output.Clear();
        foreach (var (_, group) in groups)
        {
            group.Advance(length);
            group.Recording?.Add(output);
        }
        foreach (var playback in playing)
        {
            playback.Mix(output, Volume, IsHeard);
            if (playback.HasEnded) playback.Close();
        }
        playing.RemoveAll(static playback => playback.HasEnded);
        foreach (ref var sample in output) sample = new(Soften(sample.X), Soften(sample.Y));
        recording?.Add(output);
        return output;
    }

    // Bends the peaks of many loud sounds instead of cutting them off.
    static float Soften(float sample)
    {
        const float Knee = 0.8f;
        var over = Math.Abs(sample) - Knee;
        return over <= 0 ? sample : Math.Sign(sample) * (Knee + (1 - Knee) * MathF.Tanh(over / (1 - Knee)));
    }

    async Task OpenSoundCard()
    {
        try { (card, IsHeard) = (await App.Work.Run(() => new SoundCard()), true); }
        catch (Exception error) { App.Log.Info($"The game plays on in silence. {error.Message}"); }
    }
}
