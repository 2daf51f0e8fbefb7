namespace Dunetrekka.Game;

/// <summary>The four crates, of which one drops in and bursts open.</summary>
/// <param name="finishPosition">Where it lands.</param>
public sealed class UIRewardWindowBoxAnimation(IReadOnlyDictionary<ChestType, UIChestComponent> crates, Rect finishPosition) : Component
{
    public UIChestComponent? GetChest(ChestType type) => crates.GetValueOrDefault(type);

    public Sequence GetChestSequence(ChestType type) => GetOpenSequence(GetChest(type), openFirstFromRaceStats: true);

    public Sequence GetOpenSequence(UIChestComponent? chest, bool openFirstFromRaceStats) => chest is null ? new() : new Sequence()
        .Append(() =>
        {
            chest.Object.Position = finishPosition.Object.Position with { Y = App.Screen.Size.Y };
            chest.Object.Active = true;
        })
        .Append(chest.GetOpening(finishPosition.Object.Position, openFirstFromRaceStats));

    public void Reset()
    {
        Object.Active = false;
        foreach (var crate in crates.Values)
        {
            crate.Object.Active = false;
            crate.ResetChest();
        }
    }
}
