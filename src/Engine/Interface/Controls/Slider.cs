using System.Numerics;

namespace Dunetrekka.Engine;

/// <summary>Shows a value on a track: a fill up to it, a handle at it, or both. With a <see cref="SliderGrip"/> the pointer can set it.</summary>
public class Slider : Component
{
    float min;
    float max = 1;
    float value;
    Rect? fill;
    Rect? handle;
    SliderDirection direction;

    /// <summary>Called with the new value; add with +=, or assign to replace everything.</summary>
    public Action<float>? ValueChanged { get; set; }

    public float Min { get => min; set => Set(ref min, value); }

    public float Max { get => max; set => Set(ref max, value); }

    public float Value
    {
        get => value;
        set
        {
            if (SetQuietly(value)) ValueChanged?.Invoke(this.value);
        }
    }

    /// <summary>The value as a share of its range.</summary>
    public float NormalizedValue
    {
        get => max > min ? (value - min) / (max - min) : 0;
        set => Value = min + value * (max - min);
    }

    public SliderDirection Direction { get => direction; set => Set(ref direction, value); }

    /// <summary>Stretches over its parent from the start up to the value.</summary>
    public Rect? Fill { get => fill; set => Set(ref fill, value); }

    /// <summary>Sits in its parent at the value.</summary>
    public Rect? Handle { get => handle; set => Set(ref handle, value); }

    /// <summary>The share of the track that the handle covers.</summary>
    internal virtual float HandleShare => 0;

    internal int Axis => direction is SliderDirection.Up or SliderDirection.Down ? 1 : 0;

    internal bool IsReversed => direction is SliderDirection.Left or SliderDirection.Down;

    /// <summary>Shows a value without telling anybody; false when it was there already.</summary>
    internal bool SetQuietly(float newValue)
    {
        newValue = Math.Clamp(newValue, min, Math.Max(min, max));
        if (newValue == value) return false;
        value = newValue;
        Arrange();
        return true;
    }

    protected void Arrange()
    {
        var start = NormalizedValue * (1 - HandleShare);
        Span(fill, 0, NormalizedValue);
        Span(handle, start, start + HandleShare);
    }

    void Span(Rect? rect, float from, float to)
    {
        if (rect is null) return;
        if (IsReversed) (from, to) = (1 - to, 1 - from);
        var (anchorMin, anchorMax) = (rect.AnchorMin, rect.AnchorMax);
        (anchorMin[Axis], anchorMax[Axis]) = (from, to);
        (rect.AnchorMin, rect.AnchorMax) = (anchorMin, anchorMax);
    }

    void Set<T>(ref T field, T newValue)
    {
        field = newValue;
        SetQuietly(value);
        Arrange();
    }
}
