using System.Globalization;
using Newtonsoft.Json;

namespace Dunetrekka.LocalCloud;

/// <summary>A week on an endless mission: "2024-03-04T12:00:00Z|7dft|l1_el|local".</summary>
static class Tournament
{
    /// <summary>Noon, since the game counts Monday's midnight to the season before.</summary>
    public static string Id(string mission, int time) =>
        $"{DateTimeOffset.FromUnixTimeSeconds(Periods.WeekStart(time)).AddHours(12):yyyy-MM-ddTHH:mm:ssZ}|7dft|{mission}|local";

    public static string Mission(string id) => id.Split('|').ElementAtOrDefault(2) ?? "";

    public static int End(string id) =>
        Periods.WeekEnd((int)DateTimeOffset.Parse(id.Split('|')[0], CultureInfo.InvariantCulture).ToUnixTimeSeconds());

    /// <summary>The last place of each tier, and the tier's reward.</summary>
    public static Dictionary<int, string> Rewards(SubLocationsConfig location) =>
        JsonConvert.DeserializeObject<Dictionary<int, string>>(location.FarmingRewards) ?? [];
}
