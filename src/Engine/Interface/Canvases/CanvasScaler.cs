using System.Numerics;

namespace Dunetrekka.Engine;

/// <summary>Scales the root canvas on its object so that the reference resolution just fits the screen.</summary>
public sealed class CanvasScaler : ScreenFitter
{
    public Vector2 ReferenceResolution
    {
        get;
        set
        {
            field = value;
            if (IsRunning) Fit();
        }
    } = new(1920, 1280);

    private protected override void Fit()
    {
        var scale = App.Screen.Size / ReferenceResolution;
        Get<Canvas>()!.ScaleFactor = Math.Min(scale.X, scale.Y);
    }
}
