namespace Dunetrekka.Contract;

/// <summary>A week on an endless mission: "2024-03-04T12:00:00Z|7dft|l1_el|local".</summary>
public static class TournamentId
{
    /// <summary>The moment of the week that stands in the id, as it is written.</summary>
    public static string Date(string id) => id.Split('|')[0];

    public static string Mission(string id) => id.Split('|').ElementAtOrDefault(2) ?? "";
}
