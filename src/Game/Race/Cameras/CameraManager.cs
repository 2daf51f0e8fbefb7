namespace Dunetrekka.Game;

/// <summary>Holds the views of the race.</summary>
public sealed class CameraManager : MBSingleton<CameraManager>
{
    const float ShakeWidth = 0.25f, ShakeTime = 0.7f;

    static readonly PerRun<bool> isDisableExplosionEffect = new(false);

    readonly Dictionary<Camera, uint> cullingMasks = [];
    CoreToolkitLerp? shake;

    /// <summary>Keeps the picture still, to try things out.</summary>
    public static bool IsDisableExplosionEffect
    {
        get => isDisableExplosionEffect.Value;
        set => isDisableExplosionEffect.Value = value;
    }

    /// <summary>Follows the rover.</summary>
    public CameraView Race { get; } = new();

    /// <summary>Shakes the picture when parts blow off the rover.</summary>
    public void ExplosionCamera()
    {
        if (IsDisableExplosionEffect || shake is not null) return;
        shake = new(ShakeWidth, 0, ShakeTime);
        shake.OnLerpUpdate += lerp => Race.Shake = lerp.Value;
        shake.OnLerpEnd += _ => shake = null;
    }

    /// <summary>Hides the world behind the interface, or shows it again.</summary>
    public void ToggleMainCamera()
    {
        foreach (var camera in GameManager.Instance.MainCamera.Object.GetAllBelow<Camera>(includeInactive: true))
        {
            if (camera.CullingMask != 0) cullingMasks[camera] = camera.CullingMask;
            camera.CullingMask = camera.CullingMask != 0 ? 0 : cullingMasks.GetValueOrDefault(camera, LayerMask.All);
        }
    }
}
