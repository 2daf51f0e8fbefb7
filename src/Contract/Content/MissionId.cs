namespace Dunetrekka.Contract;

/// <summary>Mission ids begin with their planet's: "l1_m1"; each planet has one endless mission, "l1_el".</summary>
public static class MissionId
{
    public static string Planet(string mission) => mission.Split('_')[0];

    public static string Endless(string planet) => planet + "_el";

    public static IEnumerable<string> Campaign(IEnumerable<string> missions, string planet) =>
        missions.Where(mission => Planet(mission) == planet && mission != Endless(planet));
}
