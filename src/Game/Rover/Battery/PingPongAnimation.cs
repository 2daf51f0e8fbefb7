namespace Dunetrekka.Game;

/// <summary>A battery cell that blinks while it is being emptied, ever faster.</summary>
public sealed class PingPongAnimation : BatterySegmentAnimation, IUpdate
{
    public const float MIN_PINGPONG_ANIMATION_PERCENT = 0.3f;

    float localPercent = 1, clock;

    protected override float LocalPercent
    {
        set
        {
            localPercent = value;
            Enabled = value is > 0 and < 1;
            if (!Enabled) AlphaValueSetter?.Invoke(value);
        }
    }

    public void Update()
    {
        clock = (clock + App.Time.Delta / MathF.Max(localPercent, MIN_PINGPONG_ANIMATION_PERCENT)) % 2;
        AlphaValueSetter?.Invoke(1 - MathF.Abs(clock - 1));
    }

    protected override void OnEnabled() => clock = 1;

    protected override void OnDisabled() => AlphaValueSetter?.Invoke(localPercent);
}
