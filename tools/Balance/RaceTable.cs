using Dunetrekka.LocalCloud;

namespace Dunetrekka.Balance;

/// <summary>
/// How races end, by the levels of a rover's parts. races.json holds what a careful driver achieved with each mission's solution;
/// the race runner renews it. What people make of it is guessed: how often they fail where he doesn't, and how much better parts help.
/// </summary>
sealed class RaceTable(GameContent content, ContentFolder files, Random random)
{
    const double Skill = 0.7, HelpOfLevel = 0.12, HelpOfTry = 0.05;

    /// <summary>Each category counts with its best part: 1 for the first level, more for rare ones.</summary>
    static readonly RoverPartCategories[] needed =
    [
        RoverPartCategories.Wheel, RoverPartCategories.Frame, RoverPartCategories.Battery, RoverPartCategories.Cockpit,
        RoverPartCategories.Turbine, RoverPartCategories.Gyroscope,
    ];

    readonly Dictionary<string, MeasuredRace> races =
        new ContentFolder(AppContext.BaseDirectory).Read<Dictionary<string, MeasuredRace>>("races.json");
    readonly Dictionary<CurrencyTypes, int>[] crates = files.Read<Dictionary<CurrencyTypes, int>[]>("catalogue/crates.json");

    /// <summary>The parts that a good rover is made of.</summary>
    public IEnumerable<SubclassPartInfo> Best(Profile player) => player.rover_parts!
        .GroupBy(part => content.Config.PartsConfig[part.ID].Category).Where(parts => needed.Contains(parts.Key))
        .Select(parts => parts.MaxBy(Worth)!);

    public double Strength(Profile player) => Best(player).Sum(Worth) / needed.Length;

    /// <summary>The strength of a rover of the mission's time.</summary>
    public double Demand(string mission) => races[mission].Level + 1;

    /// <param name="tries">Runs so far: one learns the track.</param>
    public RaceResult Drive(string mission, double strength, int tries)
    {
        var race = races[mission];
        var edge = Edge(mission, strength) + Math.Min(tries, 6) * HelpOfTry;
        var isWin = random.NextDouble() < Math.Clamp(race.Wins * Skill + edge, 0.03, 0.97);
        var way = isWin ? 1 : random.NextDouble();
        return new(isWin, race.Metres * way, race.Seconds * way * (0.95 + 0.2 * random.NextDouble()))
        {
            Health = race.Health * (random.NextDouble() < Skill + edge ? 1 : 0.1 + 0.9 * random.NextDouble()),
            Found = new() { [CurrencyTypes.COINS] = (int)(race.Coins * way) },
        };
    }

    /// <param name="record">How far the player came before in this week: what was picked up stays away until the next.</param>
    public RaceResult DriveEndless(string mission, double strength, double record)
    {
        var race = races[mission];
        var way = Math.Max(0.1, Skill + Edge(mission, strength)) * (0.4 + 0.8 * random.NextDouble());
        var metres = race.Metres * way;
        var found = Numbers(race.Crates).SelectMany(crate => crates[Math.Min(crate, crates.Length - 1)])
            .Append(new(CurrencyTypes.COINS, Numbers(race.Coins).Count()));
        return new(false, metres, race.Seconds * way) { Found = new(Goods.Of(found).Currencies) };

        // Of the pickups between the record and the end, if the measured run took so many.
        IEnumerable<int> Numbers(double taken) =>
            Enumerable.Range(0, (int)(taken * metres / race.Metres)).Skip((int)(taken * record / race.Metres));
    }

    double Edge(string mission, double strength) => (strength - Demand(mission)) * HelpOfLevel;

    double Worth(SubclassPartInfo part) => part.level + content.Config.PartsConfig[part.ID].Rarity switch
    {
        RarityType.Common => 1,
        RarityType.Rare => 1.3,
        _ => 1.8,
    };
}
