using System.Numerics;

namespace Dunetrekka.Engine;

/// <summary>Gives the children of its object size and place. Children that are switched off or ignore layouts take no part.</summary>
public abstract class Arranger : Component, ILayout
{
    Margins padding;
    Vector2 alignment = At.Center;
    Wish width, height;

    /// <summary>Room left free at the edges.</summary>
    public Margins Padding { get => padding; set => Set(ref padding, value); }

    /// <summary>Where the content sits while there is room left, see <see cref="At"/>.</summary>
    public Vector2 Alignment { get => alignment; set => Set(ref alignment, value); }

    /// <summary>Whether it takes the width of its content, as long as no stretched anchors and nothing above it give one.</summary>
    public bool FitsWidth { get; set; } = true;

    public bool FitsHeight { get; set; } = true;

    private protected List<Rect> Items { get; } = [];

    internal Wish ContentWish(int axis) => axis == 0 ? width : height;

    void ILayout.Measure(int axis)
    {
        Items.Clear();
        for (var i = 0; i < Object.Children.Count; i++)
            if (Object.Children[i] is { Active: true, Rect: { IsArranged: true } rect }) Items.Add(rect);

        var content = MeasureItems(axis);
        var edges = axis == 0 ? padding.Horizontal : padding.Vertical;
        var wish = content with { Min = content.Min + edges, Preferred = content.Preferred + edges };
        if (axis == 0) width = wish;
        else height = wish;
    }

    void ILayout.Arrange(int axis)
    {
        var rect = Object.Rect!;
        if ((axis == 0 ? FitsWidth : FitsHeight) && rect.AnchorMin[axis] == rect.AnchorMax[axis] && !rect.IsArranged)
        {
            var size = rect.Size;
            size[axis] = Wish.Of(rect, axis).Preferred;
            rect.Size = size;
        }
        ArrangeItems(axis, rect.Size[axis] - (axis == 0 ? padding.Horizontal : padding.Vertical));
    }

    private protected abstract Wish MeasureItems(int axis);

    /// <param name="room">What the padding leaves.</param>
    private protected abstract void ArrangeItems(int axis, float room);

    /// <summary>Places a child by its distance from the left or upper end of the room inside the padding.</summary>
    private protected void Put(Rect item, int axis, float distance, float length)
    {
        if (axis == 0) item.TieTo(Edge.Left, padding.Left + distance, length);
        else item.TieTo(Edge.Top, padding.Top + distance, length);
    }

    /// <summary>The part of the spare room that lies before the content.</summary>
    private protected float SpareBefore(int axis, float spare) => Math.Max(spare, 0) * (axis == 0 ? alignment.X : 1 - alignment.Y);

    private protected void Set<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value)) return;
        field = value;
        Object?.Rect?.MarkLayoutChanged();
    }

    protected override void OnEnabled() => Object.Rect?.MarkLayoutChanged();
}
