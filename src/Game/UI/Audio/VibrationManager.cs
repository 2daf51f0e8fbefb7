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
