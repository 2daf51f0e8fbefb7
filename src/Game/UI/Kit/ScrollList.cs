namespace Dunetrekka.Game;

/// <summary>A list that scrolls up and down.</summary>
public sealed class ScrollList(ScrollView scroll, Arranger rows) : Component
{
    public ScrollView Scroll => scroll;

    /// <summary>What the entries are added to.</summary>
    public Arranger Rows => rows;
}
