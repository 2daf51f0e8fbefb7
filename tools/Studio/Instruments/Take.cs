namespace Dunetrekka.Studio;

/// <summary>A piece of sound on one channel, to which things are added. Times are seconds and pitches are hertz.</summary>
public sealed class Take(double seconds, int seed, int rate = 48000)
{
    /// <summary>After so many times its decay, nothing is left of a sound.</summary>
    public const double Decays = 9;

    /// <summary>Higher partials would only come back mirrored.</summary>
    const double HighestPartial = 15000;

    readonly Random random = new(seed);

    public int Rate => rate;

    public float[] Samples { get; } = new float[(int)Math.Round(seconds * rate)];

    /// <summary>What rings past the end goes on at the beginning.</summary>
    public bool IsLoop { get; init; }

    /// <summary>A random value between −most and most.</summary>
    public double Chance(double most) => (random.NextDouble() * 2 - 1) * most;

    /// <summary>Something that rings: its partials fade, the high ones sooner.</summary>
    /// <param name="bend">How much higher the pitch ends than it begins, as a share.</param>
    /// <param name="wobble">How far the pitch swings like a spring, as a share.</param>
    public Take Strike(double at, double pitch, double decay, double loudness, Timbre timbre, double bend = 0, double wobble = 0)
    {
        const double Attack = 0.0008, Swings = 19;
        foreach (var (ratio, level) in timbre.Partials.Where(partial => pitch * partial.Ratio < HighestPartial))
        {
            var phase = 0.0;
            var fade = decay / Math.Sqrt(ratio);
            Add(at, fade * Decays, time =>
            {
                var begun = 1 - Math.Exp(-time / decay);
                var swing = wobble * Math.Sin(time * Swings * Math.Tau) * (1 - begun);
                phase += pitch * ratio * (1 + bend * (begun - (bend < 0 ? 1 : 0)) + swing) / rate;
                return Math.Sin(phase * Math.Tau) * level * loudness * Math.Min(1, time / Attack) * Math.Exp(-time / fade);
            });
        }
        return this;
    }

    /// <summary>Strikes one note after the other.</summary>
    public Take Run(double at, double every, double[] pitches, double decay, double loudness, Timbre timbre)
    {
        foreach (var (index, pitch) in pitches.Index()) Strike(at + index * every, pitch, decay, loudness, timbre);
        return this;
    }

    /// <summary>A puff of noise between two pitches.</summary>
    public Take Puff(double at, double decay, double loudness, double lowest, double highest)
    {
        double soft = 0, softer = 0, deep = 0;
        var (high, low) = (Share(highest), Share(lowest));
        return Add(at, decay * Decays, time =>
        {
            soft += high * (Chance(3) - soft);
            softer += high * (soft - softer);
            deep += low * (softer - deep);
            return (softer - deep) * loudness * Math.Min(1, time / decay * 4) * Math.Exp(-time / decay);
        });

        double Share(double hertz) => 1 - Math.Exp(-hertz * Math.Tau / rate);
    }

    /// <summary>Air that swells and passes, gliding from one pitch to another.</summary>
    public Take Whoosh(double at, double length, double loudness, double from, double to)
    {
        const double Width = 0.55;
        double low = 0, band = 0, smooth = 0;
        return Add(at, length, time =>
        {
            var share = time / length;
            var turn = 2 * Math.Sin(Math.PI * from * Math.Pow(to / from, share) / rate);
            low += turn * band;
            band += turn * (Chance(1) - low - Width * band);
            smooth += Math.Min(1, 2 * turn) * (band - smooth);
            return smooth / Math.Sqrt(turn) * loudness * Math.Pow(Math.Sin(share * Math.PI), 2);
        });
    }

