namespace Dunetrekka.Game;

/// <summary>Shows a value of a range by a fill with round ends, from left to right. It takes no input.</summary>
public class CustomSliderUI(Image fill) : Component
{
    /// <summary>The fill's two round ends, which the least value has already.</summary>
    const float NarrowestFill = 26;

    const float FillSeconds = 0.4f, FlashSeconds = 0.4f;

    float value;
    Tween? motion;

    public Image FillRect => fill;

    /// <summary>The area that the full bar covers, and the parent of what shines on it.</summary>
    public Rect Track => fill.Object.Parent!.Rect!;

    /// <summary>How far the fill's right end moves from the minimum to the maximum.</summary>
    public float Way => Math.Max(Track.Width - NarrowestFill, 0);

    public float MinValue { get; set => Set(ref field, value); }

    public float MaxValue { get; set => Set(ref field, value); } = 1;

    /// <summary>Halves round to the even neighbour.</summary>
    public bool WholeNumbers { get; set => Set(ref field, value); }

    public virtual float Value
    {
        get => value;
        set
        {
            motion?.Kill();
            Show(value);
        }
    }

    /// <summary>From 0 to 1. An empty range is an empty bar; a minimum beyond the maximum leaves nothing to reach: a full one.</summary>
    public float NormalizedValue
    {
        get => Math.Abs(MaxValue - MinValue) < 1e-6f ? 0
            : MinValue > MaxValue ? 1
            : Math.Clamp((value - MinValue) / (MaxValue - MinValue), 0, 1);
        set => Value = MinValue + Math.Clamp(value, 0, 1) * (MaxValue - MinValue);
    }

    /// <summary>Moves to a value within 0.4 real seconds, and flashes if it gets full on the way.</summary>
    public Tween FillTo(float target)
    {
        motion?.Kill();
        motion = Tween.Value(value, target, FillSeconds, next =>
        {
            var wasFull = NormalizedValue >= 1;
            Show(next);
            if (!wasFull && NormalizedValue >= 1) Flash();
        }).InRealTime().BoundTo(this);
        return motion;
    }

    void Flash() => Tween.Value(1f, 0, FlashSeconds, share => fill.Effects = new(Flash: share)).InRealTime().BoundTo(this);

    void Show(float next)
    {
        next = next < MinValue ? MinValue : Math.Min(next, MaxValue);
        value = WholeNumbers ? MathF.Round(next, MidpointRounding.ToEven) : next;
        var share = NormalizedValue;
        fill.Enabled = share > 0;
        fill.Rect.Set(At.BottomLeft, new(share, 1), At.BottomLeft, default, new(NarrowestFill * (1 - share), 0));
    }

    void Set<T>(ref T field, T setting)
    {
        field = setting;
        Show(value);
    }
}
