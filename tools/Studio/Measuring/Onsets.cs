namespace Dunetrekka.Studio;

/// <summary>Finds where notes begin in a loop, by how much is suddenly added to its spectrum.</summary>
public sealed class Onsets
{
    const double Step = 0.005;

    readonly double[] rises;

    public Onsets(float[] samples, int rate)
    {
        const double Compression = 1000, Highest = 6000;
        const int Size = 1024, LookBack = 3;
        var spectrum = new Spectrum(Size, rate);
        var frames = Enumerable.Range(0, (int)Math.Round((double)samples.Length / rate / Step))
            .Select(frame => spectrum.At(samples, frame * Step))
            .Select(bins => bins[..spectrum.BinOf(Highest)].Select(power => Math.Log(1 + Compression * Math.Sqrt(power))).ToArray())
            .ToArray();
        rises = [.. frames.Select((frame, index) =>
            frame.Zip(frames[(index - LookBack + frames.Length) % frames.Length], (now, before) => Math.Max(0, now - before)).Sum())];
        var mean = rises.Average();
        for (var i = 0; i < rises.Length; i++) rises[i] = rises[i] / mean - 1;
    }

    /// <summary>Seconds to the nearest rise that is twice as steep as the average and steeper than those beside it.</summary>
    public double DistanceFrom(double seconds)
    {
        const int Reach = 200, Beside = 4;
        return Enumerable.Range((int)(seconds / Step) - Reach, 2 * Reach)
            .Where(frame => Rise(frame) > 1 && Enumerable.Range(frame - Beside, 2 * Beside + 1).All(other => Rise(other) <= Rise(frame)))
            .Select(frame => Math.Abs(frame * Step - seconds)).DefaultIfEmpty(Reach * Step).Min();
    }

    /// <summary>The beats a minute after one, two and four of which the onsets are most like themselves.</summary>
    public double Tempo()
    {
        const double Slowest = 55, Fastest = 210, Fineness = 0.25;
        var likeness = Enumerable.Range(0, (int)(4 * 60 / Slowest / Step) + 2).Select(Likeness).ToArray();
        return Enumerable.Range(0, (int)((Fastest - Slowest) / Fineness)).Select(index => Slowest + index * Fineness)
            .MaxBy(tempo => After(60 / tempo) + After(2 * 60 / tempo) + After(4 * 60 / tempo));

        double After(double seconds) => double.Lerp(likeness[(int)(seconds / Step)], likeness[(int)(seconds / Step) + 1], seconds / Step % 1);
    }

    double Likeness(int frames)
    {
        var sum = 0.0;
        for (var i = 0; i < rises.Length; i++) sum += rises[i] * Rise(i + frames);
        return sum;
    }

    double Rise(int frame) => rises[(frame + rises.Length) % rises.Length];
}
