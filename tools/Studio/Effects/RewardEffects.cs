using static Dunetrekka.Studio.InterfaceEffects;
using static Dunetrekka.Studio.Timbre;

namespace Dunetrekka.Studio;

/// <summary>Chests, cards and purchases.</summary>
static class RewardEffects
{
    public static IEnumerable<Effect> All =>
    [
        // A heavy box lands, hops once, and its contents clink.
        new("chestdrop", 0.53, new Take(0.6, seed: 4)
            .Strike(0, 72, 0.07, 1, Plain, bend: -0.9).Strike(0.004, 180, 0.035, 1, Box).Strike(0.004, 460, 0.018, 1.5, Skin)
            .Puff(0.01, 0.05, 0.35, 120, 900).Strike(0.15, 205, 0.025, 0.45, Box).Run(0.03, 0.055, [1760, 2217, 1976], 0.035, 0.07, Bell).Press(1.8)),
        Short("chestswing", 0.27, new Take(0.4, seed: 121)
            .Run(0, 0.085, [220, 262, 208, 277], 0.02, 1, Box).Run(0.02, 0.17, [1760, 1976], 0.02, 0.1, Bell)),

        // The latch, the hinge, and the light from within.
        new("chestopen", 0.34, new Take(1.2, seed: 122)
            .Strike(0, 740, 0.01, 0.9, Stone).Run(0.05, 0.018, [300, 320, 345, 375, 410, 450, 500], 0.006, 0.35, Wood)
            .Strike(0.19, 175, 0.045, 1, Wood, bend: 0.3).Whoosh(0.12, 0.45, 0.2, 700, 3200)
            .Run(0.22, 0.045, [784, 1047, 1319, 1568], 0.16, 0.35, Bell)),
        Short("chestcardfly", 0.23, new Take(0.3, seed: 123).Whoosh(0, 0.22, 0.6, 700, 3000).Strike(0.19, 880, 0.012, 0.7, Wood)),
        new("chestaward", 0.22, new Take(0.62, seed: 124).Run(0, 0.03, [1319, 1568, 2093], 0.1, 1, Bell).Strike(0, 659, 0.02, 0.6, Wood)),
        new("chestnewpart", 0.34, Fanfare(new(1.5, seed: 125), [523, 659, 784, 880], [1047, 1319, 1568])),
        new("levelup", 0.32, Fanfare(new(1.3, seed: 126), [587, 784, 988], [1175, 1568, 1976])),
        Short("uiitemget", 0.19, new Take(0.4, seed: 127).Strike(0, 392, 0.025, 0.8, Wood).Run(0.01, 0.06, [784, 1175], 0.06, 0.8, Bell)),
        Short("uiitemshow", 0.26, new Take(0.24, seed: 128).Strike(0, 523, 0.028, 1, Plain, bend: 0.5).Strike(0.03, 1568, 0.03, 0.25, Bell)),

        // Card after card climbs a chord.
        .. new double[] { 523, 659, 784, 1047 }.Select((pitch, index) => Short($"addrewardcard_{index + 1}", 0.3, Card(pitch, 130 + index))),

        new("doublecoinsproposal", 0.18, new Take(0.7, seed: 135)
            .Run(0, 0.06, [1175, 1568], 0.05, 0.7, Bell).Run(0.18, 0.06, [1568, 2349], 0.08, 0.8, Bell)),

        // The keys, the drawer and the bell of a till.
        new("storetill", 0.28, new Take(1, seed: 136)
            .Run(0, 0.05, [520, 390], 0.01, 0.9, Stone).Whoosh(0.06, 0.14, 0.3, 600, 1800).Strike(0.16, 2093, 0.14, 0.7, Bell)
            .Strike(0.16, 2637, 0.11, 0.4, Bell).Strike(0.27, 220, 0.025, 0.6, Wood)),
    ];

    static Take Card(double pitch, int seed) =>
        new Take(0.32, seed).Puff(0, 0.008, 0.5, 1200, 4500).Strike(0.01, pitch, 0.04, 1, Wood).Strike(0.01, pitch * 2, 0.05, 0.3, Bell);

    /// <summary>A run on wood up to a chord of bells, with a drum below.</summary>
    public static Take Fanfare(Take take, double[] run, double[] chord)
    {
        const double Step = 0.075;
        var top = run.Length * Step;
        return take.Run(0, Step, run, 0.05, 0.8, Wood).Run(top, 0.012, chord, 0.19, 0.5, Bell).Strike(top, chord[0] / 8, 0.06, 0.7, Wood);
    }
}
