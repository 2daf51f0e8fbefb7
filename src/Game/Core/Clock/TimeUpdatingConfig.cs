using R3;

namespace Dunetrekka.Game;

/// <summary>
/// Something that the server hands out anew in each period of the day. It is fetched at once, at every boundary, and when
/// the game comes back from the background after one.
/// </summary>
public sealed class TimeUpdatingConfig<T> : IDisposable
{
    readonly Func<Observable<T>> updater;
    readonly TimeSpan updateInterval;
    readonly SerialDisposable cachedUpdate = new(), resetObservable = new();
    readonly IDisposable pause;

    public TimeUpdatingConfig(Func<Observable<T>> updater, TimeSpan updateInterval)
    {
        this.updater = updater;
        this.updateInterval = updateInterval;
        pause = TimeManager.IsApplicationPause.Subscribe(OnApplicationPause);
    }

    public ReactiveProperty<T?> Value { get; } = new();

    public bool IsUpdating { get; private set; }

    public DateTime LastTimeUpdated { get; private set; }

    /// <param name="scheduleAfter">Whether the next boundary brings another update.</param>
    public void UpdateNow(bool scheduleAfter = true)
    {
        if (IsUpdating || cachedUpdate.IsDisposed) return;
        IsUpdating = true;
        cachedUpdate.Disposable = Observable.Defer(updater).Subscribe(Take, End);

        void Take(T value)
        {
            Value.Value = value;
            LastTimeUpdated = TimeManager.Instance.RealUtcTime;
            Finish();
        }

        void End(Result result)
        {
            if (result.IsFailure) App.Log.Error($"TimeUpdatingConfig: {result.Exception}");
            if (IsUpdating) Finish();
        }

        void Finish()
        {
            IsUpdating = false;
            if (scheduleAfter) ScheduleUpdate();
        }
    }

    /// <summary>Ends all updates.</summary>
    public void Dispose()
    {
        pause.Dispose();
        resetObservable.Dispose();
        cachedUpdate.Dispose();
    }

    /// <summary>Looks at the clock, since no timer runs while the computer sleeps.</summary>
    void ScheduleUpdate()
    {
        var clock = TimeManager.Instance;
        var boundary = clock.GetNearReset(updateInterval);
        resetObservable.Disposable =
            Observable.EveryUpdate().Where(_ => !IsUpdating && clock.RealUtcTime >= boundary).Take(1).Subscribe(_ => UpdateNow());
    }

    void OnApplicationPause(bool paused)
    {
        if (paused || !IsUpdateRequired()) return;
        App.Log.Info("Updating after pause");
        UpdateNow();
    }

    bool IsUpdateRequired() => TimeManager.Instance.GetNearReset(updateInterval) - LastTimeUpdated > updateInterval;
}
