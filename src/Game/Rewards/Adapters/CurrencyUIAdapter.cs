namespace Dunetrekka.Game;

/// <summary>Money of a reward.</summary>
/// <param name="ValueBeforeAdding">What the player had before.</param>
public sealed record CurrencyUIAdapter(CurrencyItem CurrencyData, int ValueBeforeAdding);
