namespace Dunetrekka.Game;

public static class CustomSliderUIHelper
{
    /// <summary>Lays a child of the slider's track over the last units of the fill.</summary>
    public static void SnapToValue(CustomSliderUI slider, Rect customSliderShine, int value)
    {
        var range = slider.MaxValue - slider.MinValue;
        var filled = slider.NormalizedValue;
        var share = range > 0 ? Math.Clamp(value / range, 0, filled) : 0;
        customSliderShine.TieTo(Edge.Right, slider.Way * (1 - filled), slider.Way * share);
    }
}
