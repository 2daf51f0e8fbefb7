using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>Lays any number of cards out in even, centred rows, as large as the room allows.</summary>
static class CardSpread
{
    const float Gap = 40, LargestScale = 1.4f;
    const int MostInOneRow = 5;

    public static void Arrange(Rect table, IReadOnlyList<Component> cards, Vector2 room)
    {
        if (cards.Count == 0) return;
        var cell = cards[0].Object.Rect!.Size + new Vector2(Gap);
        var rows = cards.Count <= MostInOneRow ? 1 : Math.Max(2, (int)Math.Round(Math.Sqrt(cards.Count / 3.0)));
        var columns = (cards.Count + rows - 1) / rows;
        foreach (var (index, card) in cards.Index())
        {
            var (row, column) = Math.DivRem(index, columns);
            var inRow = Math.Min(columns, cards.Count - row * columns);
            card.Pin(At.Center, cell * new Vector2(column - (inRow - 1) / 2f, (rows - 1) / 2f - row));
        }
        table.Object.LocalScale = new(Math.Min(LargestScale, Math.Min(room.X / (columns * cell.X), room.Y / (rows * cell.Y))));
    }
}
