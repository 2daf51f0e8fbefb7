namespace Dunetrekka.Engine;

/// <summary>Lays out, once a frame, whatever has changed since the last one.</summary>
sealed class LayoutPass
{
    readonly Queue<Rect> waiting = [];
    bool isArranging;

    /// <summary>Asks for a new layout from the outermost arranged rectangle around this one.</summary>
    public void Mark(Rect rect)
    {
        if (isArranging) return;
        while (rect.IsArranged && rect.Object.Parent!.Rect is { } above) rect = above;
        if (rect.AwaitsLayout) return;
        rect.AwaitsLayout = true;
        waiting.Enqueue(rect);
    }

    /// <summary>What is marked while this runs waits for the next time.</summary>
    public void Run()
    {
        for (var left = waiting.Count; left > 0 && waiting.TryDequeue(out var rect); left--)
            if (rect.AwaitsLayout) Run(rect);
    }

    public void Run(Rect root)
    {
        using var borrowed = App.Lifecycle.Borrow();
        var parts = borrowed.Items;
        Collect(root.Object, parts);

        var outer = isArranging;
        isArranging = true;
        for (var axis = 0; axis < 2; axis++)
        {
            for (var i = parts.Count - 1; i >= 0; i--) Do(parts[i], static (layout, axis) => layout.Measure(axis), axis);
            foreach (var part in parts) Do(part, static (layout, axis) => layout.Arrange(axis), axis);
        }
        isArranging = outer;
        foreach (var part in parts) Do(part, static (layout, _) => layout.AfterLayout());
    }

    static void Collect(SceneObject item, List<Component> parts)
    {
        if (item.Rect is { } rect) rect.AwaitsLayout = false;
        if (!item.ActiveInTree) return;
        foreach (var component in item.ComponentSpan)
            if (component is { Enabled: true } and ILayout) parts.Add(component);
        foreach (var child in item.ChildSpan) Collect(child, parts);
    }

    static void Do(Component part, Action<ILayout, int> step, int axis = 0)
    {
        if (part.IsDestroyed) return;
        try { step((ILayout)part, axis); }
        catch (Exception error) { part.Report(error); }
    }
}
