using System.Collections;
using System.Diagnostics.CodeAnalysis;
using R3;

namespace Dunetrekka.Engine;

/// <summary>A map that keeps the order in which its keys came and tells each of its changes.</summary>
public sealed class ObservableMap<TKey, TValue> : IReadOnlyDictionary<TKey, TValue> where TKey : notnull
{
    readonly OrderedDictionary<TKey, TValue> items;
    readonly Subject<(TKey Key, TValue Value)> added = new();
    readonly Subject<(TKey Key, TValue Value)> removed = new();
    readonly Subject<(TKey Key, TValue Old, TValue New)> replaced = new();
    readonly Subject<Unit> reset = new();

    public ObservableMap(params IEnumerable<KeyValuePair<TKey, TValue>> items) => this.items = new(items);

    public Observable<(TKey Key, TValue Value)> Added => added;

    public Observable<(TKey Key, TValue Value)> Removed => removed;

    public Observable<(TKey Key, TValue Old, TValue New)> Replaced => replaced;

    /// <summary>The map has been emptied.</summary>
    public Observable<Unit> Reset => reset;

    public int Count => items.Count;

    public IEnumerable<TKey> Keys => items.Keys;

    public IEnumerable<TValue> Values => items.Values;

    /// <summary>Setting it adds the key or replaces its value.</summary>
    public TValue this[TKey key]
    {
        get => items[key];
        set
        {
            if (!items.TryGetValue(key, out var old))
            {
                Add(key, value);
                return;
            }
            items[key] = value;
            replaced.OnNext((key, old, value));
        }
    }

    public void Add(TKey key, TValue value)
    {
        items.Add(key, value);
        added.OnNext((key, value));
    }

    public bool Remove(TKey key)
    {
        if (!items.Remove(key, out var value)) return false;
        removed.OnNext((key, value));
        return true;
    }

    public void Clear()
    {
        items.Clear();
        reset.OnNext(Unit.Default);
    }

    /// <summary>Empties the map and fills it anew.</summary>
    public void ReplaceAll(IEnumerable<KeyValuePair<TKey, TValue>> newItems)
    {
        KeyValuePair<TKey, TValue>[] all = [.. newItems];
        Clear();
        foreach (var (key, value) in all) Add(key, value);
    }

    public bool ContainsKey(TKey key) => items.ContainsKey(key);

    public bool TryGetValue(TKey key, [MaybeNullWhen(false)] out TValue value) => items.TryGetValue(key, out value);

    public IEnumerator<KeyValuePair<TKey, TValue>> GetEnumerator() => items.GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}
