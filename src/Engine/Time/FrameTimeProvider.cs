namespace Dunetrekka.Engine;

/// <summary>One of the run's times as a <see cref="TimeProvider"/>. Timers fire inside the frame, on the main thread, in due order.</summary>
public sealed class FrameTimeProvider(Func<double> seconds, Clock clock) : TimeProvider
{
    readonly PriorityQueue<(FrameTimer Timer, int Setting), (double Due, long Serial)> due = new();
    long serial;

    public override long TimestampFrequency => TimeSpan.TicksPerSecond;

    public override long GetTimestamp() => (long)(seconds() * TimeSpan.TicksPerSecond);

    public override DateTimeOffset GetUtcNow() => new(clock.UtcNow, TimeSpan.Zero);

    public override ITimer CreateTimer(TimerCallback callback, object? state, TimeSpan dueTime, TimeSpan period)
    {
        var timer = new FrameTimer(this, () => callback(state));
        timer.Change(dueTime, period);
        return timer;
    }

    internal void FireDue()
    {
        while (TakeDue() is { } timer)
        {
            try { timer.Fire(); }
            catch (Exception error) { App.Log.Error($"Timer: {error}"); }
        }
    }

    FrameTimer? TakeDue()
    {
        lock (due)
        {
            while (due.TryPeek(out var next, out var time) && time.Due <= seconds())
            {
                due.Dequeue();
                if (next.Timer.Setting == next.Setting) return next.Timer;
            }
            return null;
        }
    }

    void Schedule(FrameTimer timer, double delay)
    {
        lock (due) due.Enqueue((timer, timer.Setting), (seconds() + delay, serial++));
    }

    sealed class FrameTimer(FrameTimeProvider owner, Action callback) : ITimer
    {
        TimeSpan period;

        public int Setting { get; private set; }

        public bool Change(TimeSpan dueTime, TimeSpan newPeriod)
        {
            lock (owner.due)
            {
                Setting++;
                period = newPeriod;
                if (dueTime >= TimeSpan.Zero) owner.Schedule(this, dueTime.TotalSeconds);
            }
            return true;
        }

        public void Fire()
        {
            if (period > TimeSpan.Zero) owner.Schedule(this, period.TotalSeconds);
            callback();
        }

        public void Dispose()
        {
            lock (owner.due) Setting++;
        }

        public ValueTask DisposeAsync()
        {
            Dispose();
            return ValueTask.CompletedTask;
        }
    }
}
