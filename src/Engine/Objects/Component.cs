namespace Dunetrekka.Engine;

/// <summary>
/// A behaviour on a <see cref="SceneObject"/>. Per-frame work is asked for by implementing
/// <see cref="IUpdate"/>, <see cref="ILateUpdate"/>, <see cref="IFixedUpdate"/> or <see cref="IBeforeDraw"/>.
/// </summary>
public abstract class Component : IMortal
{
    bool enabled = true;
    bool created;
    bool running;
    bool started;
    string? lastReport;

    /// <summary>The object this component sits on.</summary>
    public SceneObject Object { get; private set; } = null!;

    public bool IsDestroyed { get; private set; }

    public event Action? Destroyed;

    /// <summary>Age within the run: components with the same order run in the order of their making.</summary>
    internal int Serial { get; } = App.Lifecycle.NextSerial();

    /// <summary>Place of this class within a phase of the frame; lower runs earlier.</summary>
    public virtual int Order => 0;

    /// <summary>The component's own switch; it runs while this is on and its object is active in the tree.</summary>
    public bool Enabled
    {
        get => enabled;
        set
        {
            if (enabled == value || IsDestroyed) return;
            enabled = value;
            RefreshRunning();
        }
    }

    /// <summary>Created, enabled and on an object that is active in the tree.</summary>
    public bool IsRunning => running;

    internal bool IsStarted => started;

    public T? Get<T>() where T : class => Object.Get<T>();

    /// <summary>Starts a routine that runs at once to its first wait. It ends when the object is switched off or the component destroyed.</summary>
    public Routine StartRoutine(IEnumerator<Wait> steps) => App.Routines.Start(this, steps);

    public void StopRoutines() => App.Routines.StopAll(this);

    /// <summary>Removes the component later in the frame, before anything more is laid out or drawn.</summary>
    public void Destroy() => App.Lifecycle.DestroyLater(this);

    public void DestroyNow()
    {
        if (IsDestroyed) return;
        Object.Detach(this);
        End();
    }

    /// <summary>
    /// Once, when the object first becomes active. Places that a row, column or grid gives can be read after
    /// <see cref="Interface.LayOutNow()"/>.
    /// </summary>
    protected virtual void OnCreated() { }

    /// <summary>Whenever the component begins to run.</summary>
    protected virtual void OnEnabled() { }

    /// <summary>Once, on the first frame after it began to run, before its first update.</summary>
    protected virtual void OnStart() { }

    /// <summary>Whenever the component stops running, also when an object above it is switched off.</summary>
    protected virtual void OnDisabled() { }

    /// <summary>Once, when the component goes for good; never if it wasn't created.</summary>
    protected virtual void OnDestroyed() { }

    /// <summary>When the whole program goes out of sight, and when it comes back.</summary>
    protected internal virtual void OnApplicationPause(bool paused) { }

    protected internal virtual void OnApplicationFocus(bool focused) { }

    protected internal virtual void OnApplicationQuit() { }

    internal void Attach(SceneObject to) => Object = to;

    internal void Create()
    {
        if (created || IsDestroyed) return;
        created = true;
        Call(OnCreated);
    }

    internal void RefreshRunning()
    {
        if (created && !Object.ActiveInTree) App.Routines.StopAll(this);
        var shouldRun = enabled && created && !IsDestroyed && Object.ActiveInTree;
        if (running == shouldRun) return;
        running = shouldRun;
        if (running) App.Lifecycle.Add(this);
        else App.Lifecycle.Remove(this);
        Call(running ? OnEnabled : OnDisabled);
    }

    internal void Start()
    {
        if (started || !running) return;
        started = true;
        Call(OnStart);
    }

    internal void End()
    {
        if (running)
        {
            enabled = false;
            RefreshRunning();
        }
        if (IsDestroyed) return;
        IsDestroyed = true;
        App.Routines.StopAll(this);
        foreach (var handler in Delegate.EnumerateInvocationList(Destroyed)) Call(handler);
        if (created) Call(OnDestroyed);
    }

    /// <summary>Logs what a hook threw, but once only if it throws the same in every frame.</summary>
    internal void Report(Exception error)
    {
        var text = $"{Object.Path} ({GetType().Name}): {error}";
        if (text == lastReport) return;
        lastReport = text;
        App.Log.Error(text);
    }

    public override string ToString() => $"{Object?.Name} ({GetType().Name})";

    void Call(Action hook)
    {
        try { hook(); }
        catch (Exception error) { Report(error); }
    }
}
