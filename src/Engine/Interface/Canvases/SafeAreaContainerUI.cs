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
        var rect = Object.Rect!;
        var screen = App.Screen.Size;
        var safe = App.Screen.SafeArea;
        var (min, max) = (rect.AnchorMin, rect.AnchorMax);
        var offset = rect.AnchoredPosition;
        var extra = rect.SizeDelta;
        if (!IgnoreWidth)
        {
            (min.X, max.X) = (safe.Min.X / screen.X, safe.Max.X / screen.X);
            offset.X = 0;
            extra.X = 0;
        }
        if (!IgnoreHeight)
        {
            (min.Y, max.Y) = (safe.Min.Y / screen.Y, safe.Max.Y / screen.Y);
            offset.Y = 0;
            extra.Y = 0;
        }
        rect.Set(min, max, rect.Pivot, offset, extra);
        OnViewRescale?.Invoke();
    }

    private protected sealed override void Fit() => ApplySafeArea();
}
