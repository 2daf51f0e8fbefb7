namespace Dunetrekka.Game;

/// <summary>All chests and part packs that can be shown, by the ids that rewards carry.</summary>
public sealed class StoreChestsManager : ItemManager<GameChestDateItem>
{
    static readonly PerRun<StoreChestsManager> instance = new(() => new());

    public static StoreChestsManager Instance => instance.Value;

    public IReadOnlyDictionary<string, GameChestDateItem> AllStoreChests => GameDataItems;

    public ChestType TypeOf(string id)
    {
        if (TryGetGameItemByID(id, out var chest)) return chest.Type;
        App.Log.Error($"Unhandled chest id as {id}. Using Medium Chest as Fallback");
        return ChestType.Medium;
    }

    public List<GameChestDateItem> GetAllStoreChests() => [.. GameDataItems.Values];
}
