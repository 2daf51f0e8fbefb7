namespace Dunetrekka.Game;

/// <summary>Records races and plays them back. So far it does neither.</summary>
public sealed class ReplayController : MBSingleton<ReplayController>
{
    /// <summary>The recorded run as a text; null when it isn't kept.</summary>
    public string? StopRecording(bool sendRecord) => null;
}
