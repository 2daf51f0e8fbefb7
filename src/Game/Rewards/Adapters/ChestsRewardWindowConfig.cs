using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>Rewards that come in chests.</summary>
public sealed class ChestsRewardWindowConfig : RewardWindowConfig
{
    public UiWindows OpenedFromUIWindow { get; init; }

    /// <summary>Where the first chest stood in the race results.</summary>
    public Vector2 StartPosition { get; init; }
}
