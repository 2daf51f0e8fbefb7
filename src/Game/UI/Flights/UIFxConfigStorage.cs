using System.Numerics;
using static Dunetrekka.Game.UIFxConfigStorage.UIFxConfigPrefabType;

namespace Dunetrekka.Game;

/// <summary>Describes the game's flights. Without a counter to fly to nothing flies, and the callbacks run at once.</summary>
public sealed class UIFxConfigStorage
{
    const float RadiusPerDoubling = 40, CoinTilt = -5;

    public IReadOnlyList<UIFxConfigPrefab> Configs { get; init; } = UIFxPresets.All();

    /// <summary>How many icons fly for an amount.</summary>
    public Curve EmitCountConverterCurve { get; init; } = Curve.Linear((0, 0), (1, 1), (2, 2), (3, 3), (4, 4), (10, 6), (100, 12), (1000, 20));

    /// <summary>Steps that together raise the shown balance by the whole amount, the larger ones first.</summary>
    public static Action[] GetIncrements(CurrencyItem item, int count)
    {
        if (item.Price < 1) return [];
        var currency = CurrencyManager.GetCurrency(item.CurrencyType);
        count = Math.Max(count, 1);
        var (share, rest) = Math.DivRem(item.Price, count);
        return [.. Enumerable.Range(0, count).Select(i => currency.LaterIncrement(i < rest ? share + 1 : share))];
    }

    public bool TryGetConfig(UIFxConfigPrefabType type, out UIFxSequenceConfig config)
    {
        var preset = Configs.FirstOrDefault(preset => preset.Type == type);
        config = preset?.Config ?? default;
        return preset is not null;
    }

    public float GetRadiusSizeFunc(UIFxSequenceConfig config)
    {
        var radius = RadiusPerDoubling * MathF.Log2(Math.Max(config.ParticleAmount, 1));
        return Math.Max(Math.Min(radius, config.MaxSpawnRadius), config.MinSpawnRadius) - config.MinSpawnRadius;
    }

    /// <summary>A reward that the wallet has already flies to the top bar, and each icon raises the shown balance by its share.</summary>
    /// <param name="actions">The first icons run them instead.</param>
    public UIFxSequenceConfig GetCurrencyRewardConfig(CurrencyItem currencyItem, Vector2 spawnPosition, Action[]? actions = null)
    {
        var count = (int)EmitCountConverterCurve.At(currencyItem.Price);
        var config = Begin(CurrencyReward, spawnPosition, count, [.. actions ?? [], .. GetIncrements(currencyItem, count)]);
        var slot = UIManager.Instance.TopPanel.GetCurrencySlotPosition(currencyItem.CurrencyType);
        return To(slot, config with { ParticleSprite = ImageOf(currencyItem.CurrencyType) });
    }

    /// <summary>How a reward flies out of a race's results. Only coins and keycards fly.</summary>
    public UIFxSequenceConfig GetRaceStatsRewardConfig(
        IFlyingRewardView rewardContainer, CurrencyItem currencyItem, CurrencySlot? currencySlot, Action[]? actions) =>
        currencyItem.CurrencyType switch
        {
            CurrencyTypes.COINS => GetRaceStatsCoinsConfig(rewardContainer, currencySlot, actions),
            CurrencyTypes.KEYCARDS => GetRaceStatsKeycardConfig(rewardContainer, currencySlot, actions),
            _ => new() { ParticlesCallback = [.. actions ?? []] },
        };

    public UIFxSequenceConfig GetRaceStatsKeycardConfig(IFlyingRewardView rewardContainer, CurrencySlot? currencySlot, Action[]? actions)
    {
        var config = Begin(RaceStatKeycard, rewardContainer.IconItemPosition, rewardContainer.Reward.Price, actions);
        return To(currencySlot, config with { ParticleSize = rewardContainer.IconItemSize });
    }

    public UIFxSequenceConfig GetRaceStatsCoinsConfig(IFlyingRewardView rewardContainer, CurrencySlot? currencySlot, Action[]? actions) =>
        GetCoinsConfig(rewardContainer.IconItemSize, rewardContainer.IconItemPosition, rewardContainer.Reward.Price, currencySlot, actions);

    public UIFxSequenceConfig GetCoinsConfig(Vector2 size, Vector2 spawnPosition, int amount, CurrencySlot? currencySlot, Action[]? actions) =>
        To(currencySlot, Begin(RaceStatCoins, spawnPosition, amount, actions) with { ParticleSize = size });

    /// <param name="callback">Runs once for each medal.</param>
    public UIFxSequenceConfig GetMedalsConfig(int count, Rect source, Rect destination, Action callback) =>
        Begin(AgendaMedals, source.WorldCenter, count, [.. Enumerable.Repeat(callback, Math.Max(count, 0))]) with
        {
            ParticleSize = source.Size,
            ParticleEndSize = destination.Size,
            FinishPosition = destination.WorldCenter,
            FinishTarget = () => destination,
        };

    public UIFxSequenceConfig GetRaceCurrencyConfig(
        Vector2 spawnPosition, int amount, CurrencySlot? currencySlot, bool isCircleRadiusSpawnAnimation, Vector2 iconSize, Action[]? actions)
    {
        var isCoin = currencySlot?.CurrencyType == CurrencyTypes.COINS;
        return To(currencySlot, Begin(RaceCurrency, spawnPosition, amount, actions, isCircleRadiusSpawnAnimation) with
        {
            ParticleSprite = currencySlot is null ? null : ImageOf(currencySlot.CurrencyType),
            FlipSprite = isCoin,
            SpriteRotation = isCoin ? CoinTilt : 0,
            ParticleSize = ImageOf(CurrencyTypes.COINS).Size,
            ItemSize = iconSize,
            IsCircleRadiusSpawnAnimation = isCircleRadiusSpawnAnimation,
        });
    }

    static Sprite ImageOf(CurrencyTypes currency) => SpriteHelperUI.Instance.GetCurrencyImage(currency);

    UIFxSequenceConfig Begin(UIFxConfigPrefabType type, Vector2 spawnPosition, int amount, Action[]? actions, bool mayRing = true)
    {
        if (!TryGetConfig(type, out var config)) throw new ArgumentException($"No UIFxConfigPrefab for ${type}");
        config = config with
        {
            ConfigType = type,
            SpawnPosition = spawnPosition,
            ParticleAmount = amount,
            ParticlesCallback = [.. actions ?? []],
        };
        return config.IsSpawnRadius && mayRing ? config with { SpawnRadius = GetRadiusSizeFunc(config) } : config;
    }

    static UIFxSequenceConfig To(CurrencySlot? slot, UIFxSequenceConfig config)
    {
        if (slot is null) return config with { ParticleSprite = null };
        var bar = UIManager.Instance.TopPanel;
        var currency = slot.CurrencyType;
        return config with { ParticleEndSize = slot.CurrencyIconSize, FinishPosition = slot.CurrencyIconPosition, FinishTarget = Icon };

        // The bar deals out its counters anew for each view.
        Rect? Icon() => (slot.IsRunning && slot.CurrencyType == currency ? slot : bar.GetCurrencySlotPosition(currency))?.CurrencyIcon;
    }

    /// <summary>The values that a kind of flight starts from.</summary>
    public sealed record UIFxConfigPrefab(UIFxConfigPrefabType Type, UIFxSequenceConfig Config);

    /// <summary>The kinds of flight; each has its own way to let the icons appear.</summary>
    public enum UIFxConfigPrefabType { RaceStatKeycard, RaceStatCoins, CurrencyReward, AgendaMedals, RaceCurrency }
}
