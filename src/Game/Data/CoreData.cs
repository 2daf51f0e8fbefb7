namespace Dunetrekka.Game;

/// <summary>What the start of the game loads, for everybody to reach.</summary>
public static class CoreData
{
    public const string APP_VERSION = "1.5.1";

    static readonly PerRun<UserProgress?> basicUserProgress = new((UserProgress?)null);

    /// <summary>None until the player's progress was loaded.</summary>
    public static UserProgress? BasicUserProgress
    {
        get => basicUserProgress.Value;
        set => basicUserProgress.Value = value;
    }
}
