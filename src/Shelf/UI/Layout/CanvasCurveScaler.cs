using System.Numerics;

namespace Dunetrekka.Game;

/// <summary>Scales the root canvas on its object by a curve of the height of the screen, in place of a <see cref="CanvasScaler"/>.</summary>
public class CanvasCurveScaler : Component, IUpdate
{
    const float Least = 0.00001f;

    /// <summary>From a height in pixels to a size; the scale is 1 where that equals the size at the reference height.</summary>
    public Curve CurveReferenceSize { get; init; } = new();

    public Vector2 ReferenceResolution { get; set => field = new(OffZero(value.X), OffZero(value.Y)); } = new(800, 600);

    public float ReferencePixelsPerUnit { get; set; } = Canvas.UsualPixelsPerUnit;

    Canvas Canvas => Get<Canvas>()!;

    public void Update() => Handle();

    protected virtual void Handle()
    {
        if (Canvas.IsRoot) HandleScaleWithScreenSize();
    }

    protected virtual void HandleScaleWithScreenSize()
    {
        var scale = CurveReferenceSize.At(App.Screen.Size.Y) / CurveReferenceSize.At(ReferenceResolution.Y);
        Canvas.ScaleFactor = float.IsNormal(scale) ? scale : 1;
        Canvas.ReferencePixelsPerUnit = ReferencePixelsPerUnit;
    }

    protected override void OnEnabled() => Handle();

    protected override void OnDisabled()
    {
        if (Get<Canvas>() is { } canvas)
        {
            canvas.ScaleFactor = 1;
            canvas.ReferencePixelsPerUnit = Canvas.UsualPixelsPerUnit;
        }
    }

    static float OffZero(float value) => MathF.Abs(value) >= Least ? value : value < 0 ? -Least : Least;
}
