namespace Dunetrekka.Game;

/// <summary>An offer of the shop or a chest of the ladder of ads.</summary>
public sealed class ShopOfferConfig(SubclassDropReward serverConfig)
{
    /// <summary>An offer of which only the id is known.</summary>
    public ShopOfferConfig(string id) : this(new SubclassDropReward { ID = id, chest_id = "asis", cards = new() }) { }

    /// <summary>The offer's id; for something sold for money also the base id of its store product.</summary>
    public string ID => serverConfig.ID;

    /// <summary>Whether it can be taken now.</summary>
    public bool Active => serverConfig.active;

    /// <summary>The store product that sells the offer; none when the store has no such product.</summary>
    public PurchaseDataItem? PurchaseDataItem => CoreData.BasicNativeStore?.GetPurchaseByBaseID(ID);

    public ChestType ChestType { get; } = StoreChestsManager.Instance.TypeOf(serverConfig.chest_id);

    public IReadOnlyList<CurrencyItem> Currency { get; } =
    [
        .. new CurrencyItem[]
        {
            new(serverConfig.coins, CurrencyTypes.COINS),
            new(serverConfig.crystals, CurrencyTypes.CRYSTALS),
            new(serverConfig.keycards, CurrencyTypes.KEYCARDS),
        }.Where(item => item.Price > 0),
    ];

    public IReadOnlyList<RarityDrop> CardsRarity { get; } =
    [
        .. new RarityDrop[]
        {
            new(RarityType.Common, serverConfig.cards.common),
            new(RarityType.Rare, serverConfig.cards.rare),
            new(RarityType.Epic, serverConfig.cards.epic),
            new(RarityType.Legendary, serverConfig.cards.legendary),
        }.Where(drop => drop.Count != 0),
    ];
}
