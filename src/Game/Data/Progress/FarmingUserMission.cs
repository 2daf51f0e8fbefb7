namespace Dunetrekka.Game;

/// <summary>An endless mission, and the player's tournament on it.</summary>
public sealed class FarmingUserMission : BaseUserMission
{
    public FarmingUserMission(SubclassFarmingMissionProgress record) : base(record.ID)
    {
        TournamentId = record.tournament_id ?? "";
        CompleteTime = record.complete_time;
        TotalTime = record.total_time;
        TotalMileage = FloatRounding.ToFloatFromInt(record.total_mileage);
        TotalCoins = record.total_coins;
        TotalCrystals = record.total_crystals;
        TotalKeycards = record.total_keycards;
        BestMileagePosition = FloatRounding.ToV3FromSubPosition(record.record_position);
        LastMileagePositions = FloatRounding.ToV3ListFromSubPosition(record.last_positions);
    }

    public string TournamentId { get; }

    /// <summary>When the tournament ends, in seconds since 1970.</summary>
    public int CompleteTime { get; }

    public int TotalCrystals { get; set; }

    public int TotalKeycards { get; set; }

    public override bool HasProgress => LastMileagePositions.Count > 1;

    /// <summary>What the track is made from: the same for everybody in the tournament.</summary>
    public override int Seed => CompleteTime;
}
