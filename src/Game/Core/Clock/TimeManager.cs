using System.Globalization;
using R3;

namespace Dunetrekka.Game;

/// <summary>The game's clock, with named alarms, the race timer and the pause between two adverts.</summary>
public sealed class TimeManager : MBSingletonDD<TimeManager>, IUpdate
{
    public const int SecondsBetweenAds = 120;

    static readonly PerRun<ReactiveProperty<bool>> isApplicationPause = new(() => new(false));
    static readonly PerRun<TimeSpan> correction = new(TimeSpan.Zero);

    readonly Dictionary<string, TimerItemStruct> gameTimersDict = [];
    IDisposable? ticker;

    /// <summary>Raised once a second of game time, as soon as the game has loaded.</summary>
    public event Action<DateTime>? RealUtcTimeChanged;

    public static DateTime HumanityStartDateTime => DateTime.UnixEpoch;

    /// <summary>Whether the program is out of sight.</summary>
    public static ReactiveProperty<bool> IsApplicationPause => isApplicationPause.Value;

    /// <summary>How far the device's clock is behind the services' one, as far as anybody has asked.</summary>
    public static TimeSpan Correction
    {
        get => correction.Value;
        set => correction.Value = value;
    }

    /// <summary>A date without a zone counts as UTC. None for what isn't a date.</summary>
    public static DateTime? ParseUtc(string text) => DateTime.TryParse(
        text, CultureInfo.InvariantCulture, DateTimeStyles.AdjustToUniversal | DateTimeStyles.AssumeUniversal, out var date) ? date : null;

    /// <summary>A date that the services announce. One that is too late for the protocol becomes midnight, a good time to ask again.</summary>
    public static DateTime Upcoming(int seconds) =>
        seconds == ProtocolTime.Latest ? Instance.GetNearReset(TimeSpan.FromDays(1)) : HumanityStartDateTime.AddSeconds(seconds);

    public override int Order => UpdateOrder.TimeManager;

    public DateTime RealUtcTime => App.Time.UtcNow + Correction;

    /// <summary>Seconds of the current race.</summary>
    public ReactiveProperty<float> RaceTime { get; } = new();

    public bool IsRaceTimerActive { get; private set; }

    public void Update()
    {
        CheckTimers();
        if (IsRaceTimerActive) RaceTime.Value += App.Time.Delta;
    }

    /// <summary>Sets an alarm that goes off once. Of two alarms with one name the later stays, so reset it first to get an earlier one.</summary>
    public void RegisterNewTimer(string timerId, DateTime alarmTime, Action? alarmAction)
    {
        if (gameTimersDict.TryGetValue(timerId, out var existing))
        {
            App.Log.Warning($"TimeManager.RegisterNewTimer: timer by ID {timerId} already exist, "
                + $"alarm time is {alarmTime}, exist time is {existing.AlarmTime}");
            if (existing.AlarmTime > alarmTime) return;
        }
        gameTimersDict[timerId] = new(alarmAction, alarmTime);
        App.Log.Info($"TimeManager.RegisterNewTimer: new timer {timerId}: {alarmTime} added");
    }

    public bool TimerIsExist(string timerId) => gameTimersDict.ContainsKey(timerId);

    public void ResetTimer(string timerId) => gameTimersDict.Remove(timerId);

    /// <summary>When an alarm goes off; the end of all time when there is none.</summary>
    public DateTime GetTimerDate(string timerId) =>
        gameTimersDict.TryGetValue(timerId, out var timer) ? timer.AlarmTime : DateTime.MaxValue;

    public void ClearAllTimers() => gameTimersDict.Clear();

    /// <summary>The next boundary after a time when each day is cut into periods from midnight on.</summary>
    public DateTime GetNearMissionReset(DateTime currentTime, TimeSpan resetPeriod)
    {
        if (resetPeriod > TimeSpan.FromHours(24)) throw new ArgumentException("MORE THAN 24 HOURS RESET PERIOD");
        if (resetPeriod <= TimeSpan.Zero) throw new ArgumentException("ZERO/NEGATIVE MINUTES RESET PERIOD");
        var periodsOver = currentTime.TimeOfDay.Ticks / resetPeriod.Ticks;
        return currentTime.Date.AddTicks(resetPeriod.Ticks * (periodsOver + 1));
    }

    public DateTime GetNearReset(TimeSpan resetPeriod) => GetNearMissionReset(RealUtcTime, resetPeriod);

    /// <summary>Starts the ticker that raises <see cref="RealUtcTimeChanged"/>, unless it runs already.</summary>
    public void GenerateMissionsResetTimers() =>
        ticker ??= Observable.Interval(TimeSpan.FromSeconds(1)).Subscribe(_ => UpdateResetTime()).EndWith(this);

    public void UpdateResetTime() => RealUtcTimeChanged?.Invoke(RealUtcTime);

    public void StartRaceTimer(bool reset = false)
    {
        if (reset) ResetRaceTimer();
        IsRaceTimerActive = true;
    }

    public void StopRaceTimer() => IsRaceTimerActive = false;

    public void ResetRaceTimer() => RaceTime.Value = 0;

    public void UpdateInterstitialTimer() => App.Preferences.Set(
        PrefsPresets.NextInterstitialTime, RealUtcTime.AddSeconds(SecondsBetweenAds).ToString(CultureInfo.InvariantCulture));

    public bool IsInterstitialAvailableByTime() =>
        !DateTime.TryParse(App.Preferences.GetText(PrefsPresets.NextInterstitialTime), CultureInfo.InvariantCulture, out var end)
        || RealUtcTime >= end;

    void CheckTimers()
    {
        var now = RealUtcTime;
        List<string>? over = null;
        foreach (var (id, timer) in gameTimersDict)
        {
            if (now < timer.AlarmTime) continue;
            App.Log.Info($"TimeManager.CheckTimers: Invoke timer {id}");
            (over ??= []).Add(id);
        }
        if (over is null) return;

        foreach (var id in over)
        {
            // An alarm that went off before this one may have removed it or put it off.
            if (!gameTimersDict.TryGetValue(id, out var timer) || now < timer.AlarmTime) continue;
            gameTimersDict.Remove(id);
            try { timer.TimeIsOver?.Invoke(); }
            catch (Exception error) { App.Log.Error($"TimeManager.CheckTimers: {id}: {error}"); }
        }
    }
}

readonly record struct TimerItemStruct(Action? TimeIsOver, DateTime AlarmTime);
