namespace Dunetrekka.Game;

/// <summary>So many cards of parts out of a choice.</summary>
public sealed record SpecialCards
{
    public int Count { get; init; }

    public List<RoverPartDataItem> PossiblePartsID { get; } = [];
}
