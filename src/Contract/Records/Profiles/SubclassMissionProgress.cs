namespace Dunetrekka.Contract;

public sealed class SubclassMissionProgress
{
    public required string ID;
    public bool completed;
    public int stars;
    public int total_time;
    public int total_mileage;
    public int total_coins;

    /// <summary>Where each run ended.</summary>
    public List<SubclassPosition>? last_positions;

    public SubclassPosition? record_position;

    /// <summary>Times of the best run, in hundredths of a second.</summary>
    public List<int>? best_times;

    public long seed;
}
