namespace Dunetrekka.Game;

public static class CoreToolkitTime
{
    /// <summary>Milliseconds since 1970 by the device's own clock.</summary>
    public static long CurrentTimestamp() => new DateTimeOffset(App.Time.UtcNow).ToUnixTimeMilliseconds();
}
