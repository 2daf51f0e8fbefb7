namespace Dunetrekka.Game;

/// <summary>Takes requests to shake the device. A desktop has nothing that shakes, so only the player's switch is kept.</summary>
public sealed class VibrationManager
{
    static readonly PerRun<VibrationManager> instance = new(() => new());

    VibrationManager() { }

    public static VibrationManager Instance => instance.Value;

    public bool IsActive
    {
        get;
        set
        {
            field = value;
            CoreData.BasicUserProfile?.IsVibrationActive = value;
        }
    } = CoreData.BasicUserProfile?.IsVibrationActive ?? false;

    public bool HasVibrator() => false;

    public void Vibrate(VibrationTypes vibrationType) { }

    public void Vibrate(long milliseconds) { }

    /// <param name="pattern">Milliseconds of rest and of shaking, in turn.</param>
    /// <param name="repeat">Where in the pattern it begins again; −1 for once.</param>
    public void Vibrate(long[] pattern, int repeat) { }

    public void Cancel() { }
}

/// <summary>What a vibration tells.</summary>
public enum VibrationTypes
{
    Success = 0,
    Warning = 1,
    Error = 2,
    LightImpact = 3,
    MediumImpact = 4,
    HeavyImpact = 5,
    Selection = 6,
}
