using static Dunetrekka.Studio.Timbre;

namespace Dunetrekka.Studio;

/// <summary>The instruments that scores can name.</summary>
public static class Band
{
    static readonly Timbre flute = new((1, 1), (2, 0.07), (3, 0.025));
    static readonly Timbre reed = new((1, 1), (2, 0.06), (3, 0.3), (4, 0.03), (5, 0.08));
    static readonly Timbre pipes = new((1, 1), (2, 0.45), (3, 0.16), (4, 0.14), (6, 0.03));
    static readonly Timbre felt = new((1, 1), (2, 0.18), (3, 0.05));

    /// <summary>Plays a note of so many seconds at the beginning of a take.</summary>
    public delegate Take Instrument(Take take, double pitch, double length);

    public static IReadOnlyDictionary<string, Instrument> Tuned { get; } = new Dictionary<string, Instrument>
    {
        ["marimba"] = (take, pitch, _) => take.Strike(0, pitch, 0.26 * Slowness(pitch), 1, Pure)
            .Strike(0, pitch * 4, 0.045 * Slowness(pitch), 0.3, Pure).Strike(0, pitch * 9.2, 0.008, 0.06, Pure).Puff(0, 0.003, 0.2, 300, 1800),
        ["xylophone"] = (take, pitch, _) => take.Strike(0, pitch, 0.15 * Slowness(pitch), 1, Pure)
            .Strike(0, pitch * 3, 0.05 * Slowness(pitch), 0.4, Pure).Strike(0, pitch * 6.2, 0.012, 0.15, Pure).Puff(0, 0.002, 0.3, 900, 4000),
        ["music box"] = (take, pitch, length) => take
            .Strike(0, pitch, 0.55 * Slowness(pitch), 1, new((1, 1), (1.0012, 0.15), (2, 0.13), (3, 0.04)))
            .Strike(0, pitch * 6.27, 0.025, 0.14, Pure).Puff(0, 0.0015, 0.12, 1500, 5000).Damp(length, 0.6),
        ["bells"] = (take, pitch, length) => take.Strike(0, pitch, 0.6 * Slowness(pitch), 1, new((1, 1), (2, 0.25), (4, 0.07)))
            .Strike(0, pitch * 2.76, 0.07, 0.22, Pure).Strike(0, pitch * 5.4, 0.03, 0.08, Pure).Damp(length, 0.3),
        ["drops"] = (take, pitch, _) => take.Add(0, 0.6, time =>
            Math.Sin(Math.Tau * pitch * (time + 0.004 * (Math.Exp(-time / 0.01) - 1))) * Math.Min(1, time / 0.002) * Math.Exp(-time / 0.065)),
        ["ukulele"] = (take, pitch, length) => take.Pluck(0, pitch, length, decay: 0.4, 1, brightness: 0.55),
        ["harp"] = (take, pitch, length) => take.Pluck(0, pitch, length + 0.35, decay: 0.5, 1, brightness: 0.2),
        ["banjo"] = (take, pitch, length) => take.Pluck(0, pitch, length + 0.08, decay: 0.35, 1, brightness: 0.85)
            .Puff(0, 0.004, 0.15, 400, 2500),
        ["twang"] = (take, pitch, length) => take.Pluck(0, pitch, length + 0.03, decay: 0.8, 1, brightness: 1.05),
        ["bass"] = (take, pitch, length) =>
            take.Strike(0, pitch, 0.55, 1, new((1, 1), (2, 0.4), (3, 0.16), (4, 0.06))).Strike(0, pitch * 6, 0.015, 0.06, Plain)
                .Damp(length, 0.03),
        ["bubbling bass"] = BubblingBass,
        ["whistle"] = (take, pitch, length) =>
            take.Blow(0, pitch, length * 0.9, 1, flute, attack: 0.03, vibrato: 0.008, scoop: 0.035)
                .Whoosh(0, 0.09, 0.05, pitch * 1.5, pitch * 2),
        ["reed"] = (take, pitch, length) => take.Blow(0, pitch, length * 0.92, 1, reed, attack: 0.04, vibrato: 0.004, scoop: 0.01),
        ["organ"] = (take, pitch, length) =>
            take.Blow(0, pitch, length * 0.85, 1, pipes, attack: 0.015, vibrato: 0.005).Puff(0, 0.008, 0.1, pitch, pitch * 4),
        ["soft organ"] = (take, pitch, length) => take.Blow(0, pitch, length * 0.95, 1, felt, attack: 0.16, vibrato: 0.002),
    };

