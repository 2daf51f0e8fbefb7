namespace Dunetrekka.Studio;

/// <summary>Sound on two channels, from −1 to 1.</summary>
public sealed record Stereo(float[] Left, float[] Right, int Rate)
{
    public Stereo(int length, int rate) : this(new float[length], new float[length], rate) { }

    public int Length => Left.Length;

    public double Seconds => (double)Length / Rate;

    public double Peak => Math.Max(Left.Max(Math.Abs), Right.Max(Math.Abs));

    /// <summary>A WAV or Ogg file, as the game hears it.</summary>
    public static Stereo Read(string path)
    {
        var isOgg = path.EndsWith(".ogg");
        var header = isOgg ? OggFile.ReadHeader(path) : WavFile.ReadHeader(path);
        var levels = isOgg ? OggFile.ReadSamples(path, header) : WavFile.ReadSamples(path, header);
        var sound = new Stereo(header.Samples, header.Rate);
        for (var i = 0; i < sound.Length; i++)
            (sound.Left[i], sound.Right[i]) = (levels[i * header.Channels] / 32768f, levels[(i + 1) * header.Channels - 1] / 32768f);
        return sound;
    }

    public static short Level(double sample) => (short)Math.Round(Math.Clamp(sample, -1, 1) * short.MaxValue);

    public void Write(string path) =>
        WavFile.Write(path, Rate, channels: 2, [.. Enumerable.Range(0, 2 * Length).Select(i => Level((i % 2 == 0 ? Left : Right)[i / 2]))]);

    public float[] Mono() => [.. Left.Zip(Right, (left, right) => (left + right) / 2)];

    public Stereo Between(double from, double to)
    {
        var range = (int)(from * Rate)..Math.Min((int)(to * Rate), Length);
        return new(Left[range], Right[range], Rate);
    }

    public Stereo Through(Filter filter, bool isLoop = false) => new(filter.Apply(Left, isLoop), filter.Apply(Right, isLoop), Rate);

    public Stereo Add(Stereo other, double gain)
    {
        for (var i = 0; i < Length; i++) (Left[i], Right[i]) = (Left[i] + other.Left[i] * (float)gain, Right[i] + other.Right[i] * (float)gain);
        return this;
    }

    /// <summary>What rings past the end is added to the beginning.</summary>
    /// <param name="pan">From −1 at the left to 1 at the right.</param>
    public void Place(float[] sound, double at, double gain, double pan)
    {
        var (right, left) = Math.SinCos((Math.Clamp(pan, -1, 1) + 1) * Math.PI / 4);
        for (int i = 0, place = (int)(at * Rate) + Length; i < sound.Length; i++, place++)
        {
            Left[place % Length] += (float)(sound[i] * gain * left);
            Right[place % Length] += (float)(sound[i] * gain * right);
        }
    }
}
