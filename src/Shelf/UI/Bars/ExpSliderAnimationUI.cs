using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>A bar that lights up and swells while it grows, and has a running shine while it shrinks.</summary>
public sealed class ExpSliderAnimationUI(CustomSliderUI slider, TextFieldAnimationUI text, SceneObject runningShine)
    : AnimatedSliderWithText(slider, text)
{
    const float ShineTime = 0.15f;

    static readonly Vector2 ShineScale = new(1, 1.25f);

    public Color SliderFillDefaultColor { get; init; } = Colors.Secondary;

    public override void SetValue(int currentValue, int maxValue)
    {
        base.SetValue(currentValue, maxValue);
        runningShine.Active = false;
        Slider.FillRect.Color = SliderFillDefaultColor;
        Slider.Track.Object.LocalScale = Vector2.One;
    }

    public override Sequence SetAnimatedValue(int currentValue, int addingValue, int maxValue)
    {
        runningShine.Active = false;
        var change = NewChange();
        if (currentValue + addingValue == 0) return change.Append(() => base.SetValue(0, maxValue));
        var count = Count(currentValue, addingValue, maxValue);
        if (maxValue <= 0 || addingValue == 0) return change.Append(count);
        if (addingValue < 0) return change.Append(() => runningShine.Active = true).Append(count).Append(() => runningShine.Active = false);
        change.Append(Shine(true, ShineTime)).Append(count).Join(Shine(false, AnimationTime));
        return currentValue + addingValue < maxValue ? change : change.Append(Shine(true, ShineTime)).Append(Shine(false, ShineTime));
    }

    Sequence Shine(bool isOn, float seconds) => new Sequence()
        .Append(Slider.FillRect.TweenColor(isOn ? Color.White : SliderFillDefaultColor, seconds))
        .Join(Slider.Track.Object.TweenScale(isOn ? ShineScale : Vector2.One, seconds));
}
