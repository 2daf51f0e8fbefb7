namespace Dunetrekka.Engine;

/// <summary>Presses that follow one another without a pause, ignored ones too. Nobody reads in between: all are meant for what was there when the first one came.</summary>
sealed class PressRun
{
    const double PauseSeconds = 0.8;

    /// <summary>Nobody has read what has been there for so short a time.</summary>
    const double ReadingSeconds = 0.3;

    /// <summary>By then also those have read it who began to click as soon as it came.</summary>
    const double NoticingSeconds = 1;

    double startedAt = double.NegativeInfinity, lastAt = double.NegativeInfinity;

    /// <param name="isFarOff">Whether the press lies so far from the last one that it must be meant for something else.</param>
    public void Add(bool isFarOff = false)
    {
        var now = App.Time.SmoothNow;
        if (isFarOff || now - lastAt >= PauseSeconds) startedAt = App.Time.RealNow;
        lastAt = now;
    }

    /// <summary>What follows in this run is meant for nothing any more.</summary>
    public void Spend() => startedAt = double.NegativeInfinity;

    /// <summary>Whether the run began when the player could have read the button, on the screen as it is, or a little too soon but some time ago.</summary>
    public bool HasRead(WaryButton button)
    {
        var since = Math.Max(App.Interface.ScreenSince, button.ShownAt);
        return startedAt - since >= ReadingSeconds || (startedAt > since && App.Time.RealNow - since >= NoticingSeconds);
    }
}
