namespace Dunetrekka.Engine;

/// <summary>
/// Shows a value on a track: a fill up to it, a handle at it, or both. With a <see cref="SliderGrip"/> on the same
/// object the pointer can set it.
/// </summary>
public class Slider : Component
{
    float value;

    public event Action<float>? ValueChanged;

    public float Min { get; set => Set(ref field, value); }

    public float Max { get; set => Set(ref field, value); } = 1;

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
        get => Max > Min ? (value - Min) / (Max - Min) : 0;
        set => Value = Min + value * (Max - Min);
    }

    public SliderDirection Direction { get; set => Set(ref field, value); }

    /// <summary>Stretches over its parent from the start up to the value.</summary>
    public Rect? Fill { get; set => Set(ref field, value); }

    /// <summary>Sits in its parent at the value.</summary>
    public Rect? Handle { get; set => Set(ref field, value); }

    /// <summary>The share of the track that the handle covers.</summary>
    internal virtual float HandleShare => 0;

    internal int Axis => Direction is SliderDirection.Up or SliderDirection.Down ? 1 : 0;

    internal bool IsReversed => Direction is SliderDirection.Left or SliderDirection.Down;

    /// <summary>Shows a value without telling anybody; false when it was there already.</summary>
    internal bool SetQuietly(float newValue)
    {
        newValue = Math.Clamp(newValue, Min, Math.Max(Min, Max));
        if (newValue == value) return false;
        value = newValue;
        Arrange();
        return true;
    }

    protected void Arrange()
    {
        var start = NormalizedValue * (1 - HandleShare);
        Span(Fill, 0, NormalizedValue);
        Span(Handle, start, start + HandleShare);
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

/// <summary>Where a slider's value grows to.</summary>
public enum SliderDirection { Right, Left, Up, Down }
