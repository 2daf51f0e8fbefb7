namespace Dunetrekka.Game;

public static partial class Kit
{
    /// <summary>
    /// Makes a row, column or grid ready for <see cref="CollectionInstantiator"/>: gives it a first item, switched off, and the way
    /// to make more.
    /// </summary>
    public static T WithItems<T, TView>(this T container, Func<Component, TView> addItem) where T : Component where TView : Component
    {
        container.AddPrototype(addItem);
        return container;
    }

    /// <summary>A piece that is switched off and can be copied, as a <see cref="UIPool"/> wants it.</summary>
    public static TView AddPrototype<TView>(this Component parent, Func<Component, TView> add) where TView : Component =>
        parent.TemplateOf(add).Instantiate<TView>(parent.Object, active: false);

    /// <summary>The way to make a piece for this parent. Each is composed aside, so that it is whole before it comes to life.</summary>
    public static Template TemplateOf<TView>(this Component parent, Func<Component, TView> add) where TView : Component
    {
        var isColumn = parent.Get<Stack>() is { IsColumn: true };
        return new(typeof(TView).Name, () =>
        {
            var bench = new SceneObject("Bench");
            bench.Add<Rect>();
            return add(bench.Add(new Stack { IsColumn = isColumn })).Object;
        });
    }
}
