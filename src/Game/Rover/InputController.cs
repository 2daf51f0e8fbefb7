using R3;

namespace Dunetrekka.Game;

/// <summary>Turns the race buttons into smooth axes. How they rise and fall shapes the driving: wheels chase the pedals' axis.</summary>
public sealed class InputController : MBSingleton<InputController>, IUpdate
{
    /// <summary>Changes a second: towards a pressed button, and back.</summary>
    const float PedalsSensitivity = 0.8f, PedalsGravity = 2, BoostSensitivity = 15, BoostGravity = 15;

    bool wasBoostPressed;

    /// <summary>Raised in every frame in which a race button is held.</summary>
    public event Action? OnInputPressed;

    /// <summary>From −1, full reverse, to 1, full throttle.</summary>
    public ReactiveProperty<float> HorizontalForce { get; } = new();

    /// <summary>What the pedals say: −1, 0 or 1.</summary>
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
        var target = (gas ? 1 : 0) - (brake ? 1 : 0);
        HorizontalForceTarget.Value = target;
        // Changing from one pedal to the other begins at nothing.
        var force = HorizontalForce.Value * target < 0 ? 0 : HorizontalForce.Value;
        HorizontalForce.Value = MoveTowards(force, target, target == 0 ? PedalsGravity : PedalsSensitivity);
    }

    void MoveBoost(bool isPressed)
    {
        if (wasBoostPressed) OnInputPressed?.Invoke();
        wasBoostPressed = isPressed;
        BoostForce.Value = MoveTowards(BoostForce.Value, isPressed ? 1 : 0, isPressed ? BoostSensitivity : BoostGravity);
    }

    static float MoveTowards(float value, float target, float rate)
    {
        var step = rate * App.Time.Delta;
        return Math.Abs(target - value) <= step ? target : value + Math.Sign(target - value) * step;
    }
}
