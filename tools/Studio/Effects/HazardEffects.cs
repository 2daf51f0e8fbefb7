using static Dunetrekka.Studio.Timbre;

namespace Dunetrekka.Studio;

/// <summary>Ice, rocks, pumpkins and geysers.</summary>
static class HazardEffects
{
    public static IEnumerable<Effect> All =>
    [
        // Ice rings like thick glasses in a box.
        new("icewallobstaclehit", 0.45, Splinters(new Take(0.4, seed: 45).Strike(0, 290, 0.02, 0.9, Wood), count: 5, within: 0.07)),
        new("icewallobstacledestroy", 0.5, Splinters(
            new Take(0.8, seed: 46).Strike(0, 150, 0.05, 1.2, Wood, bend: -0.4).Puff(0, 0.03, 0.5, 400, 3000), count: 22, within: 0.38)),

        new("rockwhoosh", 0.32, new Take(0.75, seed: 161).Strike(0, 380, 0.012, 0.7, Stone).Whoosh(0.02, 0.7, 0.6, 1500, 320)),
        new("rockdamage", 0.5, Pebbles(
            new Take(0.6, seed: 162).Strike(0, 88, 0.06, 1, Plain, bend: -0.7).Strike(0, 270, 0.035, 0.8, Stone)
                .Strike(0, 480, 0.012, 1.1, Skin).Strike(0.015, 540, 0.06, 0.4, Bell, wobble: 0.05),
            count: 5, within: 0.3).Press(1.5)),
        .. Effect.Variants("rockfall", 3, 0.55, index => Pebbles(
            new Take(0.7, seed: 163 + index).Strike(0, 70 + index * 9, 0.07, 1, Plain, bend: -0.6).Strike(0, 190 + index * 35, 0.03, 0.7, Stone)
                .Strike(0, 460 + index * 35, 0.025, 0.8, Stone).Puff(0, 0.05, 0.8, 150, 1200),
            count: 9, within: 0.45).Press(1.5)),
        new("rockdemolition", 0.58, Rumble()) { Shortest = 3, Longest = 3 },

        // A hollow shell gives way, and its pulp flies about.
        new("pumpkingsmash", 0.55, Bubbles(
            new Take(0.6, seed: 167).Strike(0, 165, 0.04, 1, Skin, bend: -0.4).Puff(0, 0.006, 1, 600, 3500).Puff(0.02, 0.05, 0.8, 300, 1600),
            count: 7, within: 0.3, pitch: 380)),
        new("acidgeyserfx", 0.42, Bubbles(
            new Take(1.5, seed: 168).Strike(0, 110, 0.07, 0.9, Plain, bend: 1).Whoosh(0, 0.5, 0.6, 350, 1900)
                .Whoosh(0.15, 1.3, 0.45, 2400, 900),
            count: 26, within: 1.15, pitch: 460)),
    ];

    static Take Splinters(Take take, int count, double within) =>
        Scatter(take, count, within, (at, loudness) => take.Strike(at, 1150 * (1 + take.Chance(0.4)), 0.035, loudness, Bell));

    static Take Pebbles(Take take, int count, double within) => Scatter(take, count, within,
        (at, loudness) => take.Strike(at + 0.06 + take.Chance(0.02), 620 * (1 + take.Chance(0.4)), 0.008, loudness, Stone));

    static Take Bubbles(Take take, int count, double within, double pitch) => Scatter(take, count, within,
        (at, loudness) => take.Strike(at + 0.05, pitch * (1 + take.Chance(0.4)), 0.025, loudness, Plain, bend: 0.8));

    /// <summary>Many small things, one after the other and ever softer.</summary>
    static Take Scatter(Take take, int count, double within, Action<double, double> add)
    {
        for (var i = 0; i < count; i++) add(within * i / count, 0.4 * (1 - 0.7 * i / count));
        return take;
    }

    /// <summary>It rolls in and out like a wave, so that it can be played once or again and again.</summary>
    static Take Rumble()
    {
        const double Seconds = 3, Swell = 0.12;
        var rumble = new Take(Seconds, seed: 166) { IsLoop = true };
        for (var i = 0; i < 260; i++) rumble.Puff(Moment(), 0.06, 0.8 + rumble.Chance(0.3), 50, 260);
        for (var i = 0; i < 46; i++) rumble.Strike(Moment(), 300 * (1 + rumble.Chance(0.55)), 0.02, 0.35 + rumble.Chance(0.25), Stone);
        for (var i = 0; i < rumble.Samples.Length; i++)
            rumble.Samples[i] *= (float)Math.Min(1, Math.Min(i, rumble.Samples.Length - 1 - i) / (Swell * rumble.Rate));
        return rumble;

        double Moment() => Seconds / 2 + rumble.Chance(Seconds / 2);
    }
}
