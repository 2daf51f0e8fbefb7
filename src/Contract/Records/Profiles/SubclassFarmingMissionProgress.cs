namespace Dunetrekka.Contract;

public sealed class SubclassFarmingMissionProgress
{
    public required string ID;
    public string? tournament_id;

    /// <summary>When its tournament ends.</summary>
    public int complete_time;

    public int total_time;
    public int total_mileage;
    public int total_coins;
    public int total_crystals;
    public int total_keycards;

    /// <summary>Where each run ended.</summary>
    public required List<SubclassPosition> last_positions;

    public required SubclassPosition record_position;
}
