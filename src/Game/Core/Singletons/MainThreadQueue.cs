namespace Dunetrekka.Game;

/// <summary>Runs on the main thread what outside services report on threads of their own.</summary>
public sealed class MainThreadQueue : Component, IUpdate
{
    static readonly PerRun<MainThreadQueue?> instance = new((MainThreadQueue?)null);

    readonly int mainThreadId = Environment.CurrentManagedThreadId;
    readonly Queue<Action> mainThreadActions = new();

    public MainThreadQueue()
    {
        if (instance.Value is not null) throw new InvalidOperationException();
        instance.Value = this;
    }

    public static MainThreadQueue? Instance => instance.Value;

    public override int Order => UpdateOrder.MainThreadQueue;

    public static void Init()
    {
        if (Instance is not null) return;
        var thing = new SceneObject(nameof(MainThreadQueue));
        thing.Add<MainThreadQueue>();
        App.Scenes.KeepForever(thing);
    }

    /// <summary>Runs the action at once on the main thread; from any other thread, within the next frame.</summary>
    public void BeginInvokeOnMainThread(Action action)
    {
        if (Environment.CurrentManagedThreadId == mainThreadId)
        {
            action();
            return;
        }
        lock (mainThreadActions) mainThreadActions.Enqueue(action);
    }

    public void Update()
    {
        while (Next() is { } action) action();
    }

    Action? Next()
    {
        lock (mainThreadActions) return mainThreadActions.TryDequeue(out var action) ? action : null;
    }
}
