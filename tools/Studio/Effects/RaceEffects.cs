using static Dunetrekka.Studio.Timbre;

namespace Dunetrekka.Studio;

/// <summary>What is found and reached on the way.</summary>
static class RaceEffects
{
    static readonly (double First, double Second)[] coinNotes = [(1568, 2093), (1760, 2349), (1568, 2349), (1319, 2093)];

    public static IEnumerable<Effect> All =>
    [
        // A key is wound twice, and a whistle sends the toy off.
        new("levelstart", 0.3, new Take(0.8, seed: 151)
            .Run(0, 0.04, [520, 560, 600], 0.008, 1, Wood).Run(0.17, 0.04, [600, 650, 700], 0.008, 1, Wood)
            .Blow(0.33, 1047, 0.2, 0.45, Plain, attack: 0.02, vibrato: 0, scoop: 0.25)),

        // Coins come in rows, so each is short and light.
        .. Effect.Variants("coincollectstart", 4, 0.36, index => new Take(0.4, seed: 6)
            .Strike(0, coinNotes[index].First, 0.05, 0.7, Bell).Strike(0.035, coinNotes[index].Second, 0.07, 0.6, Bell)),
        new("bellcollectstart", 0.34, Band.SleighBells(Band.SleighBells(new(0.45, seed: 152), 0, 1), 0.07, 0.7)
            .Strike(0, 1976, 0.07, 0.6, Bell)),
        new("defaultitemcollect", 0.34, new Take(0.45, seed: 153)
            .Strike(0, 440, 0.035, 1, Plain, bend: 0.7).Strike(0.05, 1319, 0.06, 0.5, Bell)),

        // A spring is wound up, and a lamp goes on.
        new("energycollect", 0.5, new Take(1.1, seed: 7)
            .Strike(0, 220, 0.16, 0.8, Plain, bend: 2.2).Run(0, 0.045, [520, 650, 780, 910, 1040], 0.02, 0.35, Wood)
            .Strike(0.26, 1320, 0.16, 0.6, Bell)),

        // The lid pops off a wooden box, and everything in it rings.
        new("lootbox", 0.5, new Take(1.1, seed: 8)
            .Strike(0, 190, 0.05, 1, Wood, bend: 0.5).Puff(0, 0.03, 0.4, 300, 3000).Run(0.08, 0.05, [1047, 1319, 1568, 2093], 0.12, 0.4, Bell)),

        // A flag unfurls.
        new("checkpointcollect", 0.36, new Take(1, seed: 154).Whoosh(0, 0.16, 0.4, 600, 1800).Run(0.08, 0.11, [880, 1319], 0.14, 0.8, Bell)),
        new("newrecord", 0.45, RewardEffects.Fanfare(new(1.3, seed: 155), [659, 880, 1109], [1319, 1760, 2217])),

        // A knock on a hollow head, which nods for a while.
        new("pilothit", 0.5, new Take(0.45, seed: 44)
            .Strike(0, 392, 0.03, 1, Wood, bend: -0.25).Strike(0.01, 262, 0.08, 0.6, Plain, bend: 0.3, wobble: 0.14)),
    ];
}
