namespace Dunetrekka.Game;

/// <summary>Records races and lets earlier ones run along as ghosts. So far it does neither.</summary>
public sealed class ReplayController : MBSingleton<ReplayController>
{
    /// <summary>Brings the ghosts of the current mission to the start.</summary>
    public void InitNewPlayers(Action onShadowsReady) => onShadowsReady();

    public void StartNewRecord(List<RoverShadowBaseItem> items) { }

    public void StartAppPlayers() { }

    public void PausePlayers() { }

    /// <summary>Takes the ghosts away.</summary>
    public void StopPlayer() { }

    /// <summary>The recorded run as a text; null when it isn't kept.</summary>
    public string? StopRecording(bool sendRecord) => null;
}
