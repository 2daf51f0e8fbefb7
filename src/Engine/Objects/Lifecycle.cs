namespace Dunetrekka.Engine;

/// <summary>Which components run in which phase of the frame, and which things end with it.</summary>
sealed class Lifecycle
{
    readonly Stack<Borrowed> spare = [];
    readonly List<IMortal> doomed = [];
    readonly Phase<Component> starting = new(component => component);
    readonly Phase<IUpdate> updates = new(item => (Component)item);
    readonly Phase<ILateUpdate> lateUpdates = new(item => (Component)item);
    readonly Phase<IFixedUpdate> fixedUpdates = new(item => (Component)item);
    readonly Phase<IBeforeDraw> beforeDraws = new(item => (Component)item);
    int serial;

    public int NextSerial() => serial++;

    public void Add(Component component)
    {
        if (component.IsStarted) Join(component);
        else starting.Add(component);
    }

    public void Remove(Component component)
    {
        starting.Remove(component);
        if (component is IUpdate update) updates.Remove(update);
        if (component is ILateUpdate late) lateUpdates.Remove(late);
        if (component is IFixedUpdate step) fixedUpdates.Remove(step);
        if (component is IBeforeDraw draw) beforeDraws.Remove(draw);
    }

    public void Start()
    {
        starting.Run(static component =>
        {
            // Joined first, so that it may leave and come back within its start.
            App.Lifecycle.Join(component);
            component.Start();
        });
        starting.Clear();
    }

    void Join(Component component)
    {
        if (component is IUpdate update) updates.Add(update);
        if (component is ILateUpdate late) lateUpdates.Add(late);
        if (component is IFixedUpdate step) fixedUpdates.Add(step);
        if (component is IBeforeDraw draw) beforeDraws.Add(draw);
    }

    public void Update() => updates.Run(static item => item.Update());

    public void LateUpdate() => lateUpdates.Run(static item => item.LateUpdate());

    public void BeforeDraw() => beforeDraws.Run(static item => item.BeforeDraw());

    public void FixedUpdate() => fixedUpdates.Run(static item => item.FixedUpdate());

    /// <summary>Tells every running component, by order and then by age.</summary>
    public static void Tell(Action<Component> news)
    {
        foreach (var component in App.Scenes.FindAll<Component>().OrderBy(item => item.Order).ThenBy(item => item.Serial))
        {
            if (!component.IsRunning) continue;
            try { news(component); }
            catch (Exception error) { component.Report(error); }
        }
    }

    public void DestroyLater(IMortal thing) => doomed.Add(thing);

    public void DestroyDoomed()
    {
        for (var i = 0; i < doomed.Count; i++)
        {
            if (doomed[i] is SceneObject item) item.DestroyNow();
            else ((Component)doomed[i]).DestroyNow();
        }
        doomed.Clear();
    }

    /// <summary>Scratch lists for walks that may set off further walks.</summary>
    public Borrowed Borrow() => spare.TryPop(out var list) ? list : new Borrowed(spare);

    public sealed class Borrowed(Stack<Borrowed> home) : IDisposable
    {
        public List<Component> Items { get; } = [];

        public void Dispose()
        {
            Items.Clear();
            home.Push(this);
        }
    }
}
