using System.Collections.ObjectModel;
using R3;

namespace Dunetrekka.Engine;

/// <summary>A list that tells each of its changes.</summary>
public sealed class ObservableList<T> : Collection<T>
{
    readonly Subject<(int Index, T Value)> added = new();
    readonly Subject<(int Index, T Value)> removed = new();
    readonly Subject<(int From, int To, T Value)> moved = new();
    readonly Subject<(int Index, T Old, T New)> replaced = new();
    readonly Subject<Unit> reset = new();

    public ObservableList(params IEnumerable<T> items) : base([.. items]) { }

    public Observable<(int Index, T Value)> Added => added;

    public Observable<(int Index, T Value)> Removed => removed;

    public Observable<(int From, int To, T Value)> Moved => moved;

    public Observable<(int Index, T Old, T New)> Replaced => replaced;

    /// <summary>The list has been emptied.</summary>
    public Observable<Unit> Reset => reset;

    public void Move(int from, int to)
    {
        var item = this[from];
        base.RemoveItem(from);
        base.InsertItem(to, item);
        moved.OnNext((from, to, item));
    }

    /// <summary>Empties the list and fills it anew.</summary>
    public void ReplaceAll(IEnumerable<T> items)
    {
        T[] all = [.. items];
        Clear();
        foreach (var item in all) Add(item);
    }

    protected override void InsertItem(int index, T item)
    {
        base.InsertItem(index, item);
        added.OnNext((index, item));
    }

    protected override void RemoveItem(int index)
    {
        var item = this[index];
        base.RemoveItem(index);
        removed.OnNext((index, item));
    }

    protected override void SetItem(int index, T item)
    {
        var old = this[index];
        base.SetItem(index, item);
        replaced.OnNext((index, old, item));
    }

    protected override void ClearItems()
    {
        base.ClearItems();
        reset.OnNext(Unit.Default);
    }
}
