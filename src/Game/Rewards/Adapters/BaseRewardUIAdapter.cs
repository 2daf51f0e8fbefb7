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

/// <summary>A planet that a reward opens.</summary>
public sealed record LocationUIAdapter(string ID = "");

/// <summary>Clothes for the pilot in a reward.</summary>
public sealed record SkinUIAdapter(RoverPilotSkinDataItem DataItem)
{
    public SkinUIAdapter(string id) : this(SkinsManager.Instance.GetGameItemByID(id)) { }
}

/// <summary>Tells whether a reward brings the star pass.</summary>
public sealed record StarPassUIAdapter(bool Activated);
