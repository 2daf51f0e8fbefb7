namespace Dunetrekka.Game;

/// <summary>A row of pickups that hop one after the other, as a wave.</summary>
public sealed class LootObstGroup(IReadOnlyList<LootObst> obst) : BaseObst
{
    public IReadOnlyList<LootObst> Obst => obst;

    public override void SetDefaultState()
    {
        base.SetDefaultState();
        foreach (var (index, loot) in obst.Index())
        {
            loot.SetDefaultState();
            loot.PlayIdleAnimation((float)index / obst.Count);
        }
    }
}
