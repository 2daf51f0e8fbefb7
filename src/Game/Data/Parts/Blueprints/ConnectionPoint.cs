using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>A screw in the middle of a cell's edge, by which a part holds on to its neighbour there.</summary>
public readonly record struct ConnectionPoint(string Body, Vector2 Place)
{
    public const float Radius = 0.2f;

    /// <param name="side">
    /// "left", "right", "top" or "bottom" for all cells along that side, "left 1" for one of them, counted from the left or the bottom.
    /// </param>
    public static IEnumerable<Vector2> PlacesAt(string side, (int Width, int Height) cells)
    {
        var words = side.Split(' ');
        var (length, place) = words[0] switch
        {
            "left" => (cells.Height, (Func<float, Vector2>)(along => new(0, along))),
            "right" => (cells.Height, along => new(cells.Width, along)),
            "top" => (cells.Width, along => new(along, cells.Height)),
            "bottom" => (cells.Width, along => new(along, 0)),
            _ => throw new FormatException($"\"{side}\" is no side."),
        };
        var numbers = words.Length == 1 ? Enumerable.Range(1, length) : [int.Parse(words[1])];
        return numbers.Select(number => number <= length
            ? place(number - 0.5f) - new Vector2(cells.Width, cells.Height) / 2
            : throw new FormatException($"There is no cell \"{side}\"."));
    }
}
