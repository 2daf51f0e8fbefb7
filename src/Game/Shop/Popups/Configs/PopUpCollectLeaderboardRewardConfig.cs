namespace Dunetrekka.Game;

/// <summary>What the player has won in tournaments that are over.</summary>
public sealed class PopUpCollectLeaderboardRewardConfig : BaseWindowConfig
{
    public required List<CompositeResource> Rewards { get; init; }

    public required List<SubclassTournamentPosition> UserRecords { get; init; }
}
