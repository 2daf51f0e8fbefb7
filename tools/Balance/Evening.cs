namespace Dunetrekka.Balance;

/// <summary>How a player stands at the end of a day.</summary>
/// <param name="Waiting">Parts in use that could be upgraded if there were more coins, or more cards.</param>
sealed record Evening(double Strength, int Stars, int Coins, int Crystals, int Keycards, int Upgrades, (int Coins, int Cards) Waiting);
