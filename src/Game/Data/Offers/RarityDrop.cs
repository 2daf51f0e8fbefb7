namespace Dunetrekka.Game;

/// <summary>So many cards of random parts of one rarity.</summary>
public sealed record RarityDrop(RarityType Rarity, int Count)
{
    /// <summary>The parts that the cards may be of, where that is known.</summary>
    public RoverPartDataItem[]? PossiblePartsID { get; init; }
}
