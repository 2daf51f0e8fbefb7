using System.Numerics;

namespace Dunetrekka.Engine;

/// <summary>
/// The mixer. It runs on real time: a paused game can still be heard. A thread of its own feeds the sound card, so that a long frame
/// leaves no gap; what a frame asks of the voices is handed to it at the frame's end, all at once.
/// </summary>
public sealed class Audio
{
    internal const int Rate = 48000;

    /// <summary>Blocks that wait at the card: enough for a thread that wakes late, few enough to match the picture.</summary>
    const int Lead = 6, LongLead = 50;

    const int NapMilliseconds = 5;

    /// <summary>Held by whoever mixes, or changes the groups or what is playing.</summary>
    readonly Lock gate = new();

    readonly Dictionary<string, Sound> sounds = [];
    readonly Dictionary<string, SoundGroup> groups = [];
    readonly List<Playback> started = [], playing = [];
    readonly Vector2[] mix = new Vector2[Rate / 10 + 1];
    ISoundCard? card;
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

    /// <summary>Holds all sounds where they are, while the game is out of sight.</summary>
    internal bool IsHalted { get; set; }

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
        if (groups.TryGetValue(name, out var group)) return group;
        lock (gate) return groups[name] = new();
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
        lock (gate)
        {
            foreach (var (_, group) in groups) group.Blend(1, seconds);
            foreach (var (name, level) in snapshot.Levels) Group(name).Blend(level, seconds);
        }
    }

    internal void Add(Playback playback) => started.Add(playback);

    internal SoundRecording Record(string? group)
    {
        IsHeard = true;
        return group is null ? recording = new() : Group(group).Recording = new();
    }

    internal void Connect(ISoundCard newCard)
    {
        card = newCard;
        IsHeard = true;
        new Thread(KeepFeeding) { Name = "Mixer", IsBackground = true, Priority = ThreadPriority.Highest }.Start();
    }

    internal void Advance()
    {
        lock (gate)
        {
            HandOver();
            if (card is null)
            {
                owed += App.Time.RealDelta * Rate;
                Mix((int)owed);
                owed -= (int)owed;
            }
            for (var i = playing.Count - 1; i >= 0; i--)
            {
                if (!playing[i].HasEnded) continue;
                playing[i].Close();
                playing.RemoveAt(i);
            }
        }
    }

    /// <summary>Lets the music last while all threads stand still. New sounds come late until the lead is used up.</summary>
    internal void MixAhead()
    {
        lock (gate)
        {
            HandOver();
            Feed(LongLead);
        }
    }

    internal void Close()
    {
        lock (gate)
        {
            card?.Dispose();
            card = null;
        }
    }

    void HandOver()
    {
        playing.AddRange(started);
        started.Clear();
        foreach (var playback in playing) playback.FollowVoice(IsHeard);
    }

    void KeepFeeding()
    {
        while (true)
        {
            lock (gate)
            {
                if (card is null) return;
                if (!IsHalted) Feed(Lead);
            }
            Thread.Sleep(NapMilliseconds);
        }
    }

    /// <summary>An exception would end the whole game from the mixer's thread.</summary>
    void Feed(int lead)
    {
        try
        {
            for (var missing = lead - card?.CountWaiting(); missing > 0; missing--) card!.Play(Mix(ISoundCard.BlockLength));
        }
        catch (Exception error)
        {
            Close();
            IsHeard = false;
            App.Work.Post(() => TellOfSilence(error));
        }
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
        foreach (var playback in playing) playback.Mix(output, Volume, IsHeard);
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
        try { Connect(await App.Work.Run(() => new SoundCard())); }
        catch (Exception error) { TellOfSilence(error); }
    }

    static void TellOfSilence(Exception error) => App.Log.Info($"The game plays on in silence. {error.Message}");
}
