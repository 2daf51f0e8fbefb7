using System.Numerics;

namespace Dunetrekka.Engine;

/// <summary>Scales the root canvas on its object so that the reference resolution just fits the screen.</summary>
public sealed class CanvasScaler : Component
{
    public Vector2 ReferenceResolution
    {
        get;
        set
        {
            field = value;
            if (IsRunning) Scale();
        }
    } = new(1920, 1280);

    protected override void OnCreated() => Scale();

    protected override void OnEnabled()
    {
        App.Screen.Resized += Scale;
        Scale();
    }

    protected override void OnDisabled() => App.Screen.Resized -= Scale;

    void Scale()
    {
        var scale = App.Screen.Size / ReferenceResolution;
        Get<Canvas>()!.ScaleFactor = Math.Min(scale.X, scale.Y);
    }
}
