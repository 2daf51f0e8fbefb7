namespace Dunetrekka.Game;

/// <summary>Draws the planet behind the track, and lets its far country pass more slowly than the near.</summary>
public sealed class BackgroundParallax : MBSingleton<BackgroundParallax>
{
    BackgroundContainer? backdrop;

    /// <summary>Whether a background is up.</summary>
    public bool IsActive => backdrop.IsAlive();

    /// <summary>Puts up a background.</summary>
    public void Init(Template background) => backdrop = background.Instantiate<BackgroundContainer>(Object);

    /// <summary>Sets the share of the view's way that each layer moves, the sky first.</summary>
    public void SetupProperties(float[] layersSpeedCoeff, float[] layersAltitudeCoeff)
    {
        backdrop!.Sideways = layersSpeedCoeff;
        backdrop.Upwards = layersAltitudeCoeff;
        var track = TrackController.Instance;
        backdrop.GroundBetween = track.Generator is { } generator ? generator.SolidBetween
            : track.TrackObjectsController is { Finish: not null } whole ? whole.Plan.Surface.SolidBetween
            : null;
    }

    /// <inheritdoc cref="BackgroundContainer.GoTo"/>
    public void GoTo(float vista) => backdrop!.GoTo(vista);

    /// <summary>Takes the background down.</summary>
    public void Clear()
    {
        backdrop?.Object.Destroy();
        backdrop = null;
    }

    /// <summary>Lets the far country stay as it is while the view jumps elsewhere, to be called before each jump.</summary>
    public void Reset() => backdrop?.Reset();
}
