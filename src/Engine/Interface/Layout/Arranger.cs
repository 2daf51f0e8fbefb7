using System.Numerics;

namespace Dunetrekka.Engine;

/// <summary>Gives the children of its object size and place. Children that are switched off or ignore layouts take no part.</summary>
public abstract class Arranger : Component, ILayout
{
    Wish width, height;
    int measuredAxis;

    /// <summary>Room left free at the edges.</summary>
    public Margins Padding { get; set => Set(ref field, value); }

    /// <summary>Where the content sits while there is room left, see <see cref="At"/>.</summary>
    public Vector2 Alignment { get; set => Set(ref field, value); } = At.Center;

    /// <summary>Whether it takes the width of its content, as long as no stretched anchors and nothing above it give one.</summary>
    public bool FitsWidth { get; set => Set(ref field, value); } = true;

    public bool FitsHeight { get; set => Set(ref field, value); } = true;

    /// <summary>The children that take part, with their wishes along the axis that is being laid out.</summary>
    private protected List<(Rect Rect, Wish Wish)> Items { get; } = [];

    internal Wish ContentWish(int axis) => axis == 0 ? width : height;

    void ILayout.Measure(int axis)
    {
        measuredAxis = axis;
        Items.Clear();
        for (var i = 0; i < Object.Children.Count; i++)
            if (Object.Children[i] is { Active: true, Rect: { IsArranged: true } rect })
                Items.Add((rect, Wish.Of(rect, axis, Stretches(axis))));

        var content = MeasureItems(axis);
        var edges = axis == 0 ? Padding.Horizontal : Padding.Vertical;
        var wish = content with { Min = content.Min + edges, Preferred = content.Preferred + edges };
        if (axis == 0) width = wish;
        else height = wish;
    }

    void ILayout.Arrange(int axis)
    {
        // A scroll view lays its content out within a layout, which leaves the wishes for the other axis.
        if (measuredAxis != axis) ((ILayout)this).Measure(axis);
        var rect = Object.Rect!;
        if ((axis == 0 ? FitsWidth : FitsHeight) && rect.AnchorMin[axis] == rect.AnchorMax[axis] && !rect.IsArranged)
        {
            var size = rect.Size;
            size[axis] = Wish.Of(rect, axis).Preferred;
            rect.Size = size;
        }
        ArrangeItems(axis, rect.Size[axis] - (axis == 0 ? Padding.Horizontal : Padding.Vertical));
    }

    /// <summary>Whether all children are as long as there is room.</summary>
    private protected virtual bool Stretches(int axis) => false;

    private protected abstract Wish MeasureItems(int axis);

    /// <param name="room">What the padding leaves.</param>
    private protected abstract void ArrangeItems(int axis, float room);

    /// <summary>Places a child by its distance from the left or upper end of the room inside the padding.</summary>
    private protected void Put(Rect item, int axis, float distance, float length)
    {
        if (axis == 0) item.TieTo(Edge.Left, Padding.Left + distance, length);
        else item.TieTo(Edge.Top, Padding.Top + distance, length);
    }

    /// <summary>The part of the spare room that lies before the content.</summary>
    private protected float SpareBefore(int axis, float spare) => Math.Max(spare, 0) * (axis == 0 ? Alignment.X : 1 - Alignment.Y);

    private protected void Set<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value)) return;
        field = value;
        Object?.Rect?.MarkLayoutChanged();
    }

    protected override void OnEnabled() => Object.Rect?.MarkLayoutChanged();
}
