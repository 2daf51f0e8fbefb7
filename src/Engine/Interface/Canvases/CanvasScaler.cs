using System.Numerics;

namespace Dunetrekka.Engine;

/// <summary>Scales the root canvas on its object so that the reference resolution just fits the screen; the longer side gets more room.</summary>
public sealed class CanvasScaler : Component
{
    Vector2 referenceResolution = new(1920, 1280);

    public Vector2 ReferenceResolution
    {
        get => referenceResolution;
        set
        {
            referenceResolution = value;
            if (IsRunning) Scale();
        }
    }

    protected override void OnCreated() => Scale();

    protected override void OnEnabled()
    {
        App.Screen.Resized += Scale;
        Scale();
    }

    protected override void OnDisabled() => App.Screen.Resized -= Scale;

    void Scale()
    {
        var scale = App.Screen.Size / referenceResolution;
        Get<Canvas>()!.ScaleFactor = Math.Min(scale.X, scale.Y);
    }
}
