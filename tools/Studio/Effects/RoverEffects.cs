using static Dunetrekka.Studio.Timbre;

namespace Dunetrekka.Studio;

/// <summary>What the rover does to the ground, and the ground to the rover.</summary>
static class RoverEffects
{
    public static IEnumerable<Effect> All =>
    [
        new("tyresskidground", 0.5, Skid(seed: 31, grains: 700, decay: 0.005, lowest: 300, highest: 2600)),
        new("tyresskidsand", 0.5, Skid(seed: 32, grains: 900, decay: 0.014, lowest: 1100, highest: 6500)),
        new("tyresskidsnow", 0.5, Skid(seed: 33, grains: 320, decay: 0.009, lowest: 500, highest: 2200)),
        new("tyresskidliquid", 0.5, Skid(seed: 34, grains: 260, decay: 0.035, lowest: 250, highest: 1800, bubbles: 24, pitch: 620)),
        new("tyresskidacid", 0.5, Skid(seed: 35, grains: 160, decay: 0.03, lowest: 200, highest: 1300, bubbles: 60, pitch: 340)),

        // The same thud on every ground, and what the ground adds to it. Where it is hard, the part's own knock is heard as well.
        .. Hits("partgroundhit", seed: 200, thud: 1, (hit, size) => hit
            .Strike(0, 245 / size, 0.022, 0.6, Wood).Strike(0, 540 / size, 0.016, 1.75, Skin).Puff(0, 0.012, 1, 300, 1500).Press(2.6)),
        .. Hits("partsandhit", seed: 210, thud: 0.8, (hit, size) => hit.Puff(0, 0.035 * size, 1, 500, 3200)),
        .. Hits("partsnowhit", seed: 220, thud: 0.9, (hit, size) =>
        {
            for (var i = 0; i < 7; i++) hit.Puff(i * 0.014 * size, 0.006, 1.1 - i * 0.12, 400, 1900);
            hit.Strike(0, 480 / size, 0.016, 1.3, Skin).Press(2);
        }),
        .. Hits("partliquidhit", seed: 230, thud: 0.5, (hit, size) =>
        {
            hit.Puff(0.005, 0.045, 1, 250, 1700);
            for (var i = 1; i <= 4; i++) hit.Strike(i * 0.05, 480 / size * (1 + hit.Chance(0.3)), 0.025, 0.3, Plain, bend: 0.8);
        }),

        // A peg jumps out of its hole, and the spring behind it is free. Many parts can come off at once, so each is soft.
        .. Effect.Variants("partdisconnect", 3, 0.24, index => new Take(0.5, seed: 55)
            .Strike(0, 465 / SizeOf(index), 0.025, 1, Wood, bend: 0.3).Strike(0.045 * SizeOf(index), 294 / SizeOf(index), 0.04, 0.7, Wood)
            .Strike(0.03, 220 * SizeOf(index), 0.09, 0.4, Plain, bend: -0.2, wobble: 0.12)),
        new("partbrokenexplosion", 0.62, Burst()),
        new("outoffuel", 0.56, LastBreath()),
        new("boostactive", 0.25, Boost()),
        Alarm("fuellowdefault", tempo: 100), Alarm("fuellowterra", tempo: 120),
        Alarm("fuellowcave", tempo: 90), Alarm("fuellowacid", tempo: 140),
    ];

    static double SizeOf(int variant) => new[] { 1, 0.88, 1.13, 0.94 }[variant];

    static IEnumerable<Effect> Hits(string name, int seed, double thud, Action<Take, double> addGround) =>
        Effect.Variants(name, 4, 0.8, index =>
    {
        var hit = new Take(0.4, seed + index).Strike(0, 96 / SizeOf(index), 0.05, thud, Plain, bend: -0.6);
        addGround(hit, SizeOf(index));
        return hit;
    });

    /// <summary>Many small puffs, with bubbles where it is wet.</summary>
    static Take Skid(int seed, int grains, double decay, double lowest, double highest, int bubbles = 0, double pitch = 0)
    {
        var skid = new Take(2, seed) { IsLoop = true };
        for (var i = 0; i < grains; i++) skid.Puff(1 + skid.Chance(1), decay * (1 + skid.Chance(0.4)), 0.6 + skid.Chance(0.4), lowest, highest);
        for (var i = 0; i < bubbles; i++)
            skid.Strike(1 + skid.Chance(1), pitch * (1 + skid.Chance(0.4)), 0.03, 0.05 + skid.Chance(0.03), Plain, bend: 0.7);
        return skid;
    }

    /// <summary>A wooden toy bursts, and its pieces tumble down.</summary>
    static Take Burst()
    {
        var burst = new Take(0.9, seed: 56)
            .Strike(0, 74, 0.08, 1.2, Plain, bend: -0.7).Puff(0, 0.05, 1, 120, 1500).Strike(0, 210, 0.03, 0.7, Wood)
            .Strike(0, 480, 0.02, 1.7, Skin);
        for (var i = 0; i < 9; i++)
            burst.Strike(0.09 + i * 0.055 + burst.Chance(0.02), 380 * (1 + burst.Chance(0.35)), 0.018, 0.6 - i * 0.05, Wood);
        return burst.Press(1.6);
    }

    /// <summary>The engine's knocks come slower and slower, and the last one is a sigh.</summary>
    static Take LastBreath()
    {
        var empty = new Take(1.2, seed: 57);
        var cough = 0.0;
        var pause = 0.055;
        for (var i = 0; i < 7; i++, cough += pause, pause *= 1.25)
            empty.Strike(cough, 150 - i * 11, 0.03, 1 - i * 0.08, Plain, bend: -0.4).Strike(cough, 236 - i * 14, 0.014, 0.5, Wood)
                .Strike(cough, 520 - i * 25, 0.013, 1.2 - i * 0.08, Skin).Strike(cough + pause / 2, 760 - i * 25, 0.006, 0.7, Cog);
        return empty.Puff(cough - 0.06, 0.07, 1.1, 200, 1100).Press(2);
    }

    /// <summary>Air rushes through a tin funnel that flutters.</summary>
    static Take Boost()
    {
        var boost = new Take(1.5, seed: 58) { IsLoop = true };
        for (var i = 0; i < 900; i++) boost.Puff(0.75 + boost.Chance(0.75), 0.03, 0.6 + boost.Chance(0.3), 160, 900);
        for (var i = 0; i < 48; i++) boost.Strike(i / 32.0, 118 * (1 + boost.Chance(0.03)), 0.02, 0.8 + boost.Chance(0.2), Plain);
        return boost;
    }

    /// <summary>One bar of a kitchen timer, tick and tock, too short to have a pitch.</summary>
    static Effect Alarm(string name, int tempo)
    {
        var bar = Score.BeatsInBar * 60.0 / tempo;
        var timer = new Take(bar, seed: tempo, Performance.Rate) { IsLoop = true };
        foreach (var sixteenth in new[] { 0, 1, 2, 4, 6, 8, 9, 10, 12, 14 })
        {
            var at = bar * sixteenth / 16;
            var isTick = sixteenth % 4 == 0;
            var loudness = isTick ? 1 : 0.7;
            timer.Strike(at, isTick ? 1560 : 1280, 0.006, loudness, Cog)
                .Whoosh(at, 0.03, loudness * 0.4, isTick ? 1900 : 1500, isTick ? 1700 : 1400);
        }
        return new(name, 0.65, timer) { Shortest = bar - 1e-6, Longest = bar + 1e-6, Band = (1000, 2500) };
    }
}
