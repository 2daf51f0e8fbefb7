namespace Dunetrekka.Studio;

/// <summary>What holds for music and effects alike.</summary>
public static class SoundChecks
{
    public static Figure Peak(Stereo sound) => new("peak dB", Loudness.Decibels(sound.Peak * sound.Peak), Most: -1);

    public static Figure Offset(Stereo sound) =>
        new("offset %", 100 * Math.Max(Math.Abs(sound.Left.Average()), Math.Abs(sound.Right.Average())), Most: 0.1);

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
