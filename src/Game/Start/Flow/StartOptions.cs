using System.Globalization;

namespace Dunetrekka.Game;

/// <summary>What the command line asks for.</summary>
/// <param name="SeasonEnd">Of the festive season, as the preferences keep it.</param>
public sealed record StartOptions(string? SeasonEnd = null, bool OffersCheats = false)
{
    public const string Usage = """
        Options:
          --season-end YYYY-MM-DD  keeps the festive season with its roulette open until that day, from now on
          --debug                  F1 opens a console with cheats; release builds have none
        """;

    /// <summary>Reads the command line; none for an unknown option or an unreadable date.</summary>
    public static StartOptions? Read(string[] words) => words switch
    {
        [] => new(),
        ["--debug", .. var rest] when Read(rest) is { } others => others with { OffersCheats = true },
        ["--season-end", var day, .. var rest] when IsDay(day) && Read(rest) is { } others => others with { SeasonEnd = others.SeasonEnd ?? day },
        _ => null,
    };

    public void Store()
    {
        if (SeasonEnd is null) return;
        App.Preferences.Set(PrefsPresets.SeasonEnd, SeasonEnd);
        App.Preferences.Save();
    }

    static bool IsDay(string text) => DateOnly.TryParseExact(text, "yyyy-MM-dd", CultureInfo.InvariantCulture, DateTimeStyles.None, out _);
}
