namespace Dunetrekka.Engine;

/// <summary>
/// A row or a column. Children get the length they prefer if all fit, else something between their minimum and that;
/// flexible ones share what is left over.
/// </summary>
public sealed class Stack : Arranger
{
    /// <summary>From top to bottom instead of from left to right.</summary>
    public bool IsColumn { get; set => Set(ref field, value); }

    public float Spacing { get; set => Set(ref field, value); }

    /// <summary>Whether children fill the whole height of a row, or the width of a column.</summary>
    public bool StretchesItems { get; set => Set(ref field, value); }

    private protected override Wish MeasureItems(int axis)
    {
        float min = 0, preferred = 0, flexible = 0;
        foreach (var (_, wish) in Items)
        {
            min = IsAlong(axis) ? min + wish.Min : Math.Max(min, wish.Min);
            preferred = IsAlong(axis) ? preferred + wish.Preferred : Math.Max(preferred, wish.Preferred);
            flexible = IsAlong(axis) ? flexible + wish.Flexible : Math.Max(flexible, wish.Flexible);
        }
        var gaps = IsAlong(axis) ? Gaps : 0;
        return new(min + gaps, preferred + gaps, flexible);
    }

    private protected override void ArrangeItems(int axis, float room)
    {
        if (IsAlong(axis)) ArrangeAlong(axis, room);
        else ArrangeAcross(axis, room);
    }

    void ArrangeAlong(int axis, float room)
    {
        var (min, preferred, flexible) = MeasureItems(axis);
        var squeeze = room < preferred ? Math.Clamp((room - min) / (preferred - min), 0, 1) : 1;
        var spare = Math.Max(room - preferred, 0);
        var perShare = flexible > 0 ? spare / flexible : 0;

        var distance = flexible > 0 ? 0 : SpareBefore(axis, spare);
        foreach (var (item, wish) in Items)
        {
            var length = wish.Min + (wish.Preferred - wish.Min) * squeeze + wish.Flexible * perShare;
            Put(item, axis, distance, length);
            distance += length + Spacing;
        }
    }

    void ArrangeAcross(int axis, float room)
    {
        foreach (var (item, wish) in Items)
        {
            var length = Math.Max(wish.Min, StretchesItems || wish.Flexible > 0 ? room : Math.Min(wish.Preferred, room));
            Put(item, axis, SpareBefore(axis, room - length), length);
        }
    }

    float Gaps => Spacing * Math.Max(Items.Count - 1, 0);

    bool IsAlong(int axis) => IsColumn == (axis == 1);

    private protected override bool Stretches(int axis) => StretchesItems && !IsAlong(axis);
}
