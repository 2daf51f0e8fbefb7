using System.Diagnostics.CodeAnalysis;

namespace Dunetrekka.Game;

/// <summary>A catalogue: records by their ids, in the order in which they came.</summary>
/// <param name="ids">How ids are compared; exactly when left out.</param>
public abstract class ItemManager<T>(IEqualityComparer<string>? ids = null) : ITemManager<T> where T : class, IGameDataItem
{
    readonly OrderedDictionary<string, T> items = new(ids);

    protected IReadOnlyDictionary<string, T> GameDataItems => items;

    public virtual void ApplyGameConfig(SubGameConfig gameConfig) { }

    public void AddGameItem(T dataItem)
    {
        if (!items.TryAdd(dataItem.ID, dataItem))
            throw new InvalidOperationException($"ItemManager.AddGameItem: duplicate items ({dataItem.ID})");
    }

    public T GetGameItemByID(string itemID) => items.TryGetValue(itemID, out var item)
        ? item
        : throw new KeyNotFoundException(NotFound(itemID));

    /// <param name="noError">Whether an unknown id is only logged.</param>
    public T? GetGameItemByID(string itemID, bool noError)
    {
        if (!noError || items.ContainsKey(itemID)) return GetGameItemByID(itemID);
        App.Log.Error(NotFound(itemID));
        return null;
    }

    public bool TryGetGameItemByID(string itemID, [MaybeNullWhen(false)] out T value) => items.TryGetValue(itemID, out value);

    /// <summary>Players may own what the game no longer has. That is left out with a warning.</summary>
    /// <param name="id">The record that something owned is of.</param>
    public IEnumerable<TOwned> Known<TOwned>(IEnumerable<TOwned>? owned, Func<TOwned, string> id) => (owned ?? []).Where(item =>
    {
        var isKnown = items.ContainsKey(id(item));
        if (!isKnown) App.Log.Warning($"{GetType().Name}: the player has the unknown {id(item)}");
        return isKnown;
    });

    public List<string> GetAllItemsID() => [.. items.Values.Order().Select(item => item.ID)];

    public void Clear() => items.Clear();

    /// <summary>Gives the records their place in lists, and each the values that the configuration has for it.</summary>
    /// <param name="idPrefix">What the records' ids have before the keys of the section.</param>
    protected void Configure<TValues>(OrderedDictionary<string, TValues> section, Action<T, TValues> configure, string idPrefix = "")
    {
        var position = 0;
        foreach (var (id, values) in section)
        {
            if (!items.TryGetValue(idPrefix + id, out var item))
                throw new KeyNotFoundException($"{GetType().Name}.ApplyGameConfig: not found key {id}");
            item.SortPosition = position++;
            configure(item, values);
        }
    }

    /// <summary>The record that a key of a reward text names: what follows the key's first underscore is the id.</summary>
    protected string Pickup(string configId, string kind)
    {
        var id = configId[(configId.IndexOf('_') + 1)..];
        return items.ContainsKey(id)
            ? id
            : throw new KeyNotFoundException($"Failed to convert configId id to {kind} id: configId {configId}, id {id}");
    }

    static string NotFound(string itemID) => $"ItemManager.GetGameItemByID: items not found ({itemID})";
}
