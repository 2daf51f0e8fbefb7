namespace Dunetrekka.Game;

/// <summary>One of the deals of the day.</summary>
public sealed class PopUpApplyBuyDailyConfig : BaseWindowConfig
{
    public required string dealsID { get; init; }

    /// <summary>What the deal gives.</summary>
    public required CompositeResource resource { get; init; }

    /// <summary>What the deal costs; an amount of 0 is free.</summary>
    public required CurrencyItem currency { get; init; }

    /// <summary>Tells the tile that it was bought.</summary>
    public Action<bool>? setIsBuyed { get; init; }
}
