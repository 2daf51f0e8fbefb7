using System.Collections.Concurrent;
using System.Diagnostics;

namespace Dunetrekka.Engine;

/// <summary>
/// Work beside the frame, and its way back into it. Code after an await goes on on the main thread, in arrival order.
/// Without a wall clock the work runs inside the frame instead, so that every run sees the same frames.
/// </summary>
public sealed class Work : SynchronizationContext
{
    readonly ConcurrentQueue<Action> posted = new();
    readonly Queue<Action> continuations = new();
    readonly List<Action> nextFrame = [];
    readonly List<Task> lastWork = [];
    readonly Stopwatch ending = new();
    readonly bool insideFrame;
    int completingOn;

    internal Work(bool insideFrame) => this.insideFrame = insideFrame;

    /// <summary>Whether something can be prepared beside a load without holding it up.</summary>
    public bool HasSpareCores => Environment.ProcessorCount >= 4;

    /// <summary>How much longer the program's end may be held up. By the wall clock, as a disk can hold up a frame.</summary>
    public TimeSpan TimeToEnd => EndLimits.Disk - ending.Elapsed;

    internal bool HoldsEnd => TimeToEnd > TimeSpan.Zero && lastWork.Exists(static work => !work.IsCompleted);

    /// <summary>Runs an action on the main thread in the next frame; may be called from any thread.</summary>
    public void Post(Action action) => posted.Enqueue(action);

    // What awaits a reply goes on in the reply's frame; what merely yields lets a frame pass.
    public override void Post(SendOrPostCallback callback, object? state)
    {
        if (completingOn == Environment.CurrentManagedThreadId) continuations.Enqueue(() => callback(state));
        else Post(() => callback(state));
    }

    public override void Send(SendOrPostCallback callback, object? state) => callback(state);

    public override SynchronizationContext CreateCopy() => this;

    /// <summary>Computes something away from the main thread; the task completes inside a frame.</summary>
    /// <param name="lane">Limits how much work of a kind runs at once.</param>
    public Task<T> Run<T>(Func<T> work, TaskScheduler? lane = null)
    {
        if (insideFrame) return RunInFrame(work);
        var result = new TaskCompletionSource<T>();
        Task.Factory.StartNew(() =>
        {
            try
            {
                var value = work();
                Post(() => Complete(() => result.SetResult(value)));
            }
            catch (Exception error) { Post(() => Complete(() => result.SetException(error))); }
        }, default, TaskCreationOptions.PreferFairness, lane ?? TaskScheduler.Default);
        return result.Task;
    }

    public Task Run(Action work) => Run(() =>
    {
        work();
        return true;
    });

    public Task<T> Run<T>(Func<Task<T>> work) => Run<Task<T>>(work).Unwrap();

    public Task Run(Func<Task> work) => Run<Task>(work).Unwrap();

    /// <summary>Completes in the frame after this one.</summary>
    public Task NextFrame()
    {
        var result = new TaskCompletionSource();
        lock (nextFrame) nextFrame.Add(() => Complete(result.SetResult));
        return result.Task;
    }

    /// <summary>Lets the program end only after this, or after some seconds. For what is sent on quitting.</summary>
    public void HoldEnd(Task work)
    {
        ending.Start();
        lastWork.Add(work);
    }

    /// <summary>Computes something in the next frame with either host.</summary>
    internal Task<T> RunInFrame<T>(Func<T> work)
    {
        var result = new TaskCompletionSource<T>();
        Post(() => Complete(() =>
        {
            try { result.SetResult(work()); }
            catch (Exception error) { result.TrySetException(error); }
        }));
        return result.Task;
    }

    internal void Join()
    {
        lock (nextFrame)
        {
            foreach (var action in nextFrame) posted.Enqueue(action);
            nextFrame.Clear();
        }
        for (var count = posted.Count; count > 0 && posted.TryDequeue(out var action); count--) Do(action);
    }

    static void Do(Action action)
    {
        try { action(); }
        catch (Exception error) { App.Log.Error($"Posted work: {error}"); }
    }

    /// <summary>Completes or cancels tasks, and lets everything that awaits them go on in this frame.</summary>
    internal void Complete(Action complete)
    {
        // Library code that awaits without a context goes on right here instead of on another thread.
        var context = Current;
        SetSynchronizationContext(null);
        completingOn = Environment.CurrentManagedThreadId;
        try { complete(); }
        finally
        {
            completingOn = 0;
            SetSynchronizationContext(context);
            while (continuations.TryDequeue(out var continuation)) Do(continuation);
        }
    }
}
