namespace Dunetrekka.Game;

/// <summary>A bar whose text counts, with ticks, while it fills.</summary>
public class AnimatedSliderWithText(CustomSliderUI slider, TextFieldAnimationUI text) : BaseSliderWithText(slider, text)
{
    Sequence? change;

    public float AnimationTime { get; set; } = 0.5f;

    /// <summary>Shows a value at once, and ends a change that is playing by itself.</summary>
    public override void SetValue(int currentValue, int maxValue)
    {
        if (change is { IsPlaying: true }) change.Kill();
        base.SetValue(currentValue, maxValue);
    }

    public virtual Sequence SetAnimatedValue(int currentValue, int addingValue, int maxValue) =>
        NewChange().Append(Count(currentValue, addingValue, maxValue));

    /// <summary>An empty sequence that the next <see cref="SetValue"/> ends. A change that plays by itself first jumps to its end.</summary>
    protected Sequence NewChange()
    {
        if (change is { IsPlaying: true }) change.Kill(complete: true);
        return change = new Sequence().BoundTo(this);
    }

    protected Sequence Count(int currentValue, int addingValue, int maxValue)
    {
        Text.TextAnimationTime = AnimationTime;
        var count = new Sequence().Append(Text.AnimateText(FormatFor(maxValue), addingValue, [currentValue, maxValue]));
        if (maxValue <= 0) return count.Join(() => Slider.Value = 1);
        var fill = Tween.To(() => Slider.Value, share => Slider.Value = share, ShareOf(currentValue + addingValue, maxValue), AnimationTime);
        return count.Join(fill).Join(Text.PlayAnimateTextAudio(addingValue));
    }
}
