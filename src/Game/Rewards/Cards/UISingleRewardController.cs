using System.Diagnostics.CodeAnalysis;

namespace Dunetrekka.Game;

/// <summary>Takes the rewards out of a chest and shows them on one card.</summary>
public sealed class UISingleRewardController(ChestRewardItemComponent card) : Component
{
    UISingleRewardOptions options;
    Sequence? sequence;

    public object? CurrentItem { get; private set; }

    public void SetReward(UISingleRewardOptions newOptions) => options = newOptions;

    public void SetInitCurrencyValue(int initCoinsValue) => card.BeginWithCoins(initCoinsValue);

    /// <summary>False when nothing is left.</summary>
    public bool TryPlayAnimation()
    {
        if (!GetReward(out var item)) return false;
        sequence?.Kill();
        options.OnStartCallback?.Invoke();
        sequence = card.Reveal(CurrentItem = item).Append(() => options.OnEndCallback?.Invoke()).InRealTime();
        return true;
    }

    public bool GetReward([NotNullWhen(true)] out object? item) => (item = options.RewardChest?.TakeNext()) is not null;

    protected override void OnDisabled() => RoverTweenExtensions.KillAndNull(ref sequence);

    public readonly record struct UISingleRewardOptions(
        ChestRewardUIAdapter? RewardChest, Action? OnStartCallback = null, Action? OnEndCallback = null);
}
