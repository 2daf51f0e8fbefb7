namespace Dunetrekka.Contract;

/// <summary>An offer of the shop or of the ladder of ad chests.</summary>
public sealed class SubclassDropReward
{
    public required string ID;
    public int stars;

    /// <summary>Whether it can be taken now.</summary>
    public bool active;

    public required string chest_id;
    public int starting_time;
    public int coins;
    public int crystals;
    public int keycards;
    public int special_cards;
    public required SubclassCardsRarity cards;
}
