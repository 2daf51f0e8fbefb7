namespace Dunetrekka.Contract;

/// <summary>
/// Mission ids begin with their planet's: "l1_m1". Each planet has one endless mission, "l1_el", and may have deliveries, "l1_d1".
/// </summary>
public static class MissionId
{
    public static string Planet(string mission) => PlanetOf(mission).ToString();

    public static string Endless(string planet) => planet + "_el";

    public static IEnumerable<string> Campaign(IEnumerable<string> missions, string planet) =>
        missions.Where(mission => PlanetOf(mission).SequenceEqual(planet) && mission != Endless(planet) && !IsDelivery(mission, planet));

    public static IEnumerable<string> Deliveries(IEnumerable<string> missions, string planet) =>
        missions.Where(mission => IsDelivery(mission, planet));

    static ReadOnlySpan<char> PlanetOf(string mission) => mission.IndexOf('_') is var end and >= 0 ? mission.AsSpan(0, end) : mission;

    static bool IsDelivery(string mission, string planet) => mission.StartsWith(planet + "_d", StringComparison.Ordinal);
}
