using static Dunetrekka.Studio.InterfaceEffects;
using static Dunetrekka.Studio.Timbre;

namespace Dunetrekka.Studio;

/// <summary>The end of a race.</summary>
static class ResultEffects
{
    public static IEnumerable<Effect> All =>
    [
        new("levelfinish", 0.5, Finish()),
        new("levelfail", 0.36, Fail()),
        new("openraceendwindow", 0.52, Blind()),
        new("farmingnewrecord", 0.42, RewardEffects.Fanfare(new(1.8, seed: 141), [392, 523, 659, 784, 880, 988], [1047, 1319, 1568, 2093])
            .Puff(0.45, 0.06, 0.4, 900, 5000).Run(0.62, 0.07, [2637, 2093, 3136, 2637], 0.08, 0.15, Bell)),
        .. Effect.Variants("levelfinishstars", 3, 0.34, Star).Select(star => star with { SpeaksWithin = 0.3 }),
        new("uifinishscreengooddelivery", 0.3, new Take(0.5, seed: 142)
            .Strike(0, 196, 0.025, 1, Wood).Run(0.01, 0.025, [1319, 1760, 2217], 0.075, 0.45, Bell))
        {
            SpeaksWithin = 0.2,
        },
        new("uifinishscreenappearcollectitems", 0.15, Trickle()) { Shortest = 3, Longest = 3 },
        Short("uifinishscreenappearadbutton", 0.17, new Take(0.36, seed: 144)
            .Strike(0, 440, 0.03, 1, Plain, bend: 0.5).Run(0.04, 0.05, [1319, 1760], 0.045, 0.5, Bell)),
        Short("uifinishscreenappearbutton", 0.3, new Take(0.22, seed: 145)
            .Strike(0, 349, 0.028, 1, Plain, bend: 0.5).Strike(0, 698, 0.008, 0.4, Wood)),
    ];

    /// <summary>Three short calls and a long one, on bells with a drum below.</summary>
    static Take Finish() => new Take(1.9, seed: 9)
        .Run(0, 0.11, [784, 784, 784], 0.06, 0.6, Bell).Run(0, 0.11, [196, 196, 196], 0.05, 0.7, Wood)
        .Run(0.36, 0, [1047, 1319, 1568], 0.3, 0.6, Bell).Strike(0.36, 131, 0.05, 0.7, Wood);

    /// <summary>A clockwork runs down.</summary>
    static Take Fail()
    {
        var fail = new Take(1.6, seed: 10);
        foreach (var (index, note) in new[] { 392, 370, 349 }.Index()) fail.Strike(index * 0.17, note, 0.07, 0.8, Plain, bend: -0.12);
        return fail.Strike(0.51, 294, 0.22, 0.8, Plain, bend: -0.12, wobble: 0.05);
    }

    /// <summary>A roller blind rattles down and knocks against its sill.</summary>
    static Take Blind()
    {
        var blind = new Take(0.55, seed: 43);
        for (var i = 0; i < 6; i++) blind.Strike(i * 0.035, 330 + i * 45, 0.014, 0.25 + i * 0.06, Wood);
        return blind.Puff(0, 0.06, 0.25, 250, 1400).Strike(0.22, 196, 0.06, 1, Box);
    }

    /// <summary>Each star rings higher than the one before.</summary>
    static Take Star(int index)
    {
        var note = 880 * Math.Pow(2, index * 4 / 12.0);
        return new Take(0.8, seed: 11 + index)
            .Strike(0, note / 2, 0.03, 0.6, Wood).Strike(0.01, note, 0.16, 0.8, Bell).Strike(0.05, note * 1.5, 0.1, 0.4, Bell);
    }

    /// <summary>Coins trickle onto a heap that grows.</summary>
    static Take Trickle()
    {
        const int Coins = 40;
        double[] scale = [1047, 1175, 1319, 1568, 1760, 2093, 2349];
        var heap = new Take(3, seed: 143);
        for (var i = 0; i < Coins; i++)
            heap.Strike(i * 0.07, scale[i * (scale.Length - 2) / Coins + i % 3], 0.03, 0.8 + heap.Chance(0.2), Bell)
                .Strike(i * 0.07, 620, 0.005, 0.3, Wood);
        return heap;
    }
}
