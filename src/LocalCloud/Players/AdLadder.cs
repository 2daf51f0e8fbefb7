namespace Dunetrekka.LocalCloud;

/// <summary>The chests that a day's ads opened.</summary>
sealed class AdLadder
{
    public int Day { get; init; }
    public int Watched { get; set; }
    public List<string> Taken { get; } = [];
}
