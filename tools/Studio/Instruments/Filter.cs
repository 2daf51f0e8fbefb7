namespace Dunetrekka.Studio;

/// <summary>A filter of the second order.</summary>
public readonly record struct Filter(double B0, double B1, double B2, double A1, double A2)
{
    const double Flat = 0.7071;

    public static Filter HighPass(double hertz, int rate, double sharpness = Flat)
    {
        var (cos, alpha) = Turn(hertz, rate, sharpness);
        return Scaled((1 + cos) / 2, -1 - cos, (1 + cos) / 2, 1 + alpha, -2 * cos, 1 - alpha);
    }

    public static Filter LowPass(double hertz, int rate)
    {
        var (cos, alpha) = Turn(hertz, rate, Flat);
        return Scaled((1 - cos) / 2, 1 - cos, (1 - cos) / 2, 1 + alpha, -2 * cos, 1 - alpha);
    }

    public static Filter HighShelf(double hertz, int rate, double decibels)
    {
        var (cos, alpha) = Turn(hertz, rate, Flat);
        var gain = Math.Pow(10, decibels / 40);
        var up = gain + 1 + (gain - 1) * cos;
        var down = gain + 1 - (gain - 1) * cos;
        var slope = 2 * Math.Sqrt(gain) * alpha;
        return Scaled(gain * (up + slope), -2 * gain * (gain - 1 + (gain + 1) * cos), gain * (up - slope),
            down + slope, 2 * (gain - 1 - (gain + 1) * cos), down - slope);
    }

    /// <param name="isLoop">The filter comes to the beginning from the end, so that the seam stays closed.</param>
    public float[] Apply(float[] samples, bool isLoop = false)
    {
        const int RunUp = 20000;
        var result = new float[samples.Length];
        var (first, second) = (0.0, 0.0);
        for (var i = isLoop ? -Math.Min(RunUp, samples.Length) : 0; i < samples.Length; i++)
        {
            var input = samples[i < 0 ? i + samples.Length : i];
            var output = B0 * input + first;
            (first, second) = (B1 * input - A1 * output + second, B2 * input - A2 * output);
            // Numbers too small to matter are very slow to reckon with.
            if (Math.Abs(first) < 1e-20) (first, second) = (0, 0);
            if (i >= 0) result[i] = (float)output;
        }
        return result;
    }

    static (double Cos, double Alpha) Turn(double hertz, int rate, double sharpness) =>
        (Math.Cos(Math.Tau * hertz / rate), Math.Sin(Math.Tau * hertz / rate) / (2 * sharpness));

    static Filter Scaled(double b0, double b1, double b2, double a0, double a1, double a2) => new(b0 / a0, b1 / a0, b2 / a0, a1 / a0, a2 / a0);
}
