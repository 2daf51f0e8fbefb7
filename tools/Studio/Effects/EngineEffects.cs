using static Dunetrekka.Studio.Timbre;

namespace Dunetrekka.Studio;

/// <summary>The four layers of the engine. Every firing knocks on a small wooden box, hard under load and softly when rolling.</summary>
static class EngineEffects
{
    const double Seconds = 2;

    // The high layers fire no whole number of times as often as the low ones, or the two could cancel each other.
    public static IEnumerable<Effect> All =>
    [
        new("engine_acceleration_low", 0.6, Engine(seed: 5, firings: 64, box: 150, knock: 0.55, air: 0.25)),
        new("engine_acceleration_high", 0.6, Engine(seed: 171, firings: 116, box: 170, knock: 0.5, air: 0.3)),
        new("engine_deceleration_low", 0.6, Engine(seed: 172, firings: 64, box: 165, knock: 0.15, air: 0.12)),
        new("engine_deceleration_high", 0.6, Engine(seed: 173, firings: 116, box: 180, knock: 0.12, air: 0.2)),
    ];

    static Take Engine(int seed, int firings, double box, double knock, double air)
    {
        double[] cylinders = [1, 0.78, 0.92, 0.7];
        var engine = new Take(Seconds, seed) { IsLoop = true };
        for (var i = 0; i < firings; i++)
        {
            var at = (i + engine.Chance(0.02)) * Seconds / firings;
            var loudness = cylinders[i % cylinders.Length] * (1 + engine.Chance(0.1));
            engine.Strike(at, box * (1 + engine.Chance(0.015)), 0.012, loudness, Plain, bend: -0.3)
                .Strike(at, 250 * (1 + engine.Chance(0.01)), 0.007, loudness * knock, Wood)
                .Puff(at + 0.002, 0.005, loudness * air, 300, 1800);
        }
        return engine;
    }
}
