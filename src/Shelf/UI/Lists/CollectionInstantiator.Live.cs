using R3;
using static Dunetrekka.Game.CollectionInstantiator;

namespace Dunetrekka.Game;

/// <summary>
/// Keeps the views of a container in step with a list or map that changes; what is added comes last. A connector returns what
/// parts a view from its model again.
/// </summary>
public sealed partial class CollectionInstantiator<TV, TM> : IDisposable where TV : Component
{
    readonly CompositeDisposable disposables = [];
    readonly List<Link> links = [];

    /// <summary>In the order of the models.</summary>
    public IReadOnlyList<Link> Links => links;

    public ReactiveModifyState ModifyState { get; private set; }

    public void CreateAndAddLink(Component container, Template template, TM model, Func<TV, TM, IDisposable> connector) =>
        AddLink(template.Instantiate<TV>(container.Object), model, connector);

    /// <summary>Takes a spare child before it makes a new one.</summary>
    public void ReuseAndAddLink(Component container, Template template, TM model, Func<TV, TM, IDisposable> connector)
    {
        ModifyState = ReactiveModifyState.Add;
        var children = container.Object.Children;
        if (links.Count < children.Count)
        {
            var spare = children.Where((child, place) => place >= links.Count || child != links[place].View.Object).First();
            AddLink(ViewOf<TV>(spare), model, connector);
        }
        else CreateAndAddLink(container, template, model, connector);
        ModifyState = ReactiveModifyState.None;
    }

    public void RemoveLink(int index)
    {
        links[index].View.Object.DestroyNow();
        Unlink(index);
    }

    /// <summary>The last view stays, switched off, so that more can be made like it.</summary>
    public void RemoveLinkForUpdate(int index)
    {
        if (links.Count == 1) links[index].View.Object.Active = false;
        else links[index].View.Object.DestroyNow();
        Unlink(index);
    }

    public void Append(Component container, Template template, IEnumerable<TM> models, Func<TV, TM, IDisposable> connector)
    {
        foreach (var model in models) CreateAndAddLink(container, template, model, connector);
    }

    public void AppendAndSubscribeReactive(
        Component container, Template template, ObservableList<TM> models, Func<TV, TM, IDisposable> connector)
    {
        Follow(models, model => CreateAndAddLink(container, template, model, connector), RemoveLink);
        models.Replaced.Subscribe(change => Rebind(change.Index, change.New, connector)).AddTo(disposables);
    }

    public void AppendAndSubscribeReactive(
        Component container, Template template, ObservableMap<string, TM> models, Func<TV, TM, IDisposable> connector) =>
        Follow(models, model => CreateAndAddLink(container, template, model, connector), RemoveLink, connector);

    /// <summary>Takes the children that are there, and makes more like the first one. See <see cref="Kit.WithItems"/>.</summary>
    public void UpdateAndSubscribeReactive(Component container, ObservableList<TM> models, Func<TV, TM, IDisposable> connector)
    {
        Follow(models, Reuse(container, models.Count, connector), RemoveLinkForUpdate);
        models.Replaced.Subscribe(change =>
        {
            ModifyState = ReactiveModifyState.Replace;
            Rebind(change.Index, change.New, connector);
            ModifyState = ReactiveModifyState.None;
        }).AddTo(disposables);
    }

    public void UpdateAndSubscribeReactive(Component container, ObservableMap<string, TM> models, Func<TV, TM, IDisposable> connector) =>
        Follow(models, Reuse(container, models.Count, connector), RemoveLinkForUpdate, connector);

    /// <summary>Stops following the models; the views stay.</summary>
    public void Dispose()
    {
        ObjectDisposedException.ThrowIf(disposables.IsDisposed, this);
        disposables.Dispose();
    }

    /// <summary>Stops following the models, and destroys the views.</summary>
    public void Clear()
    {
        ObjectDisposedException.ThrowIf(disposables.IsDisposed, this);
        RemoveAll(RemoveLink);
        Dispose();
    }

    /// <summary>Switches off the children that won't be needed, and returns the way to add a model.</summary>
    Action<TM> Reuse(Component container, int needed, Func<TV, TM, IDisposable> connector)
    {
        var template = TemplateOfFirst(container.Object.Children, container);
        SwitchOff(container.Object.Children, from: needed);
        return model => ReuseAndAddLink(container, template, model, connector);
    }

    void Follow(ObservableList<TM> models, Action<TM> add, Action<int> remove)
    {
        foreach (var model in models) add(model);
        models.Removed.Subscribe(change => remove(change.Index)).AddTo(disposables);
        models.Added.Subscribe(change => add(change.Value)).AddTo(disposables);
        models.Moved.Subscribe(change => Move(change.From, change.To)).AddTo(disposables);
        models.Reset.Subscribe(_ => RemoveAll(remove)).AddTo(disposables);
    }

    void Follow(ObservableMap<string, TM> models, Action<TM> add, Action<int> remove, Func<TV, TM, IDisposable> connector)
    {
        List<string> keys = [.. models.Keys];
        foreach (var model in models.Values) add(model);
        models.Removed.Subscribe(change =>
        {
            var index = keys.IndexOf(change.Key);
            keys.RemoveAt(index);
            remove(index);
        }).AddTo(disposables);
        models.Added.Subscribe(change =>
        {
            keys.Add(change.Key);
            add(change.Value);
        }).AddTo(disposables);
        models.Replaced.Subscribe(change => Rebind(keys.IndexOf(change.Key), change.New, connector)).AddTo(disposables);
        models.Reset.Subscribe(_ =>
        {
            keys.Clear();
            RemoveAll(remove);
        }).AddTo(disposables);
    }

    void AddLink(TV view, TM model, Func<TV, TM, IDisposable> connector)
    {
        view.Object.Active = true;
        var link = Connect(view, model, connector);
        view.Object.Name = $"{links.Count}";
        links.Add(link);
    }

    void Rebind(int index, TM model, Func<TV, TM, IDisposable> connector)
    {
        disposables.Remove(links[index]);
        links[index] = Connect(links[index].View, model, connector);
    }

    Link Connect(TV view, TM model, Func<TV, TM, IDisposable> connector) => new Link(view, model, connector(view, model)).AddTo(disposables);

    void Move(int from, int to)
    {
        var link = links[from];
        link.View.Object.SiblingIndex = to;
        links.RemoveAt(from);
        links.Insert(to, link);
    }

    void Unlink(int index)
    {
        disposables.Remove(links[index]);
        links.RemoveAt(index);
    }

    void RemoveAll(Action<int> remove)
    {
        while (links.Count > 0) remove(0);
    }
}
