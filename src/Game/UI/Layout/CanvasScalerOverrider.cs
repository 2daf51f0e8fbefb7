using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>Lays its rectangle out for a wider reference than the canvas has, and shrinks it on screens that are narrower than that.</summary>
public sealed class CanvasScalerOverrider : Component, ILayout
{
    public Vector2 OverrideReferenceSizeDelta { get; init; } = new(2267, 1280);
    public Vector2 RootCanvasReferenceSizeDelta { get; init; } = new(1920, 1280);
    public bool StretchByWidth { get; init; } = true;
    public bool StretchByHeight { get; init; }
    public bool FitInParentRect { get; init; } = true;

    /// <summary>The scale that it has given its object.</summary>
    public float ScaleFactor { get; private set; } = 1;

    /// <summary>Happens by itself in the next layout when the window is resized.</summary>
    public void Rescale()
    {
        var aspect = App.Screen.Size.X / App.Screen.Size.Y;
        var size = OverrideReferenceSizeDelta;
        var narrowest = RootCanvasReferenceSizeDelta.X / size.X;
        ScaleFactor = Math.Clamp(aspect / (size.X / size.Y), Math.Min(narrowest, 1), Math.Max(narrowest, 1));
        Object.LocalScale = new(ScaleFactor);
        size = Vector2.Max(size, new(StretchByWidth ? size.Y * aspect : 0, StretchByHeight ? size.X / aspect : 0));
        Object.Rect!.Size = FitInParentRect ? Vector2.Min(size, Object.Parent!.Rect!.Size / ScaleFactor) : size;
    }

    void ILayout.Arrange(int axis)
    {
        if (axis == 0) Rescale();
    }
}
