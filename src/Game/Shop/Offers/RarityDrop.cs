namespace Dunetrekka.Game;

/// <summary>So many cards of random parts of one rarity.</summary>
public sealed record RarityDrop(RarityType Rarity, int Count);
