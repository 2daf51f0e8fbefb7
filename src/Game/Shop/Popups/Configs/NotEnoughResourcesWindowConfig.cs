namespace Dunetrekka.Game;

public sealed class NotEnoughResourcesWindowConfig : BaseWindowConfig
{
    /// <summary>How much is missing.</summary>
    public required CurrencyItem NeededCurrency { get; init; }
}
