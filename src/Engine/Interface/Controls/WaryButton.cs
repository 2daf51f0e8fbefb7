namespace Dunetrekka.Engine;

/// <summary>
/// Marks a button that spends or destroys. Quick clicks and strokes press it only if the first of them did, on the screen as it is:
/// what goes on after something else is meant for that.
/// </summary>
public sealed class WaryButton : Component
{
    internal double ShownAt { get; private set; }

    protected override void OnEnabled() => ShownAt = App.Time.RealNow;
}
