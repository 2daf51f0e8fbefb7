namespace Dunetrekka.Game;

/// <summary>What a player without bells may do instead.</summary>
public sealed class NotEnoughBellWindowConfig : BaseWindowConfig
{
    /// <summary>The other payment, as a negative amount; 0 bells when the player can't afford that either.</summary>
    public required CurrencyItem CurrencyToShow { get; init; }

    /// <summary>Gets <see cref="CurrencyToShow"/> when the player agrees.</summary>
    public required Action<CurrencyItem> OnClick { get; init; }
}
