namespace Dunetrekka.Game;

/// <summary>A bargain of a weekend.</summary>
public sealed class WeeklyOfferDataItem() : GameDataItem("WEEKLY_OFFER")
{
    /// <summary>How many times as much the crossed-out price is.</summary>
    public required int Sale { get; init; }

    public required CompositeResource Reward { get; init; }

    /// <summary>How many of the reward's part pack it holds.</summary>
    public required int PartPackagesCount { get; init; }

    /// <summary>The base id of the product that sells it.</summary>
    public string IAPBundle => ID;
}
