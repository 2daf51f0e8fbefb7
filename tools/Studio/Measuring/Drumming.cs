namespace Dunetrekka.Studio;

/// <summary>Tells drums from tones by the spectrum: a drum is short and wide, a tone long and narrow.</summary>
public static class Drumming
{
    const int Size = 2048, Step = 512, Reach = 15, FramesAtOnce = 4;

    /// <summary>The energy of the drums beside that of the tones, above a pitch and in dB.</summary>
    public static double BesideTones(float[] loop, int rate, double lowest)
    {
        var spectrum = new Spectrum(Size, rate);
        var frames = Enumerable.Range(0, loop.Length / Step).Select(frame => spectrum.At(loop, (double)frame * Step / rate)).ToArray();
        var around = new float[2 * Reach + 1];
        double drums = 0, tones = 0;
        for (var frame = 0; frame < frames.Length; frame += FramesAtOnce)
        {
            for (var bin = Math.Max(Reach, spectrum.BinOf(lowest)); bin < Size / 2 - Reach; bin++)
            {
                for (var i = 0; i < around.Length; i++) around[i] = frames[(frame + i - Reach + frames.Length) % frames.Length][bin];
                var lasting = Middle(around);
                Array.Copy(frames[frame], bin - Reach, around, 0, around.Length);
                if (Middle(around) > lasting) drums += frames[frame][bin];
                else tones += frames[frame][bin];
            }
        }
        return Loudness.Decibels(drums / tones);
    }

    static float Middle(float[] values)
    {
        Array.Sort(values);
        return values[values.Length / 2];
    }
}
