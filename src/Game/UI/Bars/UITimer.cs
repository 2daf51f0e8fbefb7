namespace Dunetrekka.Game;

/// <summary>Counts down to a moment by the game's clock, in the two largest units that are left. It stops when it is switched off.</summary>
public sealed class UITimer : Component
{
    const string LanguageWithLongUnits = "German";

    readonly Label timer;
    TimeManager? clock;
    DateTime targetTime;

    public UITimer(Label timer)
    {
        this.timer = timer;
        Destroyed += Stop;
    }

    /// <summary>Raised once, on the first tick at or after the moment.</summary>
    public event Action? TimerExpired;

    /// <summary>Stands beside the time, and takes no room while it is empty.</summary>
    public Label? Caption { get; init; }

    /// <summary>For narrow places: a German player gets the units in English.</summary>
    public bool UseDefaultLocalization { get; init; }

    public void SetTime(DateTime targetTime, string label)
    {
        Stop();
        this.targetTime = targetTime;
        if (Caption is not null)
        {
            Caption.Text = label;
            Caption.Object.Active = label != "";
        }
        clock = TimeManager.Instance;
        clock.RealUtcTimeChanged += Tick;
        Show(targetTime - clock.RealUtcTime);
    }

    /// <summary>Stops at zero without expiring.</summary>
    public void ZeroTime()
    {
        Stop();
        Show(TimeSpan.Zero);
    }

    protected override void OnDisabled() => Stop();

    void Tick(DateTime now)
    {
        // Whoever heard this tick earlier may have stopped the timer.
        if (clock is null || now == DateTime.MaxValue) return;
        Show(targetTime - now);
        if (targetTime > now) return;
        Stop();
        TimerExpired?.Invoke();
    }

    void Stop()
    {
        clock?.RealUtcTimeChanged -= Tick;
        clock = null;
    }

    void Show(TimeSpan left) => timer.Text = TextFormatter.FormatUnits(left, Localize);

    string Localize(InGameText format, object[] units) =>
        UseDefaultLocalization && CoreData.BasicUserProfile?.UserLanguage == LanguageWithLongUnits
            ? TextPresets.GetDefaultLocalization(format, units)
            : TextPresets.GetLocalization(format, units);
}
