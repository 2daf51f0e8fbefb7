namespace Dunetrekka.Game;

/// <summary>An icon that blinks when the online services couldn't be reached, until there was no failure for a while.</summary>
public sealed class UIConnectionProblemController : Component, IUpdate
{
    const float Cooldown = 1.5f, BeepDuration = 0.4f;

    static readonly Curve BeepAlphaCurve = Curve.Smooth((0, 0.2f), (0.4f, 1), (1, 1));

    Image icon = null!;
    double firstProblem, lastProblem;

    /// <summary>Makes the icon, which is hidden at first.</summary>
    public static UIConnectionProblemController Make(Component parent)
    {
        var place = parent.AddRect("ConnectionProblem").Pin(At.TopRight, new(-242, -430), new(100, 100));
        place.Object.Active = false;
        var controller = place.Object.Add<UIConnectionProblemController>();
        controller.icon = place.AddIcon("offline").Stretch();
        return controller;
    }

    /// <summary>Reports one failure.</summary>
    public void ConnectionProblem()
    {
        ResetTimer();
        if (Object.Active) return;
        firstProblem = lastProblem;
        Object.Active = true;
    }

    /// <summary>Begins the quiet time anew, after which the icon goes.</summary>
    public void ResetTimer() => lastProblem = App.Time.RealNow;

    /// <summary>Hides the icon at once.</summary>
    public void StopTimer() => Object.Active = false;

    public void Update()
    {
        var phase = (float)((App.Time.RealNow - firstProblem) / BeepDuration % 2);
        icon.Color = icon.Color.WithAlpha(BeepAlphaCurve.At(phase < 1 ? phase : 2 - phase));
        if (App.Time.RealNow - lastProblem >= Cooldown) StopTimer();
    }
}
