namespace Dunetrekka.Engine;

/// <summary>One of the run's times as a <see cref="TimeProvider"/>. Timers fire inside the frame, on the main thread, in due order.</summary>
public sealed class FrameTimeProvider(Func<double> seconds, Clock clock) : TimeProvider
{
    readonly PriorityQueue<(FrameTimer Timer, int Setting), (double Due, long Serial)> due = new();
    readonly List<(FrameTimer Timer, int Setting, double Due)> firing = [];
    long serial;

    public override long TimestampFrequency => TimeSpan.TicksPerSecond;

    public override long GetTimestamp() => (long)(seconds() * TimeSpan.TicksPerSecond);

    public override DateTimeOffset GetUtcNow() => new(clock.UtcNow, TimeSpan.Zero);

    public override ITimer CreateTimer(TimerCallback callback, object? state, TimeSpan dueTime, TimeSpan period)
    {
        void Call() => callback(state);
        // Delays and time-outs wake library code too, which has to go on inside the frame.
        var timer = new FrameTimer(this, state is Task or CancellationTokenSource ? () => App.Work.Complete(Call) : Call);
        timer.Change(dueTime, period);
        return timer;
    }

    internal void FireDue()
    {
        lock (due)
        {
            while (due.TryPeek(out var next, out var time) && time.Due <= seconds())
            {
                due.Dequeue();
                firing.Add((next.Timer, next.Setting, time.Due));
            }
        }
        foreach (var (timer, setting, time) in firing)
        {
            if (timer.Setting != setting) continue;
            try { timer.Fire(time); }
            catch (Exception error) { App.Log.Error($"Timer: {error}"); }
        }
        firing.Clear();
    }

    void Schedule(FrameTimer timer, TimeSpan delay, double? after = null)
    {
        lock (due) due.Enqueue((timer, timer.Setting), ((after ?? seconds()) + delay.TotalSeconds, serial++));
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
                if (dueTime >= TimeSpan.Zero) owner.Schedule(this, dueTime);
            }
            return true;
        }

        public void Fire(double dueAt)
        {
            if (period > TimeSpan.Zero) owner.Schedule(this, period, after: dueAt);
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
