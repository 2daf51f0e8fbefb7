using R3;

namespace Dunetrekka.Engine;

/// <summary>Ties streams to the run: they follow its game time and its frames, and what a subscriber throws is logged.</summary>
sealed class FrameStreams : FrameProvider
{
    readonly List<IFrameRunnerWorkItem> items = [];

    public FrameStreams(Clock time)
    {
        ObservableSystem.DefaultTimeProvider = time.Game;
        ObservableSystem.DefaultFrameProvider = this;
        ObservableSystem.RegisterUnhandledExceptionHandler(static error => App.Log.Error($"Subscriber: {error}"));
    }

    public override long GetFrameCount() => App.Time.Frame;

    public override void Register(IFrameRunnerWorkItem item) => items.Add(item);

    public void Run()
    {
        var count = items.Count;
        var kept = 0;
        for (var i = 0; i < count; i++)
            if (items[i].MoveNext(App.Time.Frame)) items[kept++] = items[i];
        items.RemoveRange(kept, count - kept);
    }
}
