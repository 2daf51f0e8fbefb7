namespace Dunetrekka.Studio;

/// <summary>How loud sound seems, in LUFS by ITU-R BS.1770.</summary>
public static class Loudness
{
    const double Silence = -70, Pauses = -10;
    const int StepsInBlock = 4, StepsInSecond = 10;

    /// <summary>Loudness of a whole sound, without its pauses.</summary>
    public static double Of(Stereo sound)
    {
        var blocks = Blocks(sound).Where(power => OfPower(power) > Silence).DefaultIfEmpty().ToArray();
        var gate = OfPower(blocks.Average()) + Pauses;
        return OfPower(blocks.Where(power => OfPower(power) >= gate).Average());
    }

    /// <summary>Loudness of a sound's loudest 0.4 seconds.</summary>
    public static double AtMost(Stereo sound) => OfPower(Blocks(sound).Max());

    public static double GainTo(double loudness, Stereo sound) => Math.Pow(10, (loudness - Of(sound)) / 20);

    public static double Decibels(double powerRatio) => 10 * Math.Log10(powerRatio);

    public static double Energy(ReadOnlySpan<float> samples)
    {
        var sum = 0.0;
        foreach (var sample in samples) sum += sample * sample;
        return sum;
    }

    static double OfPower(double power) => Decibels(power) - 0.691;

    static IEnumerable<double> Blocks(Stereo sound)
    {
        var weighted = sound.Through(Filter.HighShelf(1500, sound.Rate, 4)).Through(Filter.HighPass(38, sound.Rate, 0.5));
        var step = sound.Rate / StepsInSecond;
        var steps = weighted.Left.Chunk(step).Zip(weighted.Right.Chunk(step), (left, right) => Energy(left) + Energy(right)).ToArray();
        return Enumerable.Range(0, Math.Max(1, steps.Length - StepsInBlock + 1))
            .Select(first => steps.Skip(first).Take(StepsInBlock).Sum() / (step * StepsInBlock));
    }
}
