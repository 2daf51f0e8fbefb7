using Dunetrekka.LocalCloud;

namespace Dunetrekka.Balance;

/// <summary>
/// How races end, by the levels of a rover's parts. The speed was measured on the race runner's hills; the rest is guessed until there
/// are tracks: what a rover must be like for a mission, and how many coins lie there.
/// </summary>
sealed class RaceTable(GameContent content, IReadOnlyDictionary<string, double> lengths, Random random)
{
    const double CoinsPerMetre = 0.11;

    /// <summary>The strength that makes an even race of a planet's first mission, and of its last.</summary>
    static readonly Dictionary<string, (double First, double Last)> demands = new()
    {
        ["l1"] = (-0.8, 2.6), ["l2"] = (2.2, 4), ["l6"] = (2.6, 4), ["l7"] = (3, 4.4),
        ["l3"] = (3.6, 5.2), ["l4"] = (5, 6.4), ["l5"] = (6, 7.6),
    };

    /// <summary>Each category counts with its best part: 1 for the first level, more for rare ones.</summary>
    static readonly RoverPartCategories[] needed =
    [
        RoverPartCategories.Wheel, RoverPartCategories.Frame, RoverPartCategories.Battery, RoverPartCategories.Cockpit,
        RoverPartCategories.Turbine, RoverPartCategories.Gyroscope,
    ];

    /// <summary>The parts that a good rover is made of.</summary>
    public IEnumerable<SubclassPartInfo> Best(Profile player) => player.rover_parts!
        .GroupBy(part => content.Config.PartsConfig[part.ID].Category).Where(parts => needed.Contains(parts.Key))
        .Select(parts => parts.MaxBy(Worth)!);

    public double Strength(Profile player) => Best(player).Sum(Worth) / needed.Length;

    public double Demand(string mission)
    {
        var missions = MissionId.Campaign(lengths.Keys, MissionId.Planet(mission)).ToList();
        var (first, last) = demands[MissionId.Planet(mission)];
        return first + (last - first) * missions.IndexOf(mission) / (missions.Count - 1);
    }

    /// <param name="tries">Runs so far: one learns the track.</param>
    public RaceResult Drive(string mission, double strength, int tries)
    {
        var edge = strength - Demand(mission) + Math.Min(tries, 6) * 0.1;
        var isWin = random.NextDouble() < Math.Clamp(0.5 + 0.25 * edge, 0.03, 0.97);
        var metres = lengths[mission] * (isWin ? 1 : random.NextDouble());
        return new(isWin, metres, metres / Speed(strength))
        {
            Health = Math.Clamp(0.72 + 0.12 * edge + (random.NextDouble() - 0.5) * 0.4, 0.1, 1),
            Found = new() { [CurrencyTypes.COINS] = (int)(metres * CoinsPerMetre) },
        };
    }

    /// <param name="record">How far the player came before in this week: what was picked up stays away until the next.</param>
    public RaceResult DriveEndless(double strength, double record)
    {
        var metres = (200 + 120 * strength) * (0.6 + 0.8 * random.NextDouble());
        return new(false, metres, metres / Speed(strength))
        {
            Found = new() { [CurrencyTypes.COINS] = One(6), [CurrencyTypes.KEYCARDS] = One(200), [CurrencyTypes.CRYSTALS] = One(300) },
        };

        int One(double every) => Math.Max(0, (int)(metres / every) - (int)(record / every));
    }

    static double Speed(double strength) => 8.5 + 0.4 * strength;

    double Worth(SubclassPartInfo part) => part.level + content.Config.PartsConfig[part.ID].Rarity switch
    {
        RarityType.Common => 1,
        RarityType.Rare => 1.3,
        _ => 1.8,
    };
}
