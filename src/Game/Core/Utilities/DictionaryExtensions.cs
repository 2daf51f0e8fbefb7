namespace Dunetrekka.Game;

public static class DictionaryExtensions
{
    /// <summary>Whether both hold the same pairs, in whatever order.</summary>
    public static bool DictionaryEqual<TKey, TValue>(
        this IReadOnlyDictionary<TKey, TValue>? first,
        IReadOnlyDictionary<TKey, TValue>? second,
        IEqualityComparer<TValue>? valueComparer = null)
    {
        if (ReferenceEquals(first, second)) return true;
        if (first is null || second is null || first.Count != second.Count) return false;
        valueComparer ??= EqualityComparer<TValue>.Default;
        foreach (var (key, value) in first)
            if (!second.TryGetValue(key, out var other) || !valueComparer.Equals(value, other)) return false;
        return true;
    }
}
