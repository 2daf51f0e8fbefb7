using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>Sits at the root of every track and chunk, and knows what races deal with.</summary>
public sealed class TrackObjectsController(TrackPlan plan) : Component
{
    /// <summary>How many of the objects were dealt with since the start.</summary>
    int reached;

    /// <summary>The track's shape, in its own space.</summary>
    public TrackPlan Plan => plan;

    /// <summary>What wakes up before the rover, from left to right. None until it is baked.</summary>
    public SceneObject[]? Objects { get; private set; }

    /// <summary>The left edge of each of the objects. Each copy of a track has its own.</summary>
    public float[] Positions { get; private set; } = [];

    /// <summary>Everything to be picked up that has a value.</summary>
    public IReadOnlyList<CurrencyLootObst> Currency { get; private set; } = [];

    public IReadOnlyList<EnergyLootObst> Energy { get; private set; } = [];

    /// <summary>Its x is the length of the track. Endless tracks have none.</summary>
    public SceneObject? Finish { get; init; }

    /// <summary>Where the first chunk begins behind the start track of an endless mission.</summary>
    public float ChunkLength { get; private set; }

    public IReadOnlyList<ChunksDifficultyGroup> GeneratorChunksList => plan.Library?.Groups ?? [];

    /// <summary>What the crates hold, in their order.</summary>
    public IReadOnlyList<LootBox> GeneratorBoxCurrencies => plan.Library?.Boxes ?? [];

    /// <param name="positions">Never decreasing.</param>
    public void Bake(
        SceneObject[] objects, float[] positions, IReadOnlyList<CurrencyLootObst> currency,
        IReadOnlyList<EnergyLootObst> energy, float chunkLength)
    {
        Objects = objects;
        Positions = positions;
        Currency = currency;
        Energy = energy;
        ChunkLength = chunkLength;
        foreach (var (index, loot) in currency.Index()) loot.Index = index;
    }

    /// <summary>Switches all objects off, until the rover comes near again.</summary>
    public void DeactivateObjects()
    {
        reached = 0;
        foreach (var thing in Objects ?? []) thing.Active = false;
    }

    /// <summary>Switches a chunk on again that has slept, with its objects as they were left.</summary>
    public void WakeUp()
    {
        Object.Active = true;
        foreach (var thing in Objects!)
            if (thing.Active) thing.Get<BaseObst>()?.Resume();
    }

    /// <summary>The next object that begins before a place; each is given once.</summary>
    public SceneObject? TakeReached(float x) => reached < Positions.Length && x > Positions[reached] ? Objects![reached++] : null;

    /// <summary>Where the first cell beyond a place waits, here or on any chunk, which is a child of the start track.</summary>
    public Vector2? NextEnergyAfter(float x)
    {
        Vector2? next = null;
        // One that sleeps will be full when it wakes, whatever the last race did to it.
        for (var i = 0; i < Energy.Count; i++)
            if (Energy[i].IsActive || !Energy[i].Object.Active) Consider(Energy[i].Object.Position);
        for (var i = 0; i < Object.Children.Count; i++)
            if (Object.Children[i].Get<TrackObjectsController>()?.NextEnergyAfter(x) is { } onChunk) Consider(onChunk);
        return next;

        void Consider(Vector2 cell)
        {
            if (cell.X > x && (next is null || cell.X < next.Value.X)) next = cell;
        }
    }

    public sealed record ChunksDifficultyGroup(int Difficulty, IReadOnlyList<TrackPlan> Chunks);

    public sealed class LootBox(IEnumerable<CurrencyItem> currencies)
    {
        /// <summary>Each flies as a number of icons that divides its amount.</summary>
        public IReadOnlyList<CurrencyItem> Currencies { get; } = [.. currencies.Select(WithWholeIcons)];

        static CurrencyItem WithWholeIcons(CurrencyItem item)
        {
            var icons = Math.Max(item.LowerPrice, 1);
            while (item.Price % icons != 0) icons--;
            return new(icons, item.Price, item.CurrencyType);
        }
    }
}
