namespace Dunetrekka.Game;

/// <summary>How many hints the player hasn't read, of those that the book can show.</summary>
public sealed class HintsNotifier(UserProgress userProgress) : INotifier
{
    public int TargetsCount => userProgress.OpenedHints.Value.Except(userProgress.ViewedHints.Value)
        .Count(id => ConstructorHintsManager.Instance.TryGetGameItemByID(id, out _));
}
