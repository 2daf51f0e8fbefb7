namespace Dunetrekka.Game;

/// <summary>What a chest may hold from one planet.</summary>
public readonly record struct CardsDropPerLocation(string LocationID, RarityDrop[] Drops, (int From, int To) CoinsRange);
