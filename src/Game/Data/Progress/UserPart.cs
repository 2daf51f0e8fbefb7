using R3;

namespace Dunetrekka.Game;

/// <summary>A part that the player owns.</summary>
public sealed class UserPart(RoverPartDataItem rpdi, int level, int count, bool extra)
{
    public RoverPartDataItem RPDI => rpdi;

    public ReactiveProperty<int> Level { get; } = new(level);

    /// <summary>How many copies may be placed.</summary>
    public ReactiveProperty<int> Count { get; } = new(count);

    /// <summary>Whether the player has bought its extra.</summary>
    public ReactiveProperty<bool> Extra { get; } = new(extra);

    /// <summary>The next level that brings copies, -1 when none does.</summary>
    public int NextLevelToIncrementCount => PartRules.NextLevelWithCopies(rpdi.Amount, Level.Value);

    public bool PartCountCanBeIncreased => NextLevelToIncrementCount >= 0;

    public void UpLevel()
    {
        IncCount();
        Level.Value++;
    }

    public void UnlockExtra() => Extra.Value = true;

    /// <summary>Adds the copies that the next level brings. Whoever has none gets one.</summary>
    public void IncCount() => Count.Value += PartRules.CopiesOfNext(rpdi.Amount, Level.Value, Count.Value);
}
