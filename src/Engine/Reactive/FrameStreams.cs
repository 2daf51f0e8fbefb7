using R3;

namespace Dunetrekka.Engine;

/// <summary>Ties streams to the run that subscribes: they follow its game time and its frames, and what a subscriber throws is logged.</summary>
sealed class FrameStreams
{
    readonly List<IFrameRunnerWorkItem> items = [];

    /// <summary>The library has one provider of each kind for the whole process.</summary>
    public static void Connect()
    {
        ObservableSystem.DefaultTimeProvider = new Times();
        ObservableSystem.DefaultFrameProvider = new Frames();
        ObservableSystem.RegisterUnhandledExceptionHandler(static error => App.Log.Error($"Subscriber: {error}"));
    }

    public void Run()
    {
        var count = items.Count;
        var kept = 0;
        for (var i = 0; i < count; i++)
            if (items[i].MoveNext(App.Time.Frame)) items[kept++] = items[i];
        items.RemoveRange(kept, count - kept);
    }

    sealed class Times : TimeProvider
    {
        public override long TimestampFrequency => TimeSpan.TicksPerSecond;

        public override long GetTimestamp() => App.Time.Game.GetTimestamp();

        public override DateTimeOffset GetUtcNow() => App.Time.Game.GetUtcNow();

        public override ITimer CreateTimer(TimerCallback callback, object? state, TimeSpan dueTime, TimeSpan period) =>
            App.Time.Game.CreateTimer(callback, state, dueTime, period);
    }

    sealed class Frames : FrameProvider
    {
        public override long GetFrameCount() => App.Time.Frame;

        public override void Register(IFrameRunnerWorkItem item) => App.Streams.items.Add(item);
    }
}
