namespace Dunetrekka.Engine;

/// <summary>Tells the row, column or grid around its object how much room it wants, in place of what the content would say; −1 is no wish.</summary>
public sealed class LayoutElement : Component
{
    float minWidth = -1, minHeight = -1, preferredWidth = -1, preferredHeight = -1, flexibleWidth = -1, flexibleHeight = -1;
    bool ignoresLayout;

    public float MinWidth { get => minWidth; set => Set(ref minWidth, value); }

    public float MinHeight { get => minHeight; set => Set(ref minHeight, value); }

    public float PreferredWidth { get => preferredWidth; set => Set(ref preferredWidth, value); }

    public float PreferredHeight { get => preferredHeight; set => Set(ref preferredHeight, value); }

    /// <summary>Share of the room that is left over.</summary>
    public float FlexibleWidth { get => flexibleWidth; set => Set(ref flexibleWidth, value); }

    public float FlexibleHeight { get => flexibleHeight; set => Set(ref flexibleHeight, value); }

    /// <summary>The wishes of the highest priority count; those of the content itself have 0.</summary>
    public int Priority { get; init; } = 1;

    /// <summary>Leaves place and size to the object itself.</summary>
    public bool IgnoresLayout
    {
        get => ignoresLayout;
        set
        {
            if (ignoresLayout == value) return;
            Object?.Rect?.MarkLayoutChanged();
            ignoresLayout = value;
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
