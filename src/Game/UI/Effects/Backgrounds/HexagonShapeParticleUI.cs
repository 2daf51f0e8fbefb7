namespace Dunetrekka.Game;

/// <summary>A patch of neighbouring cells of a honeycomb, which lights up ring by ring.</summary>
public sealed class HexagonShapeParticleUI((int Row, int Column) first)
{
    const float Used = -1;

    /// <summary>The steps by which a patch grows; odd rows stand half a cell to the right.</summary>
    static readonly (int Rows, int Columns)[]
        FromEvenRow = [(-1, 0), (0, -1), (1, 0), (0, 1), (1, -1)], FromOddRow = [(-1, 0), (0, -1), (1, 0), (0, 1), (-1, 1), (1, 1)];

    (int Row, int Column) center = first;

    /// <summary>Its cells in the order in which they were found.</summary>
    public List<(int Row, int Column)> GridIndexes { get; } = [first];

    /// <summary>The number of the last wave.</summary>
    public int MaxDistanceFromAnimCenter { get; private set; }

    /// <summary>The patches of two or more cells that rise above a cut, in a random order. The map is used up by that.</summary>
    /// <param name="maxCount">A patch stops growing when it has more cells.</param>
    public static HexagonShapeParticleUI[] FindIn(float[,] map, float cut, int maxCount)
    {
        List<HexagonShapeParticleUI> shapes = [];
        for (var row = 0; row < map.GetLength(0); row++)
            for (var column = 0; column < map.GetLength(1); column++)
            {
                if (map[row, column] <= cut) continue;
                var shape = new HexagonShapeParticleUI((row, column));
                shape.Grow(map, row, column, cut, maxCount);
                if (shape.GridIndexes.Count == 1) continue;
                shape.GenerateAnimationWaves();
                shapes.Add(shape);
            }
        var shuffled = shapes.ToArray();
        App.Random.Shuffle(shuffled);
        return shuffled;
    }

    /// <summary>Chooses the cell that the waves start from.</summary>
    public void GenerateAnimationWaves()
    {
        center = GridIndexes[App.Random.Next(GridIndexes.Count)];
        MaxDistanceFromAnimCenter = GridIndexes.Max(WaveOf);
    }

    public IEnumerable<(int Row, int Column)> GetHexagonsIndexesByWave(int waveNum) => GridIndexes.Where(cell => WaveOf(cell) == waveNum);

    int WaveOf((int Row, int Column) cell) => Math.Max(Math.Abs(cell.Row - center.Row), Math.Abs(cell.Column - center.Column));

    void Grow(float[,] map, int fromRow, int fromColumn, float cut, int maxCount)
    {
        map[fromRow, fromColumn] = Used;
        foreach (var step in fromRow % 2 == 0 ? FromEvenRow : FromOddRow)
        {
            var (row, column) = (fromRow + step.Rows, fromColumn + step.Columns);
            var isInside = row >= 0 && row < map.GetLength(0) && column >= 0 && column < map.GetLength(1);
            if (!isInside || GridIndexes.Count > maxCount || map[row, column] < cut) continue;
            GridIndexes.Add((row, column));
            Grow(map, row, column, cut, maxCount);
        }
    }
}
