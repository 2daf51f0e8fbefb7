using static Dunetrekka.Studio.Timbre;

namespace Dunetrekka.Studio;

/// <summary>The instruments that scores can name.</summary>
public static class Band
{
    static readonly Timbre flute = new((1, 1), (2, 0.07), (3, 0.025));
    static readonly Timbre reed = new((1, 1), (2, 0.06), (3, 0.3), (4, 0.03), (5, 0.08));
    static readonly Timbre clarinet = new((1, 1), (2, 0.05), (3, 0.45), (4, 0.05), (5, 0.22), (6, 0.04), (7, 0.1), (9, 0.05));
    static readonly Timbre pipes = new((1, 1), (2, 0.45), (3, 0.16), (4, 0.14), (6, 0.03));
    static readonly Timbre felt = new((1, 1), (2, 0.18), (3, 0.05));
    static readonly Timbre bellows = new((1, 1), (2, 0.6), (3, 0.5), (4, 0.3), (5, 0.25), (6, 0.12), (7, 0.1), (8, 0.05));
    static readonly Timbre bow = new((1, 1), (2, 0.55), (3, 0.4), (4, 0.24), (5, 0.16), (6, 0.12), (7, 0.07), (8, 0.05), (9, 0.03));
    static readonly Timbre brass = new((1, 1), (2, 0.7), (3, 0.4));
    static readonly Timbre brassEdge = new((4, 0.3), (5, 0.2), (6, 0.12), (7, 0.07), (8, 0.04));
    static readonly Timbre pianoString =
        new((1, 1), (1.0012, 0.4), (2.001, 0.5), (3.003, 0.28), (4.008, 0.18), (5.015, 0.09), (6.03, 0.05), (7.04, 0.03));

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
        ["guitar"] = (take, pitch, length) => take.Pluck(0, pitch, length + 0.06, decay: 0.6, 1, brightness: 0.4)
            .Puff(0, 0.003, 0.1, 400, 3000),
        ["pizzicato"] = (take, pitch, _) => take.Pluck(0, pitch, 0.16, decay: 0.2, 1, brightness: 0.3).Puff(0, 0.004, 0.15, 200, 1500),
        ["harpsichord"] = (take, pitch, length) => take.Pluck(0, pitch, length, decay: 0.6, 1, brightness: 1.05)
            .Pluck(0, pitch * 2, length, decay: 0.4, 0.35, brightness: 1).Puff(0, 0.002, 0.25, 1500, 6000),
        ["piano"] = (take, pitch, length) => take.Strike(0, pitch, 0.5 * Slowness(pitch), 1, pianoString)
            .Puff(0, 0.004, 0.25, 200, 1800).Damp(length, 0.06),
        ["bass"] = (take, pitch, length) =>
            take.Strike(0, pitch, 0.5, 1, new((1, 1), (2, 0.6), (3, 0.3), (4, 0.14), (5, 0.06))).Puff(0, 0.004, 0.15, 300, 1500)
                .Damp(length, 0.03),
        ["bubbling bass"] = BubblingBass,
        ["whistle"] = (take, pitch, length) =>
            take.Blow(0, pitch, length * 0.9, 1, flute, attack: 0.03, vibrato: 0.008, scoop: 0.035)
                .Whoosh(0, 0.09, 0.05, pitch * 1.5, pitch * 2),
        ["theremin"] = (take, pitch, length) => take.Blow(0, pitch, length, 1, felt, attack: 0.08, vibrato: 0.013, scoop: 0.06),
        ["reed"] = (take, pitch, length) => take.Blow(0, pitch, length * 0.92, 1, reed, attack: 0.04, vibrato: 0.004, scoop: 0.01),
        ["clarinet"] = (take, pitch, length) => take.Blow(0, pitch, length * 0.92, 1, clarinet, attack: 0.03, vibrato: 0.002, scoop: 0.008)
            .Whoosh(0, 0.06, 0.04, pitch * 2, pitch * 3),
        // The second reed is tuned a little sharp, so that the two beat.
        ["accordion"] = (take, pitch, length) => take.Blow(0, pitch, length * 0.92, 1, bellows, attack: 0.035, vibrato: 0)
            .Blow(0, pitch * 1.005, length * 0.92, 0.45, bellows, attack: 0.045, vibrato: 0),
        // Its outer players are soft and unevenly tuned: as loud together as the middle one, they would silence it at every beat.
        ["strings"] = (take, pitch, length) => take.Blow(0, pitch, length * 0.97, 1, bow, attack: 0.11, vibrato: 0.003)
            .Blow(0, pitch * 1.0037, length * 0.97, 0.24, bow, attack: 0.14, vibrato: 0.002)
            .Blow(0, pitch * 0.9979, length * 0.97, 0.2, bow, attack: 0.14, vibrato: 0.004),
        // The edge of brass comes later than its body.
        ["horn"] = (take, pitch, length) => take.Blow(0, pitch, length * 0.93, 1, brass, attack: 0.04, vibrato: 0.002, scoop: 0.015)
            .Blow(0, pitch, length * 0.93, 0.8, brassEdge, attack: 0.1, vibrato: 0.002, scoop: 0.015),
        ["tuba"] = (take, pitch, length) => take.Blow(0, pitch, length * 0.8, 1, brass, attack: 0.022, vibrato: 0, scoop: 0.03)
            .Blow(0, pitch, length * 0.8, 0.5, brassEdge, attack: 0.05, vibrato: 0, scoop: 0.03),
        ["squelch"] = Squelch,
        ["organ"] = (take, pitch, length) =>
            take.Blow(0, pitch, length * 0.85, 1, pipes, attack: 0.015, vibrato: 0.005).Puff(0, 0.008, 0.1, pitch, pitch * 4),
        ["soft organ"] = (take, pitch, length) => take.Blow(0, pitch, length * 0.95, 1, felt, attack: 0.16, vibrato: 0.002),
    };

    /// <summary>The drums, which don't care for pitch and length.</summary>
    public static IReadOnlyDictionary<string, Instrument> Drums { get; } = new Dictionary<string, Instrument>
    {
        ["kick"] = (take, _, _) => take.Strike(0, 64, 0.055, 1, Plain, bend: -0.55).Strike(0, 170, 0.012, 0.3, Skin)
            .Puff(0, 0.004, 0.4, 400, 3000),
        ["snare"] = (take, _, _) => take.Strike(0, 192, 0.03, 0.45, Skin, bend: -0.2).Strike(0, 331, 0.018, 0.3, Skin)
            .Puff(0, 0.005, 0.9, 700, 4500).Puff(0.001, 0.08, 1.5, 700, 4200),
        ["hat"] = (take, _, _) => Cymbal(take, 0.022, 6500),
        ["open hat"] = (take, _, _) => Cymbal(take, 0.12, 6000),
        ["crash"] = (take, _, _) => Cymbal(take, 0.5, 3500),
        ["clap"] = (take, _, _) => take.Puff(0, 0.004, 0.8, 900, 4000).Puff(0.011, 0.004, 0.8, 900, 4000)
            .Puff(0.023, 0.035, 1, 900, 4500),
        ["snap"] = (take, _, _) => take.Strike(0, 1650, 0.008, 0.4, Wood).Puff(0, 0.008, 1.2, 1200, 4000)
            .Puff(0.006, 0.03, 0.3, 900, 4000),
        ["tambourine"] = (take, _, _) => Cymbal(take, 0.035, 5000).Puff(0, 0.004, 0.3, 500, 2500).Strike(0.004, 5230, 0.02, 0.12, Bell),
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

    /// <summary>Hiss, and plates that buzz at pitches of no scale; only what lies above a pitch is heard.</summary>
    static Take Cymbal(Take take, double decay, double lowest)
    {
        double[] plates = [.. new[] { 205.0, 304, 370, 523, 540, 800 }.Select(plate => plate * (1 + take.Chance(0.03)))];
        var filter = Filter.HighPass(lowest, take.Rate);
        return take.Add(0, decay * Take.Decays, time =>
        {
            var buzz = plates.Sum(plate => Math.Sign(Math.Sin(Math.Tau * plate * time)));
            return (take.Chance(1) + 0.2 * buzz) * Math.Min(1, time / 0.0006) * (0.6 * Math.Exp(-time / decay) + 0.4 * Math.Exp(-4 * time / decay));
        }).Through(filter).Through(filter);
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

    /// <summary>A saw-tooth through a sharp filter that falls shut.</summary>
    static Take Squelch(Take take, double pitch, double length) => take.Add(0, length + 0.2, time =>
    {
        var opening = pitch * (1.6 + 5 * Math.Exp(-time / 0.09));
        var sum = 0.0;
        for (var harmonic = 1; harmonic * pitch < 7000; harmonic++)
        {
            var place = harmonic * pitch / opening;
            var passed = (1 + 2.2 * Math.Exp(-Math.Pow((place - 1) / 0.22, 2))) / (1 + Math.Pow(place, 5));
            sum += Math.Sin(Math.Tau * pitch * harmonic * time) / harmonic * passed;
        }
        return sum * Math.Min(1, time / 0.004) * (0.35 + 0.65 * Math.Exp(-time / 0.25));
    }).Damp(length * 0.88, 0.025);
}
