namespace Dunetrekka.Engine;

/// <summary>Tells how much room its object wants in a layout, in place of what the content would say; −1 is no wish.</summary>
public sealed class LayoutElement : Component
{
    public float MinWidth { get; set => Set(ref field, value); } = -1;

    public float MinHeight { get; set => Set(ref field, value); } = -1;

    public float PreferredWidth { get; set => Set(ref field, value); } = -1;

    public float PreferredHeight { get; set => Set(ref field, value); } = -1;

    /// <summary>Share of the room that is left over.</summary>
    public float FlexibleWidth { get; set => Set(ref field, value); } = -1;

    public float FlexibleHeight { get; set => Set(ref field, value); } = -1;

    /// <summary>The wishes of the highest priority count; those of the content itself have 0.</summary>
    public int Priority { get; init; } = 1;

    /// <summary>Leaves place and size to the object itself.</summary>
    public bool IgnoresLayout
    {
        get;
        set
        {
            if (field == value) return;
            // Once for the row that loses it or gets it back, once for itself.
            Object?.Rect?.MarkLayoutChanged();
            field = value;
            Object?.Rect?.MarkLayoutChanged();
        }
    }

    protected override void OnEnabled() => Object.Rect?.MarkLayoutChanged();

    protected override void OnDisabled() => Object.Rect?.MarkLayoutChanged();

    void Set(ref float field, float value)
    {
        if (field == value) return;
        field = value;
        Object?.Rect?.MarkLayoutChanged();
    }
}
