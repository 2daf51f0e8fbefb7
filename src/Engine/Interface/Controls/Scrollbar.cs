namespace Dunetrekka.Engine;

/// <summary>A slider whose handle is as large as the visible share of what it scrolls.</summary>
public sealed class Scrollbar : Slider
{
    float size = 1;

    /// <summary>From 0 to 1.</summary>
    public float Size
    {
        get => size;
        set
        {
            if (size == value) return;
            size = Math.Clamp(value, 0, 1);
            Arrange();
        }
    }

    internal override float HandleShare => size;
}
