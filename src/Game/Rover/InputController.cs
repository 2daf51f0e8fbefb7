using R3;

namespace Dunetrekka.Game;

/// <summary>
/// Turns the race buttons into axes. The pedals act at once: wheels hold the speed that their axis asks for, so one that crept
/// towards it would brake the rover.
/// </summary>
public sealed class InputController : MBSingleton<InputController>, IUpdate
{
    /// <summary>Changes a second.</summary>
    const float BoostSensitivity = 15;

    bool wasBoostPressed;

    /// <summary>Raised in every frame in which a race button is held.</summary>
    public event Action? OnInputPressed;

    /// <summary>From −1, full reverse, to 1, full throttle.</summary>
    public ReactiveProperty<float> HorizontalForce { get; } = new();

    /// <summary>Where the pedals' axis is heading: −1, 0 or 1.</summary>
    public ReactiveProperty<float> HorizontalForceTarget { get; } = new();

    /// <summary>From 0 to 1.</summary>
    public ReactiveProperty<float> BoostForce { get; } = new();

    public void Update()
    {
        if (ITrack.Current?.CurrentTrackMode != TrackMode.Racing)
        {
            HorizontalForce.Value = HorizontalForceTarget.Value = BoostForce.Value = 0;
            wasBoostPressed = false;
            return;
        }
        var buttons = TouchInput.Instance;
        MovePedals(buttons.UiButtonThrottle is { IsPressed: true }, buttons.UiButtonBrake is { IsPressed: true });
        MoveBoost(buttons.UiButtonBoost is { IsPressed: true });
    }

    void MovePedals(bool gas, bool brake)
    {
        if (gas || brake) OnInputPressed?.Invoke();
        HorizontalForce.Value = HorizontalForceTarget.Value = (gas ? 1 : 0) - (brake ? 1 : 0);
    }

    void MoveBoost(bool isPressed)
    {
        if (wasBoostPressed) OnInputPressed?.Invoke();
        wasBoostPressed = isPressed;
        var step = BoostSensitivity * App.Time.Delta;
        BoostForce.Value = Math.Clamp(BoostForce.Value + (isPressed ? step : -step), 0, 1);
    }
}
