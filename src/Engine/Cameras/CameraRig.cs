using System.Numerics;

namespace Dunetrekka.Engine;

/// <summary>Leads the camera on its object: shows one view at a time and glides from one to the next.</summary>
public sealed class CameraRig : Component, IBeforeDraw
{
    CameraView? next;
    float nextSeconds;
    float blendSeconds;
    float blended;
    Vector2 centerOffset;
    float sizeOffset;

    /// <summary>Runs before everything that takes its place from the camera.</summary>
    public override int Order => -100;

    public CameraView? View { get; private set; }

    /// <summary>Whether the picture is on its way to another view, as of the last picture drawn.</summary>
    public bool IsBlending => blended < blendSeconds;

    /// <summary>Turns to a view: at once, or gently within some seconds of real time.</summary>
    public void Show(CameraView view, float seconds = 0)
    {
        next = view;
        nextSeconds = seconds;
    }

    public void BeforeDraw()
    {
        var camera = Get<Camera>()!;
        if (View is not null)
        {
            View.Follow(App.Time.Delta);
            blended += App.Time.RealDelta;
            Place(camera, View);
        }
        if (next is null) return;

        next.Snap();
        centerOffset = Object.Position - next.Center(camera.Aspect);
        sizeOffset = camera.Size - next.Size;
        blendSeconds = View is null ? 0 : nextSeconds;
        View = next;
        next = null;
        blended = 0;
        Place(camera, View!);
    }

    void Place(Camera camera, CameraView view)
    {
        var left = IsBlending ? 1 - (float)Ease.InOutSine.At(blended / blendSeconds) : 0;
        camera.Size = view.Size + sizeOffset * left;
        Object.Position = view.Center(camera.Aspect) + centerOffset * left + Tremble(view.Shake);
    }

    static Vector2 Tremble(float width)
    {
        const float Pace = 12, Elsewhere = 57.3f;
        if (width == 0) return Vector2.Zero;
        var time = (float)(App.Time.Now * Pace % 4096);
        return new Vector2(Noise.Perlin(time, 0) - 0.5f, Noise.Perlin(time, Elsewhere) - 0.5f) * 2 * width;
    }
}
