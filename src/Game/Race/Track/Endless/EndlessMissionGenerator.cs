using R3;

namespace Dunetrekka.Game;

/// <summary>Lays chunks behind the start track of an endless mission, a little before the rover needs them.</summary>
public sealed class EndlessMissionGenerator(
    IReadOnlyList<int> difficultyList, TrackObjectsController track, Func<TrackObjectsController, IDisposable> subscribeCurrencyCollect)
    : IDisposable
{
    /// <summary>Metres: so much ground lies beyond the place where objects wake up, and chunks sleep so far behind the rover.</summary>
    const float Lead = 30, SleepDistance = 150;

    public static readonly IReadOnlyList<CurrencyItem> EmptyReward = [];

    readonly CompositeDisposable subscriptions = [];
    readonly List<TrackObjectsController> spawnedChunks = [];
    ChunkOrder order = NewOrder(difficultyList, track);
    float rightBorder = track.ChunkLength;
    int boxesClaimed, currencyCounter, firstAwake;

    /// <summary>The chunks that were laid, from left to right.</summary>
    public IReadOnlyList<TrackObjectsController> SpawnedChunks => spawnedChunks;

    /// <summary>Takes all chunks away; those of the current mission's seed come next.</summary>
    public void ResetChunks()
    {
        boxesClaimed = currencyCounter = firstAwake = 0;
        rightBorder = track.ChunkLength;
        order = NewOrder(difficultyList, track);
        foreach (var chunk in spawnedChunks) chunk.Object.DestroyNow();
        spawnedChunks.Clear();
        subscriptions.Clear();
    }

    /// <summary>Lays one chunk, if the track ends too soon after a place.</summary>
    public void CullingChunks(float x)
    {
        if (rightBorder < x + Lead) SpawnChunk();
    }

    public void SpawnChunk()
    {
        var chunk = order.Next().Template.Instantiate<TrackObjectsController>(track.Object, active: false);
        foreach (var loot in chunk.Currency)
        {
            loot.Index = currencyCounter++;
            if (loot is FarmingBoxObst crate) crate.CurrenciesToGive = GetNextCurrencyBox();
        }
        for (var i = 0; i < chunk.Positions.Length; i++) chunk.Positions[i] += rightBorder;
        subscriptions.Add(subscribeCurrencyCollect(chunk));

        rightBorder -= ChunkOrder.Overlap;
        chunk.Object.LocalPosition = new(rightBorder, 0);
        rightBorder += chunk.ChunkLength;
        chunk.DeactivateObjects();
        chunk.Object.Active = true;
        spawnedChunks.Add(chunk);
    }

    /// <summary>Lets the chunks far behind the rover sleep, and wakes those that it comes back to.</summary>
    public void SleepBehind(float roverX)
    {
        while (firstAwake < spawnedChunks.Count && IsFar(spawnedChunks[firstAwake])) spawnedChunks[firstAwake++].Object.Active = false;
        while (firstAwake > 0 && !IsFar(spawnedChunks[firstAwake - 1])) spawnedChunks[--firstAwake].WakeUp();

        bool IsFar(TrackObjectsController chunk) => chunk.Object.LocalPosition.X + chunk.ChunkLength < roverX - SleepDistance;
    }

    /// <summary>The lowest ground between two places; far below where none has been laid.</summary>
    public float SolidBetween(float left, float right)
    {
        if (left < track.Plan.Surface.Points[0].X || right > rightBorder) return float.MinValue;
        var lowest = float.MaxValue;
        for (var i = spawnedChunks.Count - 1; i >= 0; i--)
        {
            var start = spawnedChunks[i].Object.LocalPosition.X;
            if (start < right) lowest = MathF.Min(lowest, spawnedChunks[i].Plan.Surface.LowestBetween(left - start, right - start));
            if (start <= left) return lowest;
        }
        return MathF.Min(lowest, track.Plan.Surface.LowestBetween(left, right));
    }

    /// <summary>What is in the next crate. The last one repeats.</summary>
    public IReadOnlyList<CurrencyItem> GetNextCurrencyBox() => track.GeneratorBoxCurrencies is { Count: > 0 } boxes
        ? boxes[Math.Min(boxesClaimed++, boxes.Count - 1)].Currencies
        : EmptyReward;

    public void CullingBakedObjects(Action<TrackObjectsController> cull) => spawnedChunks.ForEach(cull);

    public void DisableCollectables(Action<TrackObjectsController> disable) => spawnedChunks.ForEach(disable);

    public void Dispose() => subscriptions.Dispose();

    static ChunkOrder NewOrder(IReadOnlyList<int> difficultyList, TrackObjectsController track) =>
        new(difficultyList, track.GeneratorChunksList, CoreData.BasicUserProgress!.CurrentMission.Seed);
}
