using System.Numerics;

namespace Dunetrekka.Engine;

/// <summary>Tiles of one size in lines from the upper left.</summary>
public sealed class Grid : Arranger
{
    Vector2 cellSize = new(100);
    Vector2 spacing;
    int columns;

    public Vector2 CellSize { get => cellSize; set => Set(ref cellSize, value); }

    public Vector2 Spacing { get => spacing; set => Set(ref spacing, value); }

    /// <summary>Tiles in a line; 0 takes as many as fit.</summary>
    public int Columns { get => columns; set => Set(ref columns, value); }

    private protected override Wish MeasureItems(int axis)
    {
        if (axis == 1) return Fixed(axis, (Items.Count + ColumnsNow - 1) / ColumnsNow);
        return columns > 0 ? Fixed(axis, columns) : Fixed(axis, Items.Count) with { Min = cellSize.X };
    }

    private protected override void ArrangeItems(int axis, float room)
    {
        var inLine = ColumnsNow;
        var before = SpareBefore(axis, room - Fixed(axis, axis == 0 ? Math.Min(inLine, Items.Count) : (Items.Count + inLine - 1) / inLine).Min);
        for (var i = 0; i < Items.Count; i++)
            Put(Items[i], axis, before + (axis == 0 ? i % inLine : i / inLine) * (cellSize[axis] + spacing[axis]), cellSize[axis]);
    }

    int ColumnsNow => columns > 0 ? columns : Math.Max(1, (int)((Object.Rect!.Width - Padding.Horizontal + spacing.X + 0.01f) / (cellSize.X + spacing.X)));

    Wish Fixed(int axis, int cells)
    {
        var length = Math.Max(0, cells * (cellSize[axis] + spacing[axis]) - spacing[axis]);
        return new(length, length, 0);
    }
}
