using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>A part of the playground's rover: its art, and its lower left cell and size on the grid.</summary>
sealed record ToyPart(string Art, int Column, int Row, int Width = 1, int Height = 1)
{
    public Vector2 Center => new(Column + Width / 2f, Row + Height / 2f);

    public bool Touches(ToyPart other)
    {
        var (across, up) = (Gap(Column, Width, other.Column, other.Width), Gap(Row, Height, other.Row, other.Height));
        return across == 0 && up < 0 || up == 0 && across < 0;
    }

    /// <summary>Cells between two stretches; below zero when they overlap.</summary>
    static int Gap(int first, int length, int second, int secondLength) =>
        Math.Max(first, second) - Math.Min(first + length, second + secondLength);
}
