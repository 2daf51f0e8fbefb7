namespace Dunetrekka.Engine;

/// <summary>Keeps its rectangle, a child of the root canvas, clear of notches and rounded corners.</summary>
public class SafeAreaContainerUI : ScreenFitter
{
    /// <summary>Raised after each fit.</summary>
    public event Action? OnViewRescale;

    /// <summary>Leaves the left and the right edge where they are.</summary>
    public bool IgnoreWidth { get; init; }

    public bool IgnoreHeight { get; init; }

    public virtual void ApplySafeArea()
    {
        var (rect, screen, safe) = (Object.Rect!, App.Screen.Size, App.Screen.SafeArea);
        var (min, max, offset, extra) = (rect.AnchorMin, rect.AnchorMax, rect.AnchoredPosition, rect.SizeDelta);
        if (!IgnoreWidth) (min.X, max.X, offset.X, extra.X) = (safe.Min.X / screen.X, safe.Max.X / screen.X, 0, 0);
        if (!IgnoreHeight) (min.Y, max.Y, offset.Y, extra.Y) = (safe.Min.Y / screen.Y, safe.Max.Y / screen.Y, 0, 0);
        rect.Set(min, max, rect.Pivot, offset, extra);
        OnViewRescale?.Invoke();
    }

    private protected sealed override void Fit() => ApplySafeArea();
}
