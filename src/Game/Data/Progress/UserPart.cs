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
}
