using System.Collections.Concurrent;

namespace Dunetrekka.Engine;

/// <summary>
/// Work beside the frame, and its way back into it. Code after an await goes on on the main thread, in arrival order.
/// Without a wall clock the work runs inside the frame instead, so that every run sees the same frames.
/// </summary>
public sealed class Work : SynchronizationContext
{
    readonly ConcurrentQueue<Action> posted = new();
    readonly ConcurrentQueue<Action> continuations = new();
    readonly List<Action> nextFrame = [];
    readonly bool insideFrame;
    bool isCompleting;

    internal Work(bool insideFrame) => this.insideFrame = insideFrame;

    /// <summary>Runs an action on the main thread in the next frame; may be called from any thread.</summary>
    public void Post(Action action) => posted.Enqueue(action);

    // What awaits a reply goes on in the reply's frame; what merely yields lets a frame pass.
    public override void Post(SendOrPostCallback callback, object? state) =>
        (isCompleting ? continuations : posted).Enqueue(() => callback(state));

    public override void Send(SendOrPostCallback callback, object? state) => callback(state);

    public override SynchronizationContext CreateCopy() => this;

    /// <summary>Computes something away from the main thread; the task completes inside a frame.</summary>
    public Task<T> Run<T>(Func<T> work)
    {
        var result = new TaskCompletionSource<T>();
        if (insideFrame) Post(() => Complete(result, work));
        else ThreadPool.QueueUserWorkItem(_ =>
        {
            try
            {
                var value = work();
                Post(() => Complete(result, () => value));
            }
            catch (Exception error) { Post(() => Complete(result, () => throw error)); }
        });
        return result.Task;
    }

    public Task Run(Action work) => Run(() =>
    {
        work();
        return true;
    });

    /// <summary>Completes in the frame after this one.</summary>
    public Task NextFrame()
    {
        var result = new TaskCompletionSource<bool>();
        lock (nextFrame) nextFrame.Add(() => Complete(result, () => true));
        return result.Task;
    }

    internal void Join()
    {
        lock (nextFrame)
        {
            foreach (var action in nextFrame) posted.Enqueue(action);
            nextFrame.Clear();
        }
        for (var count = posted.Count; count > 0 && posted.TryDequeue(out var action); count--)
        {
            Do(action);
            while (continuations.TryDequeue(out var continuation)) Do(continuation);
        }
    }

    static void Do(Action action)
    {
        try { action(); }
        catch (Exception error) { App.Log.Error($"Posted work: {error}"); }
    }

    // Library code that awaits without a context goes on right here instead of on another thread.
    void Complete<T>(TaskCompletionSource<T> result, Func<T> value)
    {
        var context = Current;
        SetSynchronizationContext(null);
        isCompleting = true;
        try { result.SetResult(value()); }
        catch (Exception error) { result.TrySetException(error); }
        finally
        {
            isCompleting = false;
            SetSynchronizationContext(context);
        }
    }
}
