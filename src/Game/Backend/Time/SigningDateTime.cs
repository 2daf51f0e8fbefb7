namespace Dunetrekka.Game;

/// <summary>
/// The clock of the game and of signed requests: the device's UTC, corrected by network time once the server has refused
/// a time stamp.
/// </summary>
public static class SigningDateTime
{
    public static DateTime Get() => App.Time.UtcNow + TimeManager.Correction;

    /// <summary>Measures the correction anew. It stays as it was when that fails.</summary>
    public static async Task TimeCorrection()
    {
        var networkTime = await NTP.GetNetworkTime();
        var correction = networkTime - App.Time.UtcNow;
        TimeManager.Correction = correction;
        Logging.Logger.LogWarning($"AWS request signing time correction is {correction}");
    }
}
