using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>Opens a chest and lets its rewards jump out, one for each call.</summary>
public sealed class UIChestController(UIChestComponent crate, ChestCounterComponent counter, ChestRewardItemComponent card) : Component
{
    const float ItemPopSeconds = 0.33f, ItemJumpSeconds = 0.25f;

    Sequence? sequence;
    ChestRewardUIAdapter? currentChest;
    bool isNewChest;

    /// <summary>A reward has left the chest.</summary>
    public event Action<object>? RewardShown;

    /// <summary>One crate serves for all types.</summary>
    public UIChestComponent GetChest(ChestType type) => crate;

    public void SetStartingCurrencyValues(int initValue) => card.BeginWithCoins(initValue);

    public void SetChest(ChestRewardUIAdapter nextChest)
    {
        if (currentChest is not null) crate.Object.Active = false;
        currentChest = nextChest;
        isNewChest = true;
        crate.ResetChest();
        RoverTweenExtensions.KillAndNull(ref sequence);
    }

    public void SetChestState(bool state)
    {
        if (crate.Object.Active != state)
        {
            crate.ResetChest();
            HideCard();
        }
        crate.Object.Active = state;
    }

    public void HideCard() => card.Object.Active = false;

    /// <summary>Finishes what moves, or else shows the next reward. False when there is neither.</summary>
    public bool TryPlayNext(UIChestControllerOptions options)
    {
        if (sequence.Interrupt()) return true;
        if (currentChest?.TakeNext() is not { } item) return false;

        var chest = GetChest(currentChest.ChestType);
        var left = currentChest.CurrencyRewards.Count + currentChest.PartRewards.Count + currentChest.SkinsInfo.Count;
        sequence = new Sequence().InRealTime();
        if (isNewChest)
        {
            chest.Object.Position = options.StartPosition;
            options.OnChestNew?.Invoke();
            sequence.Append(chest.GetOpening(options.FinishPosition, options is { FirstChest: true, OpenFromRaceStats: true }))
                .Append(() => isNewChest = false)
                .Append(() => options.OnChestOpened?.Invoke())
                .Join(counter.GetInitialSequence(left));
        }
        else sequence.Join(left > 0 ? counter.GetCounterChangeSequence(left) : counter.GetOutSequence());
        sequence.Append(GetItemSequence(item, chest));
        return true;
    }

    protected override void OnDisabled() => RoverTweenExtensions.KillAndNull(ref sequence);

    Sequence GetItemSequence(object item, UIChestComponent chest)
    {
        card.SetRewardItem(item);
        var isNew = CoreData.BasicUserProgress!.IsNewItemInChest(item);
        return new Sequence()
            .Append(chest.GetItemPop(ItemPopSeconds))
            .Append(() => card.Object.Active = true)
            .Append(() => RewardShown?.Invoke(item))
            .Append(card.GetJumpSequence(ItemJumpSeconds, chest.CardPosition, Vector2.UnitY, isNew))
            .Join(chest.GetItemJumpGlow(ItemJumpSeconds))
            .Append(card.GetItemSequence(item, isNew));
    }

    /// <param name="StartPosition">On the screen, as is <paramref name="FinishPosition"/>.</param>
    public readonly record struct UIChestControllerOptions(
        Action? OnChestNew, Action? OnChestOpened, Vector2 StartPosition, Vector2 FinishPosition, bool OpenFromRaceStats, bool FirstChest);
}
