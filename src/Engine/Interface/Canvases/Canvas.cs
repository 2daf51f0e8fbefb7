using System.Numerics;

namespace Dunetrekka.Engine;

/// <summary>
/// Draws the graphics below it over the world, in tree order. The root canvas fills the screen: its world space is
/// screen pixels from the lower left corner, its own units are pixels divided by the scale factor.
/// </summary>
public sealed class Canvas : ScreenFitter
{
    public const float UsualPixelsPerUnit = 100;

    /// <summary>How many canvas units 100 art units are, for images that take the size of their sprite.</summary>
    public float ReferencePixelsPerUnit { get; set; } = UsualPixelsPerUnit;

    /// <summary>Pixels in a canvas unit; only the root canvas has a say.</summary>
    public float ScaleFactor
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            if (Object is { ActiveInTree: true }) Fit();
        }
    } = 1;

    /// <summary>Canvases with a higher order lie on top.</summary>
    public int SortingOrder
    {
        get;
        set
        {
            field = value;
            App.Interface.MarkChanged();
        }
    }

    /// <summary>Lets a canvas inside another one have an order of its own.</summary>
    public bool OverridesSorting
    {
        get;
        set
        {
            field = value;
            App.Interface.MarkChanged();
        }
    }

    /// <summary>Whether the pointer reaches anything on this canvas.</summary>
    public bool CatchesPointer { get; set; } = true;

    public bool IsRoot => Object.Parent?.GetAbove<Canvas>() is null;

    protected override void OnEnabled()
    {
        base.OnEnabled();
        App.Interface.Add(this);
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        App.Interface.Remove(this);
    }

    private protected override void Fit()
    {
        if (!IsRoot) return;
        Object.LocalScale = new(ScaleFactor);
        var rect = Object.Rect ?? Object.Add<Rect>();
        rect.Set(default, default, default, default, App.Screen.Size / ScaleFactor);
    }
}
