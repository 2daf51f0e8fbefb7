using NWaves.Transforms;
using NWaves.Windows;

namespace Dunetrekka.Studio;

/// <summary>Looks at the pitches of a sound through a window of so many samples.</summary>
public sealed class Spectrum(int size, int rate)
{
    readonly RealFft transform = new(size);
    readonly float[] window = Window.OfType(WindowType.Hann, size);

    public double HertzOf(double bin) => bin * rate / size;

    public int BinOf(double hertz) => (int)Math.Round(hertz * size / rate);

    /// <summary>The power in each bin around a moment of a loop; a full sine has 1.</summary>
    public float[] At(float[] samples, double seconds)
    {
        var cut = new float[size];
        var power = new float[size / 2 + 1];
        var first = (int)(seconds * rate) - size / 2 + samples.Length * (size / samples.Length + 1);
        for (var i = 0; i < size; i++) cut[i] = samples[(first + i) % samples.Length] * window[i] * 4 / size;
        transform.PowerSpectrum(cut, power, normalize: false);
        return power;
    }

    /// <summary>The sum over a stretch of time.</summary>
    public double[] Between(float[] samples, double from, double to)
    {
        var sum = new double[size / 2 + 1];
        var looks = (int)Math.Ceiling((to - from) * rate / (size / 2));
        for (var look = 0; look < looks; look++)
            foreach (var (bin, power) in At(samples, double.Lerp(from, to, (look + 0.5) / looks)).Index()) sum[bin] += power;
        return sum;
    }

    /// <summary>Power between two times by notes, for those that tunes and basses use.</summary>
    public double[] NotesBetween(float[] samples, double from, double to)
    {
        const int Lowest = 33, Highest = 100;
        var bins = Between(samples, from, to);
        var notes = new double[Highest + 1];
        for (var bin = 1; bin < bins.Length; bin++)
            if ((int)Math.Round(69 + 12 * Math.Log2(HertzOf(bin) / 440)) is >= Lowest and <= Highest and var note) notes[note] += bins[bin];
        return notes;
    }
}
