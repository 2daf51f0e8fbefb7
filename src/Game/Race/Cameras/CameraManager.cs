namespace Dunetrekka.Game;

/// <summary>Holds the views of the race.</summary>
public sealed class CameraManager : MBSingleton<CameraManager>
{
    const float ShakeWidth = 0.25f, ShakeTime = 0.7f;

    CoreToolkitLerp? shake;

    /// <summary>Follows the rover.</summary>
    public CameraView Race { get; } = new();

    /// <summary>Shakes the picture when parts blow off the rover.</summary>
    public void ExplosionCamera()
    {
        if (shake is not null) return;
        shake = new(ShakeWidth, 0, ShakeTime);
        shake.OnLerpUpdate += lerp => Race.Shake = lerp.Value;
        shake.OnLerpEnd += _ => shake = null;
    }
}
