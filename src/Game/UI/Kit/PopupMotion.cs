namespace Dunetrekka.Game;

/// <summary>How popups come and go. They do so in real time, as the game may be paused behind them.</summary>
public static class PopupMotion
{
    const float InSeconds = 0.3f, InFrom = 1.2f, OutSeconds = 0.15f, OutTo = 0.95f;

    public static Tween PopIn(this Component popup)
    {
        var group = popup.Object.GetOrAdd<Group>();
        (group.Alpha, popup.Object.LocalScale) = (0, new(InFrom));
        return Both(group.TweenAlpha(1, InSeconds), popup.Object.TweenScale(1, InSeconds));
    }

    public static Tween PopOut(this Component popup)
    {
        var group = popup.Object.GetOrAdd<Group>();
        return Both(group.TweenAlpha(0, OutSeconds), popup.Object.TweenScale(OutTo, OutSeconds));
    }

    static Tween Both(Tween fade, Tween scale) => new Sequence().Join(fade).Join(scale).InRealTime();
}
