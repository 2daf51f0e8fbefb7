namespace Dunetrekka.Engine;

/// <summary>What a sound file tells before its samples are read.</summary>
public readonly record struct SoundHeader
{
    /// <summary>A quarter of an hour; only a damaged file claims more.</summary>
    const long MostSamples = 15 * 60 * Audio.Rate;

    public SoundHeader(int channels, int rate, long samples)
    {
        if (channels is not (1 or 2) || rate <= 0 || samples is <= 0 or > MostSamples)
            throw new InvalidDataException("There is no sound on one or two channels in it.");
        Channels = channels;
        Rate = rate;
        Samples = (int)samples;
    }

    public int Channels { get; }

    public int Rate { get; }

    /// <summary>How many there are on each channel.</summary>
    public int Samples { get; }

    /// <summary>The byte at which the samples of a WAV file begin.</summary>
    internal long Start { get; init; }
}
