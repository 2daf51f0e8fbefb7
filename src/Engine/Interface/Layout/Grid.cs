using System.Numerics;

namespace Dunetrekka.Engine;

/// <summary>Tiles of one size in lines from the upper left.</summary>
public sealed class Grid : Arranger
{
    public Vector2 CellSize { get; set => Set(ref field, value); } = new(100);

    public Vector2 Spacing { get; set => Set(ref field, value); }

    /// <summary>Tiles in a line; 0 takes as many as fit.</summary>
    public int Columns { get; set => Set(ref field, value); }

    private protected override Wish MeasureItems(int axis)
    {
        if (axis == 1) return new(Length(axis, Lines), Length(axis, Lines), 0);
        var width = Length(axis, Columns > 0 ? Columns : Items.Count);
        return new(Columns > 0 ? width : CellSize.X, width, 0);
    }

    private protected override void ArrangeItems(int axis, float room)
    {
        var inLine = InLine;
        var before = SpareBefore(axis, room - Length(axis, axis == 0 ? Math.Min(inLine, Items.Count) : Lines));
        for (var i = 0; i < Items.Count; i++)
            Put(Items[i].Rect, axis, before + (axis == 0 ? i % inLine : i / inLine) * (CellSize + Spacing)[axis], CellSize[axis]);
    }

    int InLine => Columns > 0 ? Columns : Math.Max(1, (int)((Room + Spacing.X + 0.01f) / (CellSize + Spacing).X));

    int Lines => (Items.Count + InLine - 1) / InLine;

    float Room => Object.Rect!.Width - Padding.Horizontal;

    float Length(int axis, int cells) => Math.Max(0, cells * (CellSize + Spacing)[axis] - Spacing[axis]);
}
