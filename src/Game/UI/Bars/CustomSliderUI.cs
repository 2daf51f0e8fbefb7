namespace Dunetrekka.Game;

/// <summary>Fills from left to right and flashes when it gets full.</summary>
public sealed class CustomSliderUI(Slider slider, Image fill) : Component
{
    const float FillSeconds = 0.4f, FlashSeconds = 0.4f;

    Tween? motion;

    /// <summary>From 0 to 1.</summary>
    public float Value
    {
        get => slider.Value;
        set
        {
            motion?.Kill();
            Show(value);
        }
    }

    /// <summary>Moves to a value within 0.4 seconds.</summary>
    public Tween FillTo(float value)
    {
        motion?.Kill();
        motion = Tween.Value(Value, value, FillSeconds, Show).InRealTime().BoundTo(this);
        return motion;
    }

    void Show(float value)
    {
        var fills = slider.Value < 1 && value >= 1;
        slider.Value = value;
        fill.Enabled = value > 0;
        if (fills && IsRunning) Tween.Value(1f, 0, FlashSeconds, share => fill.Effects = new(Flash: share)).InRealTime().BoundTo(this);
    }
}
