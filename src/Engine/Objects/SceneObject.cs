using System.Runtime.InteropServices;

namespace Dunetrekka.Engine;

/// <summary>
/// A node of the one tree that holds world and interface. It is built detached and comes to life, parents first,
/// when it joins a scene.
/// </summary>
public sealed partial class SceneObject : IMortal
{
    readonly List<SceneObject> children = [];
    readonly List<Component> components = [];
    bool active = true;

    public SceneObject(string name, SceneObject? parent = null)
    {
        Name = name;
        if (parent is not null) SetParent(parent, keepPlace: false);
    }

    public string Name { get; set; }

    public string Tag { get; set; } = "";

    /// <summary>Number from 0 to 31 that physics, cameras and game code select by.</summary>
    public int Layer { get; set; }

    /// <summary>What the object was copied from, to make more of its kind; none if it was built in place.</summary>
    public Template? Template { get; internal set; }

    /// <summary>The scene the object lives in; none while it is detached.</summary>
    public Scene? Scene { get; private set; }

    public SceneObject? Parent { get; private set; }

    public IReadOnlyList<SceneObject> Children => children;

    public IReadOnlyList<Component> Components => components;

    public bool IsDestroyed { get; private set; }

    public event Action? Destroyed;

    /// <summary>The object's rectangle, if it belongs to the interface.</summary>
    public Rect? Rect { get; private set; }

    /// <summary>The object's own switch.</summary>
    public bool Active
    {
        get => active;
        set
        {
            if (active == value || IsDestroyed) return;
            active = value;
            RefreshActive();
        }
    }

    /// <summary>In a scene, with this object and all above it switched on.</summary>
    public bool ActiveInTree { get; private set; }

    /// <summary>Names from the root down to this object, for messages.</summary>
    public string Path => Parent is null ? Name : $"{Parent.Path}/{Name}";

    /// <summary>For passes over whole trees during which nothing comes or goes.</summary>
    internal ReadOnlySpan<SceneObject> ChildSpan => CollectionsMarshal.AsSpan(children);

    internal ReadOnlySpan<Component> ComponentSpan => CollectionsMarshal.AsSpan(components);

    /// <summary>Rises with every change of the tree below, so that lists made from it know when to be rebuilt.</summary>
    internal int TreeVersion { get; private set; }

    public T Add<T>() where T : Component, new() => Add(new T());

    public T Add<T>(T component) where T : Component
    {
        ObjectDisposedException.ThrowIf(IsDestroyed, this);
        component.Attach(this);
        components.Add(component);
        if (component is Rect rect)
        {
            Rect = rect;
            rect.Refresh();
        }
        MarkTreeChanged();
        if (ActiveInTree)
        {
            component.Create();
            component.RefreshRunning();
        }
        return component;
    }

    /// <summary>Destroys the object with everything below it later in the frame, before anything more is laid out or drawn.</summary>
    public void Destroy() => App.Lifecycle.DestroyLater(this);

    public void DestroyNow()
    {
        if (IsDestroyed) return;
        SetActiveInTree(false);
        StopAll();
        MarkTreeChanged();
        Siblings?.Remove(this);
        End();
    }

    /// <summary>Moves the object below another one, or to the top of its scene when there is none.</summary>
    public void SetParent(SceneObject? parent, bool keepPlace = true)
    {
        if (parent == Parent) return;
        for (var above = parent; above is not null; above = above.Parent)
            if (above == this) throw new InvalidOperationException($"{Path} can't move below itself.");
        Place(parent is null ? Scene : parent.Scene, parent, keepPlace);
    }

    /// <summary>Moves the object, detached from its parent, to the top of a scene.</summary>
    public void MoveTo(Scene scene) => Place(scene, null, keepPlace: true);

    /// <summary>Position among the siblings; later ones are drawn on top.</summary>
    public int SiblingIndex
    {
        get => Siblings?.IndexOf(this) ?? 0;
        set
        {
            if (Siblings is not { } siblings) return;
            siblings.Remove(this);
            siblings.Insert(Math.Clamp(value, 0, siblings.Count), this);
            MarkTreeChanged();
        }
    }

    public void MoveToLast() => SiblingIndex = int.MaxValue;

    public override string ToString() => Name;

    List<SceneObject>? Siblings => Parent?.children ?? Scene?.Roots;

    void Place(Scene? scene, SceneObject? parent, bool keepPlace)
    {
        ObjectDisposedException.ThrowIf(IsDestroyed, this);
        if (scene is { IsUnloaded: true }) throw new InvalidOperationException($"{Path} can't join the unloaded scene {scene}.");
        var (position, rotation, scale) = (Position, Rotation, Scale);
        MarkTreeChanged();
        Siblings?.Remove(this);
        Parent = parent;
        SetScene(scene);
        Siblings?.Add(this);
        MarkMoved();
        Rect?.Refresh();
        if (keepPlace)
        {
            (Position, Rotation) = (position, rotation);
            if (parent is null) LocalScale = scale;
            else if (parent.Scale is { X: not 0, Y: not 0 } above) LocalScale = scale / above;
        }
        MarkTreeChanged();
        RefreshActive();
    }

    void SetScene(Scene? scene)
    {
        if (Scene == scene) return;
        Scene = scene;
        foreach (var child in children) child.SetScene(scene);
    }

    void RefreshActive()
    {
        var above = Parent?.ActiveInTree ?? Scene is { IsBuilt: true };
        SetActiveInTree(above && active);
    }

    void SetActiveInTree(bool value)
    {
        if (ActiveInTree == value) return;
        MarkTreeChanged();
        using var touched = App.Lifecycle.Borrow();
        Spread(value, touched.Items);
        Refresh(touched.Items);
    }

    /// <summary>Brings whole trees to life together, so that their components find each other from the first hook on.</summary>
    internal static void Wake(List<SceneObject> roots)
    {
        using var touched = App.Lifecycle.Borrow();
        foreach (var root in roots)
        {
            root.MarkTreeChanged();
            if (root.active) root.Spread(true, touched.Items);
        }
        Refresh(touched.Items);
    }

    static void Refresh(List<Component> touched)
    {
        foreach (var component in touched)
            if (component.Object.ActiveInTree) component.Create();
        foreach (var component in touched) component.RefreshRunning();
    }

    /// <summary>Ends what still runs when a hook destroys the object while it is being switched off.</summary>
    void StopAll()
    {
        using var below = App.Lifecycle.Borrow();
        Collect(below.Items, includeInactive: true);
        foreach (var component in below.Items)
            if (component.IsRunning) component.RefreshRunning();
    }

    void Spread(bool value, List<Component> touched)
    {
        ActiveInTree = value;
        touched.AddRange(components);
        foreach (var child in children)
            if (child.active && child.ActiveInTree != value) child.Spread(value, touched);
    }

    internal void Detach(Component component)
    {
        components.Remove(component);
        if (component == Rect) Rect = null;
        MarkTreeChanged();
    }

    void End()
    {
        if (IsDestroyed) return;
        IsDestroyed = true;
        foreach (var component in components.ToArray()) component.End();
        foreach (var child in children.ToArray()) child.End();
        foreach (var handler in Delegate.EnumerateInvocationList(Destroyed))
        {
            try { handler(); }
            catch (Exception error) { App.Log.Error($"{Path}: {error}"); }
        }
    }

    void MarkTreeChanged()
    {
        for (var above = this; above is not null; above = above.Parent) above.TreeVersion++;
        Rect?.MarkLayoutChanged();
    }
}
