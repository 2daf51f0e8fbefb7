using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>The cells that rovers are built in, measured from the middle of the grid.</summary>
public static class Lattice
{
    public const int Columns = 10, Rows = 5;

    /// <summary>Degrees.</summary>
    public const int QuarterTurn = 90;

    public static Bounds Area => Bounds.Around(default, new(Columns, Rows));

    /// <summary>
    /// Where a part of that many cells stands when its middle is held at a point. The axes have opposite rules, because the middle
    /// of the grid lies between two columns, but within a row.
    /// </summary>
    public static Vector2 Snap(Vector2 point, (int Width, int Height) cells)
    {
        var snapped = new Vector2(
            HasMiddleCell(cells.Width) ? MathF.Floor(point.X) + 0.5f : MathF.Round(point.X),
            HasMiddleCell(cells.Height) ? MathF.Round(point.Y) : MathF.Floor(point.Y) + 0.5f);
        var room = (Area.Size - new Vector2(cells.Width, cells.Height)) / 2;
        return Vector2.Clamp(snapped, -room, room);
    }

    public static bool HasMiddleCell(int sizeInCells) => sizeInCells % 2 == 1;

    /// <summary>The cells of a part once it is turned by some quarters.</summary>
    public static (int Width, int Height) Turned((int Width, int Height) cells, int degrees) =>
        degrees % 180 == 0 ? cells : (cells.Height, cells.Width);

    public static Bounds AreaOf(Vector2 middle, (int Width, int Height) cells) => Bounds.Around(middle, new(cells.Width, cells.Height));

    /// <summary>All places of a part, from the lower left.</summary>
    public static IEnumerable<Vector2> PlacesFor((int Width, int Height) cells) =>
        from row in Enumerable.Range(0, Rows - cells.Height + 1)
        from column in Enumerable.Range(0, Columns - cells.Width + 1)
        select Area.Min + new Vector2(column + cells.Width / 2f, row + cells.Height / 2f);
}
