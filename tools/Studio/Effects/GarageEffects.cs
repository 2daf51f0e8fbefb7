using static Dunetrekka.Studio.InterfaceEffects;
using static Dunetrekka.Studio.Timbre;

namespace Dunetrekka.Studio;

/// <summary>Building a rover, making its parts better and dressing its pilot.</summary>
static class GarageEffects
{
    public static IEnumerable<Effect> All =>
    [
        // A cork leaves its hole; two wooden halves snap together; a ratchet turns.
        Handling("getpart", 0.34, new Take(0.16, seed: 111).Strike(0, 370, 0.022, 1, Plain, bend: 0.6).Strike(0, 740, 0.006, 0.4, Wood)),
        Handling("putpart", 0.34, new Take(0.24, seed: 3)
            .Strike(0, 310, 0.02, 0.8, Wood).Strike(0.045, 465, 0.028, 1, Wood, bend: 0.06).Puff(0.045, 0.003, 0.25, 900, 5000)
            .Strike(0.05, 232, 0.035, 0.3, Plain, wobble: 0.09)),
        Handling("rotatepart", 0.36, new Take(0.2, seed: 112)
            .Run(0, 0.035, [620, 680, 750], 0.007, 0.8, Wood).Strike(0.11, 520, 0.014, 1, Wood)),

        // What finds no place slides off, and plops into its box.
        Short("partoutofzone", 0.22, new Take(0.34, seed: 113)
            .Strike(0, 330, 0.055, 1, Plain, bend: -0.7, wobble: 0.04).Whoosh(0, 0.25, 0.2, 1600, 600)),
        Short("parttohomepositionfinish", 0.41, new Take(0.2, seed: 114).Strike(0, 262, 0.022, 1, Box).Strike(0.07, 294, 0.014, 0.45, Box)),

        // A broom goes over the bench; a drawer slides shut; a coat is shaken and buttoned.
        Short("editorclean", 0.25, new Take(0.4, seed: 115)
            .Whoosh(0, 0.24, 0.6, 2400, 900).Run(0.12, 0.05, [587, 440, 494, 330], 0.014, 0.8, Wood)),
        Short("garagechange", 0.39, new Take(0.38, seed: 116).Whoosh(0, 0.22, 0.3, 350, 900).Strike(0.2, 247, 0.028, 1, Box)),
        Short("clothesapply", 0.25, new Take(0.36, seed: 117)
            .Whoosh(0, 0.1, 0.4, 900, 2400).Whoosh(0.08, 0.11, 0.3, 2200, 1100).Strike(0.19, 587, 0.022, 1, Plain, bend: 0.5)),

        // Three turns of a spanner and a tap on the anvil; then the part gleams.
        new("partupgrade", 0.42, new Take(0.7, seed: 118)
            .Run(0, 0.06, [440, 523, 622], 0.012, 0.8, Stone).Strike(0.2, 262, 0.03, 0.8, Wood).Strike(0.2, 1047, 0.09, 0.8, Bell)),
        Short("partupgradeflash", 0.17, new Take(0.4, seed: 119)
            .Whoosh(0, 0.18, 0.4, 1500, 4200).Run(0.03, 0.035, [1568, 2093, 2637], 0.05, 0.7, Bell)),
    ];

    /// <summary>A sound of handling parts: short, as it is heard hundreds of times.</summary>
    static Effect Handling(string name, double peak, Take take) => Short(name, peak, take) with { Longest = 0.25 };
}
