namespace Dunetrekka.Contract;

/// <summary>Something granted, or the content of a daily deal.</summary>
public sealed class Reward
{
    public string? ID;

    /// <summary>Missions unlocked.</summary>
    public List<string>? missions;

    public List<SubclassCurrency>? currencies;
    public int cards;
    public int stars;
    public List<string> pilot_skins = [];
    public List<string> part_packs = [];

    /// <summary>How many of the cards are more than the part can use.</summary>
    public List<SubclassCardInfo> part_cards_over = [];

    public List<SubclassCardInfo> part_cards = [];

    /// <summary>The winning sector: a word, an underscore, and its number from 1.</summary>
    public string? xmas2023_roulette_slot;
}
