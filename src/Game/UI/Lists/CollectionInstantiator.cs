namespace Dunetrekka.Game;

/// <summary>Fills a container with a view for each model. A connector writes one model into one view.</summary>
public static partial class CollectionInstantiator
{
    /// <summary>Adds views after the children that are there.</summary>
    public static TV[] Generate<TV>(Component container, Template template, int count) where TV : Component =>
        [.. Enumerable.Range(0, count).Select(index => Copy<TV>(container, template, index))];

    public static TV[] Append<TV, TM>(Component container, Template template, IEnumerable<TM> models, Action<TV, TM> connector)
        where TV : Component
    {
        TM[] all = [.. models];
        return Connect(Generate<TV>(container, template, all.Length), all, connector);
    }

    /// <summary>Switches off the children that are there, and adds views of several kinds.</summary>
    public static List<TV> GenerateFromSelector<TV, TM>(
        Component container, IEnumerable<TM> models, Func<TM, Template> templateSelector, Action<TM, TV> connector) where TV : Component
    {
        SwitchOff(container.Object.Children, from: 0);
        var views = new List<TV>();
        foreach (var model in models)
        {
            views.Add(Copy<TV>(container, templateSelector(model), views.Count));
            connector(model, views[^1]);
        }
        return views;
    }

    /// <summary>
    /// Refreshes a list in place: takes the children that are there, makes more like the first one and switches off the rest.
    /// See <see cref="Kit.WithItems"/>.
    /// </summary>
    /// <param name="ignoreChilds">Children that are no items.</param>
    public static TV[] Update<TV, TM>(
        Component container, IEnumerable<TM> models, Action<TV, TM>? connector = null, IReadOnlyList<Component>? ignoreChilds = null)
        where TV : Component
    {
        List<SceneObject> items = [.. container.Object.Children];
        foreach (var ignored in ignoreChilds ?? []) items.Remove(ignored.Object);
        var template = TemplateOfFirst(items, container);
        TM[] all = [.. models];
        var views = new TV[all.Length];
        for (var i = 0; i < views.Length; i++)
            views[i] = i < items.Count ? ViewOf<TV>(items[i]) : Copy<TV>(container, template, i - items.Count);
        SwitchOff(items, from: all.Length);
        return Connect(views, all, connector);
    }

    /// <summary>Refreshes views that were placed by hand; those without a model are switched off.</summary>
    public static TV[] Update<TV, TM>(IReadOnlyList<TV> fixViews, IEnumerable<TM> models, Action<TV, TM>? connector = null)
        where TV : Component
    {
        if (fixViews.Count == 0) throw new ArgumentException("Container is empty. Need at least one child element.");
        TM[] all = [.. models];
        if (fixViews.Count < all.Length) throw new ArgumentException("Container have small elements.", nameof(fixViews));
        foreach (var spare in fixViews.Skip(all.Length)) spare.Object.Active = false;
        return Connect([.. fixViews.Take(all.Length)], all, connector);
    }

    internal static Template TemplateOfFirst(IReadOnlyList<SceneObject> items, Component container)
    {
        var name = container.Object.Name;
        if (items.Count == 0) throw new ArgumentException($"Container {name} is empty. Need at least one child element.");
        return items[0].Template ?? throw new ArgumentException($"The first child of container {name} has no template to copy.");
    }

    internal static TV ViewOf<TV>(SceneObject item) where TV : Component =>
        item.Get<TV>() ?? throw new InvalidOperationException($"{item.Path} has no {typeof(TV).Name}.");

    internal static void SwitchOff(IReadOnlyList<SceneObject> items, int from)
    {
        for (var i = from; i < items.Count; i++) items[i].Active = false;
    }

    static TV Copy<TV>(Component container, Template template, int index) where TV : Component
    {
        var view = template.Instantiate<TV>(container.Object);
        view.Object.Name += index;
        view.Object.Active = true;
        return view;
    }

    static TV[] Connect<TV, TM>(TV[] views, TM[] models, Action<TV, TM>? connector) where TV : Component
    {
        for (var i = 0; i < views.Length; i++)
        {
            views[i].Object.Active = true;
            connector?.Invoke(views[i], models[i]);
        }
        return views;
    }

    /// <summary>Why the connector of a live list that reuses its children is being called.</summary>
    public enum ReactiveModifyState { None, Add, Replace }
}
