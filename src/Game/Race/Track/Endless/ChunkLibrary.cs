using System.Text.Json;
using static Dunetrekka.Game.TrackObjectsController;

namespace Dunetrekka.Game;

/// <summary>What a planet's endless track is made of. Making it touches no scene.</summary>
public sealed class ChunkLibrary
{
    const string CratesFile = "catalogue/crates.json";
    const float ShortestChunk = 40, LongestChunk = 80;
    const int MostIcons = 12;

    /// <summary>The difficulties of the first chunks; each further round is one step harder.</summary>
    public static readonly IReadOnlyList<int> Difficulties = [0, 0, 1, 0, 1, 1, 2, 1, 2, 3];

    /// <exception cref="TrackMistake">Names the file.</exception>
    public ChunkLibrary(Planet planet, IEnumerable<TrackFile> files)
    {
        var hardest = Difficulties.Max();
        Chunks = [.. files.Select(file => TrackPlan.ForChunk(file, planet))];
        foreach (var (file, length) in Chunks.Select(chunk => (chunk.File, chunk.Length)))
        {
            if (!(file.Difficulty >= 0 && file.Difficulty <= hardest))
                throw TrackFile.Mistake(file.Name, null, $"it needs a difficulty from 0 to {hardest}");
            if (MathF.Round(length, 2) is < ShortestChunk or > LongestChunk)
                throw TrackFile.Mistake(file.Name, null, $"it is {length:0.#} m long, not {ShortestChunk} to {LongestChunk} m");
        }
        Groups = [.. Enumerable.Range(0, hardest + 1).Select(difficulty =>
            new ChunksDifficultyGroup(difficulty, [.. Chunks.Where(chunk => chunk.File.Difficulty == difficulty)]))];
        foreach (var group in Groups)
            TrackMistake.Unless(group.Chunks.Count > 0,
                $"{ResourcesManager.TRACK_PREFIX}{planet.Name}: no chunk has difficulty {group.Difficulty}");
    }

    public IReadOnlyList<TrackPlan> Chunks { get; }

    public IReadOnlyList<ChunksDifficultyGroup> Groups { get; }

    /// <summary>What the crates hold, in their order.</summary>
    public IReadOnlyList<LootBox> Boxes { get; } =
    [
        .. JsonSerializer.Deserialize<Dictionary<CurrencyTypes, int>[]>(App.Assets.Text(CratesFile))!
            .Select(box => new LootBox(box.Select(item => new CurrencyItem(Math.Min(item.Value, MostIcons), item.Value, item.Key)))),
    ];

    /// <summary>Loads every file of the planet's folder, by their names.</summary>
    public static ChunkLibrary Load(Planet planet) => new(planet, TrackFile.LoadAll(planet.Name));
}
