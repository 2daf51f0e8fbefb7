namespace Dunetrekka.Game;

/// <summary>The race screen goes at once. While a race waits for the first push, the pedals pulse.</summary>
public sealed class RaceScreenAnimation(params SceneObject[] pedals) : UiDefaultWindowAnimation
{
    const float PulseScale = 1.15f, PulseSeconds = 1, RestSeconds = 0.5f;

    Tween? pulse;

    public override void StartCloseAnimation() => RaiseCloseAnimation();

    /// <summary>Begins to pulse as soon as the screen has opened.</summary>
    public void AwakeIdleAnimation(Action onShowedCallback)
    {
        OnFinishOpen += Begin;

        void Begin()
        {
            OnFinishOpen -= Begin;
            StartIdleAnimation();
            onShowedCallback();
        }
    }

    public void StartIdleAnimation()
    {
        foreach (var pedal in pedals) pedal.LocalScale = new(1);
        ScalePedals(PulseScale, PulseSeconds).Looped(yoyo: true);
    }

    public void StopIdleAnimation() => ScalePedals(1, RestSeconds);

    protected override void OnDisabled() => StopIdleAnimation();

    Tween ScalePedals(float to, float seconds)
    {
        pulse?.Kill();
        var together = new Sequence().InRealTime();
        foreach (var pedal in pedals) together.Join(pedal.TweenScale(to, seconds));
        return pulse = together;
    }
}
