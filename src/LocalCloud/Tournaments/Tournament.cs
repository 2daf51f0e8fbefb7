using System.Globalization;
using Newtonsoft.Json;

namespace Dunetrekka.LocalCloud;

/// <summary>The week and the rewards of a <see cref="TournamentId"/>.</summary>
static class Tournament
{
    /// <summary>Noon, since the game counts Monday's midnight to the season before.</summary>
    public static string Id(string mission, long time) =>
        $"{DateTimeOffset.FromUnixTimeSeconds(Periods.WeekStart(time)).AddHours(12):yyyy-MM-ddTHH:mm:ssZ}|7dft|{mission}|local";

    public static long End(string id) =>
        Periods.WeekEnd(DateTimeOffset.Parse(TournamentId.Date(id), CultureInfo.InvariantCulture).ToUnixTimeSeconds());

    /// <summary>Whether it makes way for the present one.</summary>
    public static bool IsOver(string id, long now) => Periods.IsOver(Periods.Day(End(id)) - 7, days: 7, now);

    /// <summary>The last place of each tier, and the tier's reward.</summary>
    public static Dictionary<int, string> Rewards(SubLocationsConfig location) =>
        JsonConvert.DeserializeObject<Dictionary<int, string>>(location.FarmingRewards) ?? [];
}