    /// <summary>The drums, which don't care for pitch and length.</summary>
    public static IReadOnlyDictionary<string, Instrument> Drums { get; } = new Dictionary<string, Instrument>
    {
        ["kick"] = (take, _, _) => take.Strike(0, 64, 0.055, 1, Plain, bend: -0.55).Puff(0, 0.004, 0.25, 200, 1500),
        ["low drum"] = (take, _, _) => take.Strike(0, 104, 0.07, 1, Skin, bend: -0.25).Puff(0, 0.006, 0.4, 200, 1400),
        ["high drum"] = (take, _, _) => take.Strike(0, 410, 0.028, 1, Skin, bend: -0.12).Puff(0, 0.005, 0.6, 700, 3500),
        ["low block"] = (take, _, _) => take.Strike(0, 640, 0.014, 1, Wood).Puff(0, 0.002, 0.4, 800, 3500),
        ["high block"] = (take, _, _) => take.Strike(0, 910, 0.012, 1, Wood).Puff(0, 0.002, 0.4, 1000, 4000),
        ["shaker"] = (take, _, _) => take.Whoosh(0, 0.035, 0.6, 4200, 5200).Puff(0.008, 0.014, 0.6, 3500, 7000),
        ["brush"] = (take, _, _) => take.Puff(0, 0.004, 0.7, 500, 3000).Puff(0, 0.035, 0.8, 1200, 4200),
        ["sweep"] = (take, _, _) => take.Whoosh(0, 0.3, 1, 1800, 3400),
        ["sleigh bells"] = (take, _, _) => SleighBells(take, 0, 1),
    };

    public static Instrument Find(string name) =>
        Tuned.GetValueOrDefault(name) ?? Drums.GetValueOrDefault(name) ?? throw new FormatException($"There is no instrument \"{name}\".");

    /// <summary>A strap of small bells, which don't all ring at the same moment.</summary>
    public static Take SleighBells(Take take, double at, double loudness)
    {
        double[] bells = [2480, 2790, 3130, 3370, 3710, 4090, 4520];
        foreach (var bell in bells.Concat(bells))
        {
            var late = Math.Pow(take.Chance(0.2), 2);
            var pitch = bell * (1 + take.Chance(0.012));
            take.Strike(at + late, pitch, 0.04, loudness * (0.2 + take.Chance(0.1)), new((1, 1), (1.52, 0.4)));
        }
        return take.Puff(at, 0.012, loudness * 0.4, 3000, 7000);
    }

    /// <summary>Low notes ring longer.</summary>
    static double Slowness(double pitch) => Math.Sqrt(523 / pitch);

    /// <summary>A mouth opens and closes over the harmonics.</summary>
    static Take BubblingBass(Take take, double pitch, double length) => take.Add(0, length + 0.2, time =>
    {
        var mouth = 250 + 900 * time / 0.04 * Math.Exp(1 - time / 0.04);
        var sum = Math.Sin(Math.Tau * pitch * time);
        for (var harmonic = 2; harmonic * pitch < 2000; harmonic++)
        {
            var nearness = Math.Exp(-Math.Pow((harmonic * pitch / mouth - 1) / 0.25, 2));
            sum += Math.Sin(Math.Tau * pitch * harmonic * time) * 0.8 / Math.Sqrt(harmonic) * nearness;
        }
        return sum * Math.Min(1, time / 0.003) * Math.Exp(-time / 0.4);
    }).Damp(length * 0.8, 0.02);
}
