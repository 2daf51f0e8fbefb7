namespace Dunetrekka.Game;

/// <summary>Draws the planet behind the track, and lets its far country pass more slowly than the near.</summary>
public sealed class BackgroundParallax : MBSingleton<BackgroundParallax>
{
    Backdrop? backdrop;

    /// <summary>Puts up a background.</summary>
    public void Init(Template background) => backdrop = background.Instantiate<Backdrop>(Object);

    /// <summary>Sets the share of the view's way that each layer moves, the sky first.</summary>
    public void SetupProperties(float[] layersSpeedCoeff, float[] layersAltitudeCoeff)
    {
        (backdrop!.Sideways, backdrop.Upwards) = (layersSpeedCoeff, layersAltitudeCoeff);
        backdrop.Surface = TrackController.Instance.TrackObjectsController?.Surface;
    }

    /// <summary>Lets the far country stay as it is while the view jumps elsewhere, to be called before each jump.</summary>
    public void Reset() => backdrop?.Reset();
}
