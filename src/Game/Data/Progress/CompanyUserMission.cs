namespace Dunetrekka.Game;

/// <summary>A campaign mission that is open to the player.</summary>
public sealed class CompanyUserMission(string id) : BaseUserMission(id)
{
    public CompanyUserMission(SubclassMissionProgress record) : this(record.ID)
    {
        IsCompleted = record.completed;
        Apply(record);
    }

    public int Stars { get; set; }

    public bool HasAllStars => Stars >= RaceRules.MostStars;

    public bool IsCompleted { get; set; }

    /// <summary>The times of the best run in hundredths of a second; the last one is the finish.</summary>
    public List<int> BestTimes { get; set; } = [];

    public override bool HasProgress => LastMileagePositions.Count > 1 || BestTimes.Count > 1 || Stars > 0;

    public override int Seed => 0;

    /// <summary>Takes over what the online services have counted.</summary>
    public void Apply(SubclassMissionProgress record)
    {
        Stars = record.stars;
        BestTimes = record.best_times ?? [];
        TotalTime = record.total_time;
        TotalCoins = record.total_coins;
        TotalMileage = FloatRounding.ToFloatFromInt(record.total_mileage);
        BestMileagePosition = FloatRounding.ToV3FromSubPosition(record.record_position ?? new());
        LastMileagePositions = FloatRounding.ToV3ListFromSubPosition(record.last_positions);
    }
}
