namespace Dunetrekka.Game;

/// <summary>The chunks that follow each other on a week's track. Everybody with the same seed gets the same.</summary>
/// <param name="difficultyList">Is gone through again and again, each time one step harder, up to its hardest.</param>
public sealed class ChunkOrder(IReadOnlyList<int> difficultyList, IReadOnlyList<TrackObjectsController.ChunksDifficultyGroup> groups, int seed)
{
    /// <summary>Metres by which a chunk reaches back over the one before it.</summary>
    public const float Overlap = 0.1f;

    // With a seed, this is the subtractive generator that all players must share.
    readonly Random random = new(seed);
    int count;

    public TrackPlan Next()
    {
        var (cycle, slot) = Math.DivRem(count++, difficultyList.Count);
        var difficulty = Math.Clamp(difficultyList[slot] + cycle, 0, difficultyList.Max());
        var chunks = groups.First(group => group.Difficulty == difficulty).Chunks;
        return chunks[random.Next(0, chunks.Count)];
    }
}
