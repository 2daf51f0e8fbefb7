namespace Dunetrekka.Game;

/// <summary>A list that scrolls up and down, or sideways.</summary>
public sealed class ScrollList(StrongScrollRect scroll, Arranger rows) : Component
{
    public StrongScrollRect Scroll => scroll;

    /// <summary>What the entries are added to.</summary>
    public Arranger Rows => rows;
}