    /// <summary>A string in a delay line, which a finger stops after its length.</summary>
    /// <param name="brightness">From 0 for a thumb to 1 for a pick.</param>
    public Take Pluck(double at, double pitch, double length, double decay, double loudness, double brightness)
    {
        const double Stopping = 0.035, PluckedAt = 0.21;
        // Averaging delays by half a sample, and an all-pass filter by what is left of the period.
        var period = rate / pitch - 0.5;
        var line = new double[(int)(period - 0.5)];
        var rest = period - line.Length;
        for (var harmonic = 1; harmonic * pitch < HighestPartial / 2; harmonic++)
        {
            var level = Math.Sin(harmonic * Math.PI * PluckedAt) / Math.Pow(harmonic, 2 - brightness) * (1 + Chance(0.2));
            for (var i = 0; i < line.Length; i++) line[i] += level * Math.Sin(harmonic * Math.Tau * i / line.Length);
        }

        var pass = (1 - rest) / (1 + rest);
        var keep = Math.Exp(-1 / (pitch * decay));
        var place = 0;
        double last = 0, passIn = 0, passOut = 0;
        return Add(at, Math.Min(length + Stopping * Decays, decay * Decays), time =>
        {
            var now = line[place];
            var mean = (now + last) / 2 * keep;
            last = now;
            passOut = pass * (mean - passOut) + passIn;
            passIn = mean;
            line[place] = passOut;
            place = (place + 1) % line.Length;
            return now * loudness * Math.Min(1, time / 0.001) * Math.Exp(-Math.Max(0, time - length) / Stopping);
        });
    }

    /// <summary>A held tone whose vibrato sets in late.</summary>
    /// <param name="scoop">How far below its pitch it begins, as a share.</param>
    public Take Blow(double at, double pitch, double length, double loudness, Timbre timbre, double attack, double vibrato, double scoop = 0)
    {
        const double Swings = 5.4, VibratoFrom = 0.18, VibratoGrows = 0.3, ScoopTime = 0.02;
        var phase = 0.0;
        var release = Math.Max(0.025, attack / 2);
        var partials = timbre.Partials.Where(partial => pitch * partial.Ratio < HighestPartial).ToArray();
        return Add(at, length + release * Decays, time =>
        {
            var swing = Math.Sin(time * Swings * Math.Tau) * vibrato * Math.Clamp((time - VibratoFrom) / VibratoGrows, 0, 1);
            phase += pitch * (1 + swing - scoop * Math.Exp(-time / ScoopTime)) / rate;
            var sum = 0.0;
            foreach (var (ratio, level) in partials) sum += Math.Sin(phase * ratio * Math.Tau) * level;
            var breath = Math.Sin(Math.Min(1, time / attack) * Math.PI / 2) * (0.7 + 0.3 * Math.Exp(-time / 0.5)) * (1 + swing * 10);
            return sum * loudness * breath * Math.Exp(-Math.Max(0, time - length) / release);
        });
    }

    /// <summary>Adds a wave, which is asked for every sample in turn.</summary>
    public Take Add(double at, double length, Func<double, double> wave)
    {
        for (int i = 0, place = (int)(at * rate); i < length * rate; i++, place++)
        {
            var value = (float)wave((double)i / rate);
            if (IsLoop) Samples[(place + Samples.Length) % Samples.Length] += value;
            else if (place < Samples.Length) Samples[place] += value;
        }
        return this;
    }

    public Take Through(Filter filter)
    {
        filter.Apply(Samples, IsLoop).CopyTo(Samples, 0);
        return this;
    }

    /// <summary>Presses the peaks together, which leaves a blow more weight below the same peak.</summary>
    /// <param name="force">How much louder all that is soft becomes beside the peaks.</param>
    public Take Press(double force)
    {
        var peak = Samples.Max(Math.Abs);
        for (var i = 0; i < Samples.Length; i++) Samples[i] = (float)Math.Tanh(force * Samples[i] / peak);
        return this;
    }

    /// <summary>Lets all that still rings die away from a moment on.</summary>
    public Take Damp(double from, double decay)
    {
        for (var i = (int)(from * rate); i < Samples.Length; i++) Samples[i] *= (float)Math.Exp((from - (double)i / rate) / decay);
        return this;
    }
}
