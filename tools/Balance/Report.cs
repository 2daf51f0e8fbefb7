using Dunetrekka.LocalCloud;

namespace Dunetrekka.Balance;

/// <summary>Prints how the economy treated some players: the middle one's value, for each value.</summary>
static class Report
{
    public static void Print(List<Life> lives, GameContent content)
    {
        Console.WriteLine($"First upgrade after {Middle(lives, life => life.Habits.FirstUpgrade?.Races ?? 0)} races, "
            + $"{Middle(lives, life => life.Habits.FirstUpgrade?.Played.TotalMinutes ?? 0):0} minutes.");
        PrintPlanets(lives, content.Config);
        PrintDays(lives);
        PrintLedger(lives);
        foreach (var refusal in lives.SelectMany(life => life.Services.Refusals).Distinct()) Console.WriteLine(refusal);
    }

    static void PrintPlanets(List<Life> lives, SubGameConfig config)
    {
        Console.WriteLine("\nplanet     opens after hours of play (first to last player)");
        foreach (var (planet, values) in config.Locations)
        {
            var times = lives.Select(life => life.Habits.PlanetsOpened.GetValueOrDefault(planet, TimeSpan.MaxValue)).Order().ToList();
            Console.WriteLine($"{values.Biome,-10} {Text(times[times.Count / 2])} ({Text(times[0])} to {Text(times[^1])})");
        }

        static string Text(TimeSpan time) => time == TimeSpan.MaxValue ? "never" : $"{time.TotalHours:0.0}";
    }

    static void PrintDays(List<Life> lives)
    {
        Console.WriteLine("\n day strength stars  coins crystals keycards upgrades  waiting for coins, for cards");
        for (var day = 1; day <= lives[0].Evenings.Count; day++)
        {
            if (day > 7 && day % 7 != 0) continue;
            Console.WriteLine($"{day,4} {Of(at => at.Strength),8:0.0} {Of(at => at.Stars),5} {Of(at => at.Coins),6} "
                + $"{Of(at => at.Crystals),8} {Of(at => at.Keycards),8} {Of(at => at.Upgrades),8} "
                + $"{Of(at => at.Waiting.Coins),18} {Of(at => at.Waiting.Cards),10}");

            double Of(Func<Evening, double> value) => Middle(lives, life => value(life.Evenings[day - 1]));
        }
    }

    /// <summary>Here the values are means, so that they add up.</summary>
    static void PrintLedger(List<Life> lives)
    {
        Console.WriteLine("\ncame and went in all             coins crystals keycards");
        var operations = lives.SelectMany(life => life.Services.Ledger)
            .GroupBy(entry => entry.Key.Operation, entry => (entry.Key.Currency, entry.Value));
        foreach (var entries in operations.OrderByDescending(entries => Of(entries, CurrencyTypes.COINS)))
            Console.WriteLine($"{entries.Key["profile_".Length..],-30} {Of(entries, CurrencyTypes.COINS),7} "
                + $"{Of(entries, CurrencyTypes.CRYSTALS),8} {Of(entries, CurrencyTypes.KEYCARDS),8}");

        int Of(IEnumerable<(CurrencyTypes Currency, int Amount)> entries, CurrencyTypes currency) =>
            entries.Where(entry => entry.Currency == currency).Sum(entry => entry.Amount) / lives.Count;
    }

    static double Middle(List<Life> lives, Func<Life, double> value) => lives.Select(value).Order().ElementAt(lives.Count / 2);
}
