using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>The race screen goes at once. While a race waits for the first push, the pedals pulse.</summary>
/// <param name="boost">Pulses only on a rover that has boost.</param>
public sealed class RaceScreenAnimation(SceneObject throttle, SceneObject brake, SceneObject boost) : UiDefaultWindowAnimation
{
    const float PulseScale = 1.15f, PulseSeconds = 1, RestSeconds = 0.5f;

    Tween? pulse;

    public Color PedalsNormalColor { get; init; } = Color.White;

    public RoverControlButton? ThrottleButton => TouchInput.Instance.UiButtonThrottle;

    public RoverControlButton? BrakeButton => TouchInput.Instance.UiButtonBrake;

    static bool HasBoost => RoverBlackBox.Instance is { } rover && rover.GuiRoverControllers.Value.HasFlag(GUI_ROVER_CONTROLLERS.Boost);

    public override void StartCloseAnimation()
    {
        Motion?.Kill();
        RaiseCloseAnimation();
    }

    /// <summary>Begins to pulse as soon as the screen has opened.</summary>
    public void AwakeIdleAnimation(Action? onShowedCallback = null)
    {
        OnFinishOpen += Begin;
        TintPedals();

        void Begin()
        {
            OnFinishOpen -= Begin;
            StartIdleAnimation();
            onShowedCallback?.Invoke();
        }
    }

    public void StartIdleAnimation()
    {
        throttle.LocalScale = brake.LocalScale = boost.LocalScale = Vector2.One;
        ScalePedals(PulseScale, PulseSeconds).Looped(yoyo: true);
        TintPedals();
    }

    public void StopIdleAnimation()
    {
        ScalePedals(1, RestSeconds);
        TintPedals();
    }

    protected override void OnDisabled() => ScalePedals(1, RestSeconds);

    Tween ScalePedals(float to, float seconds)
    {
        pulse?.Kill();
        var together = new Sequence().Join(throttle.TweenScale(to, seconds)).Join(brake.TweenScale(to, seconds)).InRealTime();
        return pulse = HasBoost ? together.Join(boost.TweenScale(to, seconds)) : together;
    }

    void TintPedals()
    {
        ThrottleButton?.Color = PedalsNormalColor;
        BrakeButton?.Color = PedalsNormalColor;
    }
}
