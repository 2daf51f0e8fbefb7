using System.Text;

namespace Dunetrekka.Game;

/// <summary>The records of a rover's items as they are stored: "name=frame|frame|#name=…#".</summary>
sealed class ShadowStream
{
    /// <summary>Letters that still pack to less than a replay may have. A longer run's ghost stops early, instead of being refused.</summary>
    const int Longest = 1_800_000;

    readonly OrderedDictionary<string, StringBuilder> blocks = [];
    (RoverShadowBaseItem Item, StringBuilder Block)[] followed = [];
    int length;

    public ShadowStream(IReadOnlyList<RoverShadowBaseItem> items)
    {
        foreach (var item in items) blocks[item.ItemName] = new();
        Follow(items);
    }

    public int RecordCount { get; private set; }

    public bool HasItems => followed.Length > 0;

    public static IEnumerable<(string Name, string[] Frames)> Read(string stream) =>
        from block in stream.Split('#', StringSplitOptions.RemoveEmptyEntries)
        let sides = block.Split('=')
        select sides.Length < 2
            ? throw new FormatException("A block has no name.")
            : (sides[0], sides[1].Split('|', StringSplitOptions.RemoveEmptyEntries));

    /// <summary>Goes on with other items of the same names.</summary>
    public void Follow(IReadOnlyList<RoverShadowBaseItem> items) =>
        followed = [.. from item in items where blocks.ContainsKey(item.ItemName) select (item, blocks[item.ItemName])];

    public void MakeRecord()
    {
        if (length > Longest) return;
        RecordCount++;
        foreach (var (item, block) in followed)
        {
            if (!item.IsAlive()) continue;
            var before = block.Length;
            length += RoverShadowBaseItem.ParamsToString(item.TakeParams(), block).Append('|').Length - before;
        }
    }

    public override string ToString() => string.Concat(blocks.Select(block => $"{block.Key}={block.Value}#"));
}
