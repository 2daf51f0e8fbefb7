namespace Dunetrekka.Engine;

/// <summary>Components that run in one phase of the frame, by order and then by age.</summary>
sealed class Phase<T>(Func<T, Component> componentOf) where T : class
{
    readonly List<T?> running = [];

    /// <summary>A set, as a large window may bring and take back thousands in one frame.</summary>
    readonly HashSet<T> joining = new(ReferenceEqualityComparer.Instance);

    bool hasGaps;

    public void Add(T item) => joining.Add(item);

    public void Remove(T item)
    {
        if (joining.Remove(item)) return;
        var place = running.IndexOf(item);
        if (place < 0) return;
        running[place] = null;
        hasGaps = true;
    }

    /// <summary>Runs everything that had joined before the call; what leaves meanwhile is passed over.</summary>
    public void Run(Action<T> action)
    {
        Settle();
        for (var i = 0; i < running.Count; i++)
        {
            if (running[i] is not { } item) continue;
            try { action(item); }
            catch (Exception error) { componentOf(item).Report(error); }
        }
    }

    /// <summary>Lets everything go that has run; what joined since the last run stays.</summary>
    public void Clear()
    {
        running.Clear();
        hasGaps = false;
    }

    void Settle()
    {
        if (hasGaps)
        {
            running.RemoveAll(item => item is null);
            hasGaps = false;
        }
        if (joining.Count == 0) return;
        foreach (var item in joining) running.Insert(PlaceFor(componentOf(item)), item);
        joining.Clear();
    }

    int PlaceFor(Component component)
    {
        var (low, high) = (0, running.Count);
        while (low < high)
        {
            var middle = (low + high) / 2;
            var other = componentOf(running[middle]!);
            if ((other.Order, other.Serial).CompareTo((component.Order, component.Serial)) < 0) low = middle + 1;
            else high = middle;
        }
        return low;
    }
}
