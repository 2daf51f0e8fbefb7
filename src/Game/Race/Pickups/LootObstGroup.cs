namespace Dunetrekka.Game;

/// <summary>A row of pickups. Its currencies hop one after the other, as a wave.</summary>
/// <param name="reverseEnable">Whether the wave runs from the last to the first.</param>
public sealed class LootObstGroup(bool reverseEnable = false) : BaseObst
{
    public IReadOnlyList<LootObst> Obst { get; private set; } = [];

    /// <summary>Takes the pickups of the row, in their order.</summary>
    public void Bake(IEnumerable<LootObst> lootObstacles) => Obst = [.. reverseEnable ? lootObstacles.Reverse() : lootObstacles];

    public override void SetDefaultState()
    {
        base.SetDefaultState();
        if (!Object.ActiveInTree) return;
        foreach (var loot in Obst) loot.SetDefaultState();
        Resume();
    }

    public override void Resume()
    {
        foreach (var (index, loot) in Obst.Index())
            if (loot is CurrencyLootObst { IsRunning: true, IsActive: true }) loot.PlayIdleAnimation((float)index / Obst.Count);
    }
}
