namespace Dunetrekka.Engine;

/// <summary>
/// Marks a button that spends or destroys. Quick clicks and strokes press it only if it could be read when they began: what goes on from
/// before is meant for something else.
/// </summary>
public sealed class WaryButton : Component
{
    internal double ShownAt { get; private set; }

    protected override void OnEnabled() => ShownAt = App.Time.RealNow;
}
