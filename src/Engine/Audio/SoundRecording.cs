using System.Numerics;
using System.Runtime.InteropServices;

namespace Dunetrekka.Engine;

/// <summary>What was heard since the recording began.</summary>
public sealed class SoundRecording
{
    readonly List<Vector2> samples = [];

    /// <summary>Left and right, from −1 to 1, 48,000 a second.</summary>
    public IReadOnlyList<Vector2> Samples => samples;

    /// <summary>Writes a WAV file.</summary>
    public void Save(string path)
    {
        var levels = new short[samples.Count * 2];
        WavFile.Convert(CollectionsMarshal.AsSpan(samples), levels);
        WavFile.Write(path, Audio.Rate, channels: 2, levels);
    }

    internal void Add(ReadOnlySpan<Vector2> heard) => samples.AddRange(heard);

    /// <summary>The newest samples, for more to be mixed into them.</summary>
    internal Span<Vector2> Last(int count) => CollectionsMarshal.AsSpan(samples)[^count..];
}
