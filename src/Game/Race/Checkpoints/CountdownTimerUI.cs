namespace Dunetrekka.Game;

/// <summary>A ring that empties in real time around the seconds that are left, and turns red for the last of them.</summary>
public sealed class CountdownTimerUI(Image ring, Label time) : Component
{
    const float RedZoneSeconds = 3, GoToRedSeconds = 0.75f, CloseDelay = 0.2f;

    Sequence? countdown;
    int shownSeconds = -1;

    public event Action? OnTimerDown;

    public static CountdownTimerUI AddTo(Component parent)
    {
        var dial = parent.AddPicture("Countdown", ResultsKit.Picture("countdown"), 240);
        var ring = dial.AddImage("Ring", ResultsKit.Picture("countdown_ring")).Stretch();
        ring.FillFrom = FillFrom.Clock;
        return dial.Object.Add(new CountdownTimerUI(ring, dial.AddLabel("Time", "", Texts.HeroButton).Stretch()));
    }

    /// <summary>Begins afresh, and ends a countdown that is running.</summary>
    public void Play(float countDownTime)
    {
        countdown?.Kill();
        var redAt = countDownTime - RedZoneSeconds;
        time.Color = Color.White;
        ring.Color = redAt < 0 ? Colors.Bad : Colors.Good;
        Show(1);
        countdown = new Sequence().InRealTime().BoundTo(this)
            .Append(Tween.Value(1f, 0, countDownTime, Show).Eased(Ease.Linear))
            .Append(time.TweenAlpha(0, CloseDelay))
            .Append(() => OnTimerDown?.Invoke());
        if (redAt >= 0) countdown.Insert(redAt, ring.TweenColor(Colors.Bad, GoToRedSeconds));

        void Show(float share)
        {
            ring.FillAmount = share;
            var seconds = (int)MathF.Ceiling(share * countDownTime);
            if (seconds != shownSeconds) time.Text = $"{shownSeconds = seconds}";
        }
    }

    /// <summary>Stops the countdown for good: it can only begin anew, by <see cref="Play"/>.</summary>
    public void Pause() => countdown?.Pause();

    protected override void OnDisabled() => countdown?.Kill();
}
