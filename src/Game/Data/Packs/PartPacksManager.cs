namespace Dunetrekka.Game;

/// <summary>The part packs, and which of them the player can get.</summary>
public sealed class PartPacksManager : ItemManager<PartPackDataItem>
{
    /// <summary>Keycards for a pack whose price the configuration doesn't name.</summary>
    public const int PRICE_ONE_CHEST = 5;

    /// <summary>How many packs one purchase with the game's own money opens.</summary>
    public const int PacksInPurchase = 5;

    /// <summary>Offered without an end, from the second planet on.</summary>
    public const string SpeedPack = PartPackDataItem.PREFIX + "speed";

    static readonly PerRun<PartPacksManager> instance = new(() => new());

    public static PartPacksManager Instance => instance.Value;

    public IReadOnlyDictionary<string, PartPackDataItem> AllPartPacks => GameDataItems;

    /// <summary>The pack that a key of a reward text names, such as "pp_part_pack_free".</summary>
    public string PickupConfPartPackToPartPack(string configId) => Pickup(configId, "PartPack");

    public bool IsAlwaysAvailable(string itemID) => TryGetGameItemByID(itemID, out var pack) && pack.AvaliableTime == 0;

    /// <summary>Whether the player may have it at all, whatever its time. What is sold for a limited time is sold once.</summary>
    public bool IsAvailable(string itemID)
    {
        var progress = CoreData.BasicUserProgress!;
        if (!TryGetGameItemByID(itemID, out var pack)) return false;
        if (itemID == SpeedPack && !progress.IsLocationUnlocked(GameLocationsManager.Instance.GetAllSortedLocations()[1])) return false;
        if (pack.AvaliableTime != 0 && progress.AllInApps.Value.Exists(product => product.EndsWith("." + pack.IAPBundle))) return false;
        return !pack.UniqueOnly || pack.ContainsParts.Any(part => !progress.IsRoverPartBought(part));
    }

    /// <summary>What is on sale for the player, and until when.</summary>
    public Dictionary<string, DateTime> GetAvailableOffers() => CoreData.BasicUserProgress!.AvailablePartPacks.Value
        .Where(offer => IsAvailable(offer.Key) && (IsAlwaysAvailable(offer.Key) || offer.Value > TimeManager.Instance.RealUtcTime))
        .ToDictionary();

    /// <param name="isIap">Those sold for money, or the others.</param>
    public Dictionary<string, DateTime> GetAvailableIAPorNotOffers(bool isIap) =>
        GetAvailableOffers().Where(offer => IsIAPPack(offer.Key) == isIap).ToDictionary();

    /// <summary>What a purchase of the pack takes.</summary>
    public int KeycardsFor(string itemID) =>
        TryGetGameItemByID(itemID, out var pack) && pack.OtherPrice.CurrencyItems.GetValueOrDefault(CurrencyTypes.KEYCARDS) is > 0 and var price
            ? price * PacksInPurchase
            : PRICE_ONE_CHEST;

    /// <summary>Whether it is sold for money.</summary>
    public bool IsIAPPack(string itemID) => TryGetGameItemByID(itemID, out var pack) && pack.IAPBundle != "";

    /// <summary>The base id of the product that sells it.</summary>
    public string GetIAPIdByPack(string itemID) => IsIAPPack(itemID)
        ? GetGameItemByID(itemID).IAPBundle
        : throw new ArgumentException($"PartPack: id {itemID}, not contains iAP");

    public override void ApplyGameConfig(SubGameConfig gameConfig)
    {
        Clear();
        foreach (var (id, values) in gameConfig.PartPacks)
            Add(id, values.FirstPrice, values.OtherPrice, values.AvaliableTime, values.IAPBundle, values.ContainsParts, uniqueOnly: false);
        foreach (var (id, values) in gameConfig.SpecialPartPacks)
            Add(id, values.Price, values.Price, values.AvaliableTime, values.IAPBundle, values.ContainsParts, uniqueOnly: true);
    }

    void Add(string id, string firstPrice, string otherPrice, int time, string product, string parts, bool uniqueOnly) => AddGameItem(new()
    {
        ID = id,
        FirstPrice = CompositeResource.Parse(firstPrice),
        OtherPrice = CompositeResource.Parse(otherPrice),
        AvaliableTime = time,
        IAPBundle = product,
        ContainsParts = SubGameConfig.Ids(parts),
        UniqueOnly = uniqueOnly,
    });
}
