namespace Dunetrekka.Game;

/// <summary>Turns its object in clicks, like a wound-up toy.</summary>
public sealed class Spinner : Component, IUpdate
{
    const double TurnSeconds = 1.2;
    const int Clicks = 6;

    /// <summary>The share of a click's time in which it moves.</summary>
    const double Moving = 0.5;

    public void Update()
    {
        var clicks = App.Time.RealNow / TurnSeconds * Clicks;
        var share = Math.Min(clicks % 1 / Moving, 1);
        Object.LocalRotation = (float)(-360 * (Math.Floor(clicks) % Clicks + Ease.OutBack.At(share)) / Clicks);
    }
}
