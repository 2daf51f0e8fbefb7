using System.Globalization;

namespace Dunetrekka.Game;

/// <summary>Keeps on the device when the player has seen or taken an offer.</summary>
static class OfferMarks
{
    public static bool Has(string offer) => App.Preferences.Has(Key(offer));

    /// <summary>Whether the mark is missing or holds nothing.</summary>
    public static bool IsEmpty(string offer) => App.Preferences.GetText(Key(offer)) == "";

    /// <summary>
    /// None when the mark has no time or is missing. One that lies more than a week ahead was set while the clock was wrong, and counts
    /// as old.
    /// </summary>
    public static DateTime? TimeOf(string offer)
    {
        if (!DateTime.TryParse(App.Preferences.GetText(Key(offer)), CultureInfo.InvariantCulture, out var time)) return null;
        return (time.Date - TimeManager.Instance.RealUtcTime.Date).Days > 7 ? default(DateTime) : time;
    }

    public static void Set(string offer) =>
        App.Preferences.Set(Key(offer), TimeManager.Instance.RealUtcTime.ToString(CultureInfo.InvariantCulture));

    /// <summary>A mark without a time.</summary>
    public static void SetEmpty(string offer) => App.Preferences.Set(Key(offer), "");

    static string Key(string offer) => PrefsPresets.NotifiedOffers + offer;
}
