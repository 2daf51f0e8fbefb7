using System.Numerics;

namespace Dunetrekka.Engine;

/// <summary>The scrollbars, and the room they take from the view.</summary>
public sealed partial class StrongScrollRect : ILayout
{
    bool isLaidOut;

    public Scrollbar? HorizontalScrollbar
    {
        get;
        set => Connect(ref field, value, SetHorizontalNormalizedPosition);
    }

    public Scrollbar? VerticalScrollbar
    {
        get;
        set => Connect(ref field, value, SetVerticalNormalizedPosition);
    }

    public ScrollbarVisibility HorizontalScrollbarVisibility { get; set => Change(ref field, value); }

    public ScrollbarVisibility VerticalScrollbarVisibility { get; set => Change(ref field, value); }

    /// <summary>Gap between the view and the bar below it.</summary>
    public float HorizontalScrollbarSpacing { get; set => Change(ref field, value); }

    public float VerticalScrollbarSpacing { get; set => Change(ref field, value); }

    bool HorizontalExpands => Expands(HorizontalScrollbar, HorizontalScrollbarVisibility);

    bool VerticalExpands => Expands(VerticalScrollbar, VerticalScrollbarVisibility);

    float RoomBelow => HorizontalScrollbar!.Object.Rect!.Height + HorizontalScrollbarSpacing;

    float RoomBeside => VerticalScrollbar!.Object.Rect!.Width + VerticalScrollbarSpacing;

    void ILayout.Arrange(int axis)
    {
        if (axis == 0) ArrangeView();
        else
        {
            // The view may get its height only now.
            Measure();
            if (VerticalExpands && IsScrollingNeeded(1) != Viewport!.SizeDelta.X < 0) ArrangeView();
            ArrangeBars();
        }
    }

    void ILayout.AfterLayout()
    {
        Measure();
        UpdateBars(Vector2.Zero);
        Remember();
    }

    /// <summary>Gives the view all the room that the bars leave. Its pivot stays, which tells from where it shrinks.</summary>
    void ArrangeView()
    {
        if (!HorizontalExpands && !VerticalExpands) return;
        Viewport!.Set(Vector2.Zero, Vector2.One, Viewport.Pivot, Vector2.Zero, Vector2.Zero);
        ArrangeContent();
        if (VerticalExpands && IsScrollingNeeded(1))
        {
            Viewport.SizeDelta = new(-RoomBeside, 0);
            ArrangeContent();
        }
        if (!HorizontalExpands || !IsScrollingNeeded(0)) return;

        Viewport.SizeDelta = Viewport.SizeDelta with { Y = -RoomBelow };
        Measure();
        if (VerticalExpands && IsScrollingNeeded(1) && Viewport.SizeDelta.X == 0) Viewport.SizeDelta = new(-RoomBeside, -RoomBelow);
    }

    void ArrangeContent()
    {
        if (Content.IsAlive()) App.Interface.LayOutNow(Content);
        Measure();
    }

    /// <summary>Lets the bars end where they would meet.</summary>
    void ArrangeBars()
    {
        Measure();
        if (VerticalExpands && HorizontalScrollbar is not null)
            Stretch(HorizontalScrollbar.Object.Rect!, 0, IsScrollingNeeded(1) ? RoomBeside : 0);
        if (HorizontalExpands && VerticalScrollbar is not null)
            Stretch(VerticalScrollbar.Object.Rect!, 1, IsScrollingNeeded(0) ? RoomBelow : 0);
    }

    static void Stretch(Rect bar, int axis, float shorter)
    {
        var (min, max) = (bar.AnchorMin, bar.AnchorMax);
        var (position, size) = (bar.AnchoredPosition, bar.SizeDelta);
        (min[axis], max[axis]) = (0, 1);
        (position[axis], size[axis]) = (0, -shorter);
        bar.Set(min, max, bar.Pivot, position, size);
    }

    void ShowNeededBars()
    {
        Show(VerticalScrollbar, VerticalScrollbarVisibility == ScrollbarVisibility.Permanent ? Vertical : IsScrollingNeeded(1));
        Show(HorizontalScrollbar, HorizontalScrollbarVisibility == ScrollbarVisibility.Permanent ? Horizontal : IsScrollingNeeded(0));
    }

    static void Show(Scrollbar? bar, bool visible)
    {
        if (bar is not null) bar.Object.Active = visible;
    }

    void UpdateBars(Vector2 overshoot)
    {
        Update(HorizontalScrollbar, 0, overshoot);
        Update(VerticalScrollbar, 1, overshoot);
    }

    void Update(Scrollbar? bar, int axis, Vector2 overshoot)
    {
        if (bar is null) return;
        var length = contentArea.Size[axis];
        bar.Size = length > 0 ? (viewArea.Size[axis] - Math.Abs(overshoot[axis])) / length : 1;
        bar.SetQuietly(NormalizedPositionOn(axis));
    }

    bool IsScrollingNeeded(int axis) => contentArea.Size[axis] > viewArea.Size[axis] + Tolerance;

    /// <summary>A bar takes room from the view when both, and the other bar, lie side by side right below this object.</summary>
    bool Expands(Scrollbar? bar, ScrollbarVisibility visibility) =>
        bar is not null && visibility == ScrollbarVisibility.AutoHideAndExpandViewport && Viewport?.Object.Parent == Object
        && IsChild(HorizontalScrollbar) && IsChild(VerticalScrollbar);

    bool IsChild(Scrollbar? bar) => bar is null || bar.Object.Parent == Object;

    public void SetHorizontalNormalizedPosition(float value)
    {
        if (IsRunning) HorizontalNormalizedPosition = value;
    }

    public void SetVerticalNormalizedPosition(float value)
    {
        if (IsRunning) VerticalNormalizedPosition = value;
    }

    void Connect(ref Scrollbar? field, Scrollbar? bar, Action<float> scroll)
    {
        if (field is not null) field.ValueChanged -= scroll;
        if (bar is not null) bar.ValueChanged += scroll;
        Change(ref field, bar);
    }

    /// <summary>Sizes are right only after a first layout.</summary>
    void EnsureLaidOut()
    {
        if (isLaidOut || !IsRunning) return;
        isLaidOut = true;
        App.Interface.LayOutNow();
    }

    void Change<T>(ref T field, T value)
    {
        field = value;
        Object?.Rect?.MarkLayoutChanged();
    }
}
