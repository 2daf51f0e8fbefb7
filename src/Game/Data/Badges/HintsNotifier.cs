namespace Dunetrekka.Game;

/// <summary>How many hints the player hasn't read.</summary>
public sealed class HintsNotifier(UserProgress userProgress) : INotifier
{
    public int TargetsCount => userProgress.OpenedHints.Value.Count - userProgress.ViewedHints.Value.Count;
}
