using System.Numerics;

namespace Dunetrekka.Engine;

/// <summary>
/// A sound to be played by voices. The length of a file is known at once, its samples follow from the background.
/// Those of a WAV file stay; an Ogg file is decoded only while it is played or kept, and only if anybody listens.
/// </summary>
public sealed class Sound
{
    readonly int channels = 1;
    Func<short[]>? read;
    short[]? data;
    bool isLoading;
    int keepers;

    internal Sound(string name)
    {
        Name = name;
        IsCompressed = App.Assets.Exists($"sounds/{name}.ogg");
        var path = App.Assets.PathOf($"sounds/{name}.{(IsCompressed ? "ogg" : "wav")}");
        try
        {
            var header = IsCompressed ? OggFile.ReadHeader(path) : WavFile.ReadHeader(path);
            channels = header.Channels;
            Rate = header.Rate;
            Samples = header.Samples;
            read = IsCompressed ? () => OggFile.ReadSamples(path, header) : () => WavFile.ReadSamples(path, header);
            if (!IsCompressed) Load();
        }
        catch (Exception error) when (error is IOException or InvalidDataException or UnauthorizedAccessException)
        {
            App.Log.Error($"Sound {name}: {error.Message}");
            data = new short[1];
        }
    }

    /// <summary>A sound made by code, with one channel.</summary>
    public Sound(string name, int rate, short[] samples)
    {
        Name = name;
        Rate = rate;
        Samples = samples.Length;
        data = samples;
    }

    public string Name { get; }

    /// <summary>In seconds.</summary>
    public double Length => (double)Samples / Rate;

    public bool IsLoaded => data is not null;

    internal bool IsCompressed { get; }

    /// <summary>What its samples take up now.</summary>
    internal long Bytes => (data?.LongLength ?? 0) * sizeof(short);

    /// <summary>Samples a second.</summary>
    internal int Rate { get; } = Audio.Rate;

    /// <summary>How many there are on each channel.</summary>
    internal int Samples { get; } = 1;

    /// <summary>Has the samples ready until <see cref="Release"/> is called as often.</summary>
    public void Keep()
    {
        keepers++;
        if (App.Audio.IsHeard) Load();
    }

    public void Release()
    {
        if (--keepers == 0 && IsCompressed && read is not null) data = null;
    }

    internal async void Load()
    {
        if (IsLoaded || isLoading) return;
        isLoading = true;
        try
        {
            var samples = await App.Work.Run(read!);
            if (keepers > 0 || !IsCompressed) data = samples;
        }
        catch (Exception error)
        {
            App.Log.Error($"Sound {Name}: {error.Message}");
            data = new short[Samples * channels];
            read = null;
        }
        isLoading = false;
    }

    /// <summary>Left and right at a place between the samples, on a smooth curve through the four around it.</summary>
    internal Vector2 Read(double place, bool loop)
    {
        var index = (int)place;
        var t = (float)(place - index);
        var (a, b, c, d) = index > 0 && index + 2 < Samples
            ? (Sample(index - 1), Sample(index), Sample(index + 1), Sample(index + 2))
            : (AtEdge(index - 1, loop), AtEdge(index, loop), AtEdge(index + 1, loop), AtEdge(index + 2, loop));
        return b + t / 2 * (c - a + t * (2 * a - 5 * b + 4 * c - d + t * (3 * (b - c) + d - a)));
    }

    Vector2 AtEdge(int index, bool loop)
    {
        if (loop) return Sample((index + Samples) % Samples);
        return index >= 0 && index < Samples ? Sample(index) : Vector2.Zero;
    }

    Vector2 Sample(int index)
    {
        const float Unit = 1 / 32768f;
        return channels == 1 ? new(data![index] * Unit) : new Vector2(data![index * 2], data[index * 2 + 1]) * Unit;
    }
}
