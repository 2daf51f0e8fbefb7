namespace Dunetrekka.Game;

/// <summary>How a race ended, beside the player's best on its track.</summary>
public sealed class LevelEndWindowConfig : BaseWindowConfig
{
    public RaceEndReason EndReason { get; init; }
    public string HintText { get; init; } = "";
    public string EndText { get; init; } = "";
    public string LocationName { get; init; } = "";
    public bool IsNewMileageRecord { get; init; }
    public float Mileage { get; init; }
    public float BestMileage { get; init; }
    public bool IsNewBestTime { get; init; }
    public TimeSpan RaceTime { get; init; }
    public TimeSpan BestTime { get; init; }
    public int Coins { get; init; }
    public int Exp { get; init; }
}
