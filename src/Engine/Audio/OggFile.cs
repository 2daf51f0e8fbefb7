using NVorbis;
using static System.Buffers.Binary.BinaryPrimitives;

namespace Dunetrekka.Engine;

/// <summary>Ogg Vorbis files with one or two channels.</summary>
public static class OggFile
{
    /// <summary>Looks at the first page and the last only, which is quick enough for a frame.</summary>
    public static SoundHeader ReadHeader(string path)
    {
        const int LongestPage = 65307, CodecAt = 29, ChannelsAt = 39, RateAt = 40, SamplesAt = 6;
        using var file = File.OpenRead(path);
        Span<byte> head = stackalloc byte[RateAt + sizeof(int)];
        file.ReadExactly(head);
        var tail = new byte[Math.Min(LongestPage, file.Length)];
        file.Position = file.Length - tail.Length;
        file.ReadExactly(tail);

        var lastPage = tail.AsSpan(..^(SamplesAt + sizeof(long))).LastIndexOf("OggS"u8);
        if (lastPage < 0 || !head[CodecAt..].StartsWith("vorbis"u8)) throw new InvalidDataException("It is no Ogg Vorbis file.");
        return new(head[ChannelsAt], ReadInt32LittleEndian(head[RateAt..]), ReadInt64LittleEndian(tail.AsSpan(lastPage + SamplesAt)));
    }

    /// <summary>Takes about a second for two minutes of sound.</summary>
    public static short[] ReadSamples(string path, SoundHeader header)
    {
        using var reader = new VorbisReader(path);
        var samples = new short[header.Samples * header.Channels];
        var block = new float[8192];
        for (var done = 0; done < samples.Length;)
        {
            var count = reader.ReadSamples(block, 0, Math.Min(block.Length, samples.Length - done));
            if (count == 0) throw new InvalidDataException("It ends too early.");
            for (var i = 0; i < count; i++) samples[done++] = (short)(block[i] * short.MaxValue);
        }
        return samples;
    }
}
