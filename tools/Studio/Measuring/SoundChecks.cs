namespace Dunetrekka.Studio;

/// <summary>What holds for music and effects alike.</summary>
public static class SoundChecks
{
    public static Figure Peak(Stereo sound) => new("peak dB", Loudness.Decibels(sound.Peak * sound.Peak), Most: -1);

    public static Figure Offset(Stereo sound) =>
        new("offset %", 100 * Math.Max(Math.Abs(sound.Left.Average()), Math.Abs(sound.Right.Average())), Most: 0.1);

    public static Figure LaptopLoss(Stereo sound, bool isLoop) =>
        new("laptop loss LU", Loudness.AtMost(sound) - Loudness.AtMost(OnLaptop(sound, isLoop)), Most: 5);

    /// <summary>What small speakers leave of it: next to nothing below 300 Hz.</summary>
    public static Stereo OnLaptop(Stereo sound, bool isLoop = false)
    {
        var filter = Filter.HighPass(300, sound.Rate);
        return sound.Through(filter, isLoop).Through(filter, isLoop);
    }

    public static Figure InBand(Stereo sound, double lowest, double highest)
    {
        const int Window = 2048;
        var spectrum = new Spectrum(Window, sound.Rate);
        var bins = spectrum.Between(sound.Mono(), 0, sound.Seconds);
        return new("in band %", 100 * bins[spectrum.BinOf(lowest)..spectrum.BinOf(highest)].Sum() / bins.Sum(), Least: 80);
    }

    /// <summary>For loops that fade into each other and are heard all the time: none may stand out, drone, whistle or hiss.</summary>
    public static Figure[] Layers(Stereo[] loops)
    {
        const int Window = 16384, LineWidth = 2;
        const double Hum = 300, Hiss = 2500;
        var spectrum = new Spectrum(Window, loops[0].Rate);
        var all = loops.Select(loop => spectrum.Between(loop.Mono(), 0, loop.Seconds)).ToArray();
        return
        [
            new("apart LU", Spread(loops.Select(Loudness.Of)), Most: 0.5),
            new("apart octaves", Spread(all.Select(Colour)), Most: 0.25),
            new("drone %", all.Max(StrongestPitch), Most: 33),
            new("whistle %", all.Max(bins => StrongestPitch(bins[spectrum.BinOf(Hum)..])), Most: 15),
            new("hiss %", all.Max(bins => 100 * bins[spectrum.BinOf(Hiss)..].Sum() / bins.Sum()), Most: 1),
        ];

        static double Spread(IEnumerable<double> values) => values.Max() - values.Min();

        // The middle of all that lies above the hum, in octaves.
        double Colour(double[] bins)
        {
            var heard = bins.Index().Skip(spectrum.BinOf(Hum)).ToArray();
            return heard.Sum(bin => bin.Item * Math.Log2(bin.Index)) / heard.Sum(bin => bin.Item);
        }

        // Its share of the whole.
        static double StrongestPitch(double[] bins) => 100 * Enumerable.Range(LineWidth, bins.Length - 2 * LineWidth)
            .Max(bin => bins[(bin - LineWidth)..(bin + LineWidth + 1)].Sum()) / bins.Sum();
    }

    /// <summary>The step from the end to the beginning, as a share of the largest within 2 ms of it.</summary>
    public static Figure Seam(Stereo loop)
    {
        return new("seam", Math.Max(Of(loop.Left), Of(loop.Right)), Most: 1);

        double Of(float[] samples)
        {
            var near = loop.Rate / 500;
            var step = Math.Abs(samples[0] - samples[^1]);
            return step == 0 ? 0 : step / Math.Max(LargestStep(samples[..near]), LargestStep(samples[^near..]));
        }

        static double LargestStep(float[] samples) => samples.Zip(samples.Skip(1), (one, next) => Math.Abs(next - one)).Max();
    }
}
