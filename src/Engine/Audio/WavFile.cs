using System.Numerics;
using System.Runtime.InteropServices;
using System.Text;

namespace Dunetrekka.Engine;

/// <summary>Sound files with 16 bits a sample and one or two channels; tools/MakeSounds.cs writes them too.</summary>
public static class WavFile
{
    public static SoundHeader ReadHeader(string path)
    {
        using var reader = new BinaryReader(File.OpenRead(path), Encoding.ASCII);
        var file = reader.BaseStream;
        file.Position = 12;
        var channels = 0;
        var rate = 0;
        while (true)
        {
            var name = new string(reader.ReadChars(4));
            var size = reader.ReadUInt32();
            var start = file.Position;
            if (name == "data") return new(channels, rate, Math.Min(size, file.Length - start) / (2 * Math.Max(channels, 1))) { Start = start };
            if (name == "fmt ")
            {
                reader.ReadUInt16();
                channels = reader.ReadUInt16();
                rate = reader.ReadInt32();
                file.Position += 6;
                if (reader.ReadUInt16() != 16) throw new InvalidDataException("Only sounds with 16 bits a sample can be played.");
            }
            file.Position = start + size + size % 2;
        }
    }

    public static short[] ReadSamples(string path, SoundHeader header)
    {
        using var file = File.OpenRead(path);
        file.Position = header.Start;
        var samples = new short[header.Samples * header.Channels];
        file.ReadExactly(MemoryMarshal.AsBytes(samples.AsSpan()));
        return samples;
    }

    /// <summary>Left and right, from −1 to 1, as the levels of a file.</summary>
    public static void Convert(ReadOnlySpan<Vector2> sound, Span<short> levels)
    {
        var samples = MemoryMarshal.Cast<Vector2, float>(sound);
        for (var i = 0; i < samples.Length; i++) levels[i] = (short)(samples[i] * short.MaxValue);
    }

    public static void Write(string path, int rate, int channels, ReadOnlySpan<short> samples)
    {
        using var writer = new BinaryWriter(File.Create(path), Encoding.ASCII);
        var size = samples.Length * 2;
        writer.Write("RIFF"u8);
        writer.Write(36 + size);
        writer.Write("WAVEfmt "u8);
        writer.Write(16);
        writer.Write((short)1);
        writer.Write((short)channels);
        writer.Write(rate);
        writer.Write(rate * channels * 2);
        writer.Write((short)(channels * 2));
        writer.Write((short)16);
        writer.Write("data"u8);
        writer.Write(size);
        writer.Write(MemoryMarshal.AsBytes(samples));
    }
}
