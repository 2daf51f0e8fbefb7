using Dunetrekka.LocalCloud;

namespace Dunetrekka.Balance;

/// <summary>One player's weeks with the game.</summary>
sealed class Life
{
    public Life(GameContent content, ContentFolder files, int seed, int days, TimeSpan timeADay)
    {
        var random = new Random(seed);
        var races = new RaceTable(content, files, random);
        Services = new(content, seed);
        Habits = new(Services, races, random);
        var start = Services.Now;
        for (var day = 0; day < days; day++)
        {
            Services.Now = start.AddDays(day);
            Habits.Play(timeADay);
            Evenings.Add(new(races.Strength(Services.Profile), Habits.Stars, Services.Balance(CurrencyTypes.COINS),
                Services.Balance(CurrencyTypes.CRYSTALS), Services.Balance(CurrencyTypes.KEYCARDS), Habits.Upgrades, Habits.Waiting()));
        }
    }

    public Services Services { get; }
    public Habits Habits { get; }

    /// <summary>How the player stands at the end of each day.</summary>
    public List<Evening> Evenings { get; } = [];
}
