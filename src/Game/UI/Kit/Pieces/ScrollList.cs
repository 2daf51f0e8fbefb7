namespace Dunetrekka.Game;

/// <summary>A list that scrolls up and down, or sideways.</summary>
public sealed class ScrollList(StrongScrollRect scroll, Arranger rows) : Component
{
    public StrongScrollRect Scroll => scroll;

    /// <summary>What the entries are added to.</summary>
    public Arranger Rows => rows;

    /// <summary>Leaves out the scroll bar, for a list whose cut-off entries say enough.</summary>
    public ScrollList WithoutBar()
    {
        (scroll.HorizontalScrollbar ?? scroll.VerticalScrollbar)!.Object.Active = false;
        scroll.HorizontalScrollbar = scroll.VerticalScrollbar = null;
        return this;
    }

    /// <summary>Brings an entry as near to the middle as the list's ends allow. The list must be laid out.</summary>
    public void Reveal(Component? entry)
    {
        var content = scroll.Content!;
        var axis = scroll.Vertical ? 1 : 0;
        var view = scroll.ViewRect.Size[axis];
        var way = (content.Size - scroll.ViewRect.Size)[axis];
        if (entry is null || way <= 0) return;
        var middle = (content.Object.WorldToLocal(entry.Object.Rect!.WorldCenter) - content.Area.Min)[axis];
        var share = Math.Clamp((middle - view / 2) / way, 0, 1);
        scroll.StopMovement();
        if (scroll.Vertical) scroll.VerticalNormalizedPosition = share;
        else scroll.HorizontalNormalizedPosition = share;
    }
}
