namespace Dunetrekka.Engine;

/// <summary>Finding components and objects. Orders are stable: the object itself first, then down the tree.</summary>
public sealed partial class SceneObject
{
    public T? Get<T>() where T : class
    {
        foreach (var component in components)
            if (component is T match) return match;
        return null;
    }

    public T GetOrAdd<T>() where T : Component, new() => Get<T>() ?? Add<T>();

    public IEnumerable<T> GetAll<T>() where T : class => components.OfType<T>();

    /// <summary>The first match on this object or below it.</summary>
    public T? GetBelow<T>(bool includeInactive = false) where T : class
    {
        if (Get<T>() is { } own) return own;
        foreach (var child in children)
            if ((includeInactive || child.active) && child.GetBelow<T>(includeInactive) is { } match) return match;
        return null;
    }

    /// <summary>Every match on this object and below it.</summary>
    public List<T> GetAllBelow<T>(bool includeInactive = false) where T : class
    {
        var found = new List<T>();
        Collect(found, includeInactive);
        return found;
    }

    /// <summary>The nearest match on this object or above it.</summary>
    public T? GetAbove<T>() where T : class
    {
        for (var above = this; above is not null; above = above.Parent)
            if (above.Get<T>() is { } match) return match;
        return null;
    }

    /// <summary>A child by name, or by a path of names with slashes.</summary>
    public SceneObject? Find(string path)
    {
        SceneObject? found = this;
        foreach (var name in path.Split('/')) found = found?.children.Find(child => child.Name == name);
        return found;
    }

    /// <summary>This object and everything below it, parents first.</summary>
    public IEnumerable<SceneObject> Tree()
    {
        yield return this;
        foreach (var child in children)
            foreach (var below in child.Tree()) yield return below;
    }

    public void SetLayerBelow(int layer)
    {
        foreach (var item in Tree()) item.Layer = layer;
    }

    void Collect<T>(List<T> found, bool includeInactive) where T : class
    {
        foreach (var component in components)
            if (component is T match) found.Add(match);
        foreach (var child in children)
            if (includeInactive || child.active) child.Collect(found, includeInactive);
    }
}
