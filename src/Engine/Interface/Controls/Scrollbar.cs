namespace Dunetrekka.Engine;

/// <summary>A slider whose handle is as large as the visible share of what it scrolls.</summary>
public sealed class Scrollbar : Slider
{
    /// <summary>The visible share of what it scrolls, from 0 to 1.</summary>
    public float Size
    {
        get;
        set
        {
            if (field == value) return;
            field = Math.Clamp(value, 0, 1);
            Arrange();
        }
    } = 1;

    internal override float HandleShare => Size;
}
