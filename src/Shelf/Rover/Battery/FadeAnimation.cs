namespace Dunetrekka.Game;

/// <summary>A battery cell that is as bright as it is full.</summary>
public sealed class FadeAnimation : BatterySegmentAnimation
{
    protected override float LocalPercent { set => AlphaValueSetter?.Invoke(value); }
}
