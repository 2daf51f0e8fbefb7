namespace Dunetrekka.Contract;

/// <summary>How many random part cards of each rarity.</summary>
public sealed class SubclassCardsRarity
{
    public int common;
    public int rare;
    public int epic;
    public int legendary;
}
