namespace Dunetrekka.Game;

/// <summary>From where to where a counter goes, and the range of its bar if it has one.</summary>
public readonly record struct CurrencySlotAnimationConfig(int ToValue, int? FromValue = null, int? MinValue = null, int? MaxValue = null)
{
    public CurrencyTypes CurrencyType { get; init; }

    public static CurrencySlotAnimationConfig GetSimpleConfig(int toValue) => new(toValue);

    public static CurrencySlotAnimationConfig GetCoinsSlotConfig(int fromValue, int toValue) => new(toValue, fromValue);

    public static CurrencySlotAnimationConfig GetStarSlotConfig(int from, int to, int min, int max) => new(to, from, min, max);
}
