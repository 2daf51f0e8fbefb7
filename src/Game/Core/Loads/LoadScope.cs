namespace Dunetrekka.Game;

/// <summary>The time from one load to the next. Work belongs to the scope in which it began, and goes with it.</summary>
public sealed class LoadScope : IMortal
{
    static readonly PerRun<LoadScope> session = new(() => new()), scene = new(() => new());

    readonly TaskCompletionSource end = new();

    LoadScope() { }

    public event Action? Destroyed;

    /// <summary>Lasts until the game is loaded anew. The player's progress, requests, alarms and the start's steps belong to it.</summary>
    public static LoadScope Session => session.Value;

    /// <summary>Lasts until the menu is loaded anew, alone or with all else. Waiting windows and screen blocks belong to it.</summary>
    public static LoadScope Scene => scene.Value;

    public bool IsDestroyed { get; private set; }

    public static void RenewSession()
    {
        Renew(session);
        RenewScene();
    }

    public static void RenewScene() => Renew(scene);

    /// <summary>Whoever awaits this goes on only within the scope; after its end not even to hear of a failure.</summary>
    public async Task Within(Task work)
    {
        await Task.WhenAny(work);
        await (IsDestroyed ? new TaskCompletionSource().Task : work);
    }

    /// <inheritdoc cref="Within(Task)"/>
    public async Task<T> Within<T>(Task<T> work)
    {
        await Within((Task)work);
        return await work;
    }

    /// <summary>The work's result, or none as soon as the scope ends.</summary>
    public async Task<T?> ResultOrNone<T>(Task<T?> work) where T : class
    {
        await Task.WhenAny(work, end.Task);
        return IsDestroyed ? null : await work;
    }

    static void Renew(PerRun<LoadScope> current)
    {
        var old = current.Value;
        current.Value = new();
        old.IsDestroyed = true;
        old.Destroyed?.Invoke();
        old.Destroyed = null;
        old.end.SetResult();
    }
}
