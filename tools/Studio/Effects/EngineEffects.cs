using static Dunetrekka.Studio.Timbre;

namespace Dunetrekka.Studio;

/// <summary>
/// The four layers of the engine. Every firing knocks on a small wooden box, hard under load and softly when rolling; between two
/// firings the cogs of the clockwork rattle.
/// </summary>
static class EngineEffects
{
    const double Seconds = 2;

    /// <summary>So far above the cogs the housing begins to muffle, so that coins and the alarm stand out.</summary>
    const double Lid = 1.65;

    /// <summary>Its harmonics let small speakers suggest the hum that they can't play.</summary>
    static readonly Timbre box = new((1, 1), (2, 0.4), (3, 0.5), (4, 0.3), (5, 0.12));

    // The high layers fire no whole number of times as often as the low ones, or the two could cancel each other.
    public static IEnumerable<Effect> All =>
    [
        new("engine_acceleration_low", 0.77, Engine(seed: 5, firings: 64, hum: 1, pitch: 150, knock: 0.4, cogs: 3, rattle: 720)),
        new("engine_acceleration_high", 0.63, Engine(seed: 171, firings: 116, hum: 0.9, pitch: 174, knock: 0.3, cogs: 2, rattle: 610)),
        new("engine_deceleration_low", 0.74, Engine(seed: 172, firings: 64, hum: 0.9, pitch: 155, knock: 0.15, cogs: 3, rattle: 720)),
        new("engine_deceleration_high", 0.63, Engine(seed: 173, firings: 116, hum: 0.9, pitch: 177, knock: 0.1, cogs: 2, rattle: 610)),
    ];

    static Take Engine(int seed, int firings, double hum, double pitch, double knock, int cogs, double rattle)
    {
        double[] cylinders = [1, 0.78, 0.92, 0.7];
        (double Pitch, double Loudness)[] teeth = [(0.85, 0.85), (1.18, 0.35), (1, 0.5)];
        var engine = new Take(Seconds, seed) { IsLoop = true };
        for (var i = 0; i < firings; i++)
        {
            var (at, loudness) = (Moment(0), cylinders[i % cylinders.Length] * Around(1, 0.1));
            engine.Strike(at, Around(pitch, 0.03), 0.01, loudness * hum, box, bend: -0.3)
                .Strike(at, Around(470, 0.03), 0.007, loudness * knock, Skin).Puff(at, 0.005, loudness * knock, 300, 1800);
            foreach (var (index, tooth) in teeth.Take(cogs).Index())
                engine.Strike(Moment((index + 0.4) / cogs), Around(rattle * tooth.Pitch, 0.06), 0.005, Around(tooth.Loudness, 0.2), Cog);

            double Moment(double share) => (i + share + engine.Chance(0.03)) * Seconds / firings;
        }
        return engine.Through(Filter.LowPass(rattle * Lid, engine.Rate));

        double Around(double value, double share) => value * (1 + engine.Chance(share));
    }
}
