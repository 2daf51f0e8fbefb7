namespace Dunetrekka.Engine;

/// <summary>
/// Draws the graphics below it over the world, in tree order. The root canvas fills the screen: its world space is
/// screen pixels from the lower left corner, its own units are pixels divided by the scale factor.
/// </summary>
public sealed class Canvas : Component
{
    /// <summary>Pixels in a canvas unit; only the root canvas has a say.</summary>
    public float ScaleFactor { get; set; } = 1;

    /// <summary>Canvases with a higher order lie on top.</summary>
    public int SortingOrder { get; set; }

    /// <summary>Lets a canvas inside another one have an order of its own.</summary>
    public bool OverridesSorting { get; set; }

    /// <summary>Whether the pointer reaches anything on this canvas.</summary>
    public bool CatchesPointer { get; set; } = true;
}
