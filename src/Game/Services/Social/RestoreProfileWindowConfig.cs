namespace Dunetrekka.Game;

/// <summary>Sums up another profile that the player's account at the game services has.</summary>
public sealed class RestoreProfileWindowConfig : BaseWindowConfig
{
    /// <summary>The player's name in the other profile.</summary>
    public required string ID { get; init; }

    public required int ttl_stars { get; init; }
    public required int ttl_mission_count { get; init; }
    public required int ttl_rover_parts_count { get; init; }
    public required List<SubclassCurrency> wallet { get; init; }
}
