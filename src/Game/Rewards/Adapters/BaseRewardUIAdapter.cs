namespace Dunetrekka.Game;

/// <summary>A reward as windows show it, one piece after the other.</summary>
public class BaseRewardUIAdapter
{
    public List<CurrencyUIAdapter> CurrencyRewards { get; } = [];

    public List<PartCardUIAdapter> PartRewards { get; } = [];

    public List<SkinUIAdapter> SkinsInfo { get; } = [];

    public List<LocationUIAdapter> LocationInfo { get; } = [];

    public StarPassUIAdapter StarPass { get; init; } = new(false);
}
