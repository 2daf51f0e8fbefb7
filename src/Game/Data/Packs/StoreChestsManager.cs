namespace Dunetrekka.Game;

/// <summary>All chests and part packs that can be shown, by the ids that rewards carry.</summary>
public sealed class StoreChestsManager : ItemManager<GameChestDateItem>
{
    static readonly PerRun<StoreChestsManager> instance = new(() => new());

    public static StoreChestsManager Instance => instance.Value;

    public IReadOnlyDictionary<string, GameChestDateItem> AllStoreChests => GameDataItems;

    public List<GameChestDateItem> GetAllStoreChests() => [.. GameDataItems.Values];
}
