namespace Dunetrekka.Game;

/// <summary>So many cards of one part.</summary>
public sealed record PartCards(string Id, int Value);
