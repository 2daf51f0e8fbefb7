using static Dunetrekka.Studio.Timbre;

namespace Dunetrekka.Studio;

/// <summary>Buttons, switches and counters.</summary>
static class InterfaceEffects
{
    public static IEnumerable<Effect> All =>
    [
        Short("baseclick", 0.45, new Take(0.16, seed: 1).Strike(0, 690, 0.022, 1, Wood, bend: 0.1).Puff(0, 0.002, 0.3, 1500, 6000)),
        Short("backclick", 0.45, new Take(0.16, seed: 101).Strike(0, 490, 0.022, 1, Wood, bend: -0.12).Puff(0, 0.002, 0.3, 1200, 5000)),

        // A lever passes its dead point and snaps.
        Short("switchclick", 0.48, new Take(0.14, seed: 102)
            .Strike(0, 820, 0.006, 0.5, Wood).Strike(0.035, 1100, 0.012, 1, Wood).Puff(0.035, 0.002, 0.5, 1500, 6000)),

        // A wooden head is shaken.
        Short("incorrectaction", 0.28, new Take(0.36, seed: 103)
            .Strike(0, 262, 0.035, 1, Box, bend: -0.08).Strike(0.11, 208, 0.045, 1, Box, bend: -0.08)),

        new("scoretick", 0.24, new Take(0.045, seed: 104).Strike(0, 1480, 0.005, 1, Wood).Puff(0, 0.001, 0.3, 2000, 6000))
        {
            IsInterface = true, Longest = 0.05,
        },
        Short("uicoincollectstart", 0.18, new Take(0.4, seed: 2)
            .Strike(0, 1175, 0.045, 0.6, Bell).Strike(0.055, 1760, 0.065, 0.8, Bell).Strike(0, 880, 0.012, 0.5, Wood)),

        // Two wooden notes: down into the pause, and up out of it.
        Short("pauseenable", 0.28, new Take(0.35, seed: 41).Strike(0, 523, 0.035, 0.7, Wood).Strike(0.075, 349, 0.05, 0.9, Wood)),
        Short("pausedisable", 0.28, new Take(0.35, seed: 42).Strike(0, 349, 0.035, 0.7, Wood).Strike(0.075, 523, 0.05, 0.9, Wood)),

        Short("cloudsfly", 0.14, new Take(0.4, seed: 105).Whoosh(0, 0.39, 1, 450, 1500)),
        Short("showfield", 0.18, new Take(0.32, seed: 106).Run(0, 0.035, [523, 587, 659, 784, 880], 0.02, 1, Wood)),

        // The lever of a toy roulette is pulled over its ratchet and springs back; pegs flick past the pointer.
        Short("roulettevzvod", 0.26, new Take(0.4, seed: 107).Run(0, 0.05, [420, 450, 490, 540, 600, 670, 750], 0.008, 1, Stone)),
        Short("rouletteotskok", 0.37, new Take(0.4, seed: 108)
            .Strike(0, 330, 0.02, 1, Box).Strike(0.01, 196, 0.07, 0.6, Plain, bend: 0.4, wobble: 0.16)),
        Short("roulettewheeltick", 0.36, Peg(new(0.07, seed: 109), 0)),
        new("roulettewheelloop", 0.3, Wheel()),
    ];

    /// <summary>The answer to a click.</summary>
    public static Effect Short(string name, double peak, Take take) =>
        new(name, peak, take) { IsInterface = true, Shortest = 0.05, Longest = 0.4 };

    static Take Peg(Take take, double at) => take.Strike(at, 980 * (1 + take.Chance(0.03)), 0.007, 1, Wood).Puff(at, 0.002, 0.5, 900, 4500);

    static Take Wheel()
    {
        const int Pegs = 14;
        var wheel = new Take(1, seed: 110) { IsLoop = true };
        for (var i = 0; i < Pegs; i++) Peg(wheel, (i + 0.5) / Pegs).Puff((double)i / Pegs, 0.06, 0.25, 120, 500);
        return wheel;
    }
}
